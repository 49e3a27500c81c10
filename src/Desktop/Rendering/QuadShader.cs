namespace Brightloom.Desktop.Rendering;

/// <summary>
/// The one shader of the game. Pictures and colours are multiplied by their opacity before blending, so edges stay clean
/// at any scale.
/// </summary>
internal static class QuadShader
{
    public const string Vertex = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 flash;
        uniform vec2 screen;
        out vec2 pictureUv;
        out vec4 pictureTint;
        out vec4 pictureFlash;
        void main()
        {
            pictureUv = uv;
            pictureTint = vec4(tint.rgb * tint.a, tint.a);
            pictureFlash = flash;
            vec2 place = position / screen * 2.0 - 1.0;
            gl_Position = vec4(place.x, -place.y, 0.0, 1.0);
        }
        """;

    public const string Fragment = """
        #version 330
        in vec2 pictureUv;
        in vec4 pictureTint;
        in vec4 pictureFlash;
        uniform sampler2D page;
        out vec4 color;
        void main()
        {
            vec4 picture = texture(page, pictureUv) * pictureTint;
            color = vec4(mix(picture.rgb, pictureFlash.rgb * picture.a, pictureFlash.a), picture.a);
        }
        """;
}
