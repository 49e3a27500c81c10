namespace Brightloom.Engine.Sound;

/// <summary>Lets a sound ring in a room of wood and cloth: many echoes that grow denser and softer.</summary>
internal static class RoomEcho
{
    /// <summary>Seconds until the last echo has gone.</summary>
    public const float Tail = 1.6f;

    // Lengths without a common divisor, so that the echoes never fall on each other.
    private static readonly int[] Echoes = [1557, 1617, 1491, 1422, 1277, 1356];
    private static readonly int[] Smears = [225, 556, 441];

    /// <param name="loops">The end then rings into the beginning.</param>
    public static void Add(float[] samples, float amount, bool loops)
    {
        for (int side = 0; side < 2; side++)
        {
            float[] wet = Ring(samples, side, loops);
            for (int i = 0; i < wet.Length; i++)
            {
                samples[(i * 2) + side] += wet[i] * amount * 0.25f;
            }
        }
    }

    private static float[] Ring(float[] samples, int side, bool loops)
    {
        int length = samples.Length / 2;
        float[] wet = new float[length];

        // The right wall stands a little further away, which makes the room wide.
        Wall[] echoes = Array.ConvertAll(Echoes, delay => new Wall(delay + (side * 23)));
        Wall[] smears = Array.ConvertAll(Smears, delay => new Wall(delay + (side * 23)));

        // A loop is entered while its end still rings.
        int before = loops ? Math.Min(length, (int)(Tail * Recording.Rate)) : 0;
        for (int i = -before; i < length; i++)
        {
            int at = i < 0 ? i + length : i;
            float dry = samples[(at * 2) + side];
            float sum = 0;
            foreach (Wall wall in echoes)
            {
                float heard = wall.Heard;
                sum += heard;
                wall.Soft += (heard - wall.Soft) * 0.6f;
                wall.Throw(dry + (wall.Soft * 0.8f));
            }

            foreach (Wall wall in smears)
            {
                float passed = wall.Heard - (sum * 0.5f);
                wall.Throw(sum + (wall.Heard * 0.5f));
                sum = passed;
            }

            wet[at] = sum;
        }

        return wet;
    }

    /// <summary>Gives back later what is thrown at it.</summary>
    private sealed class Wall(int delay)
    {
        private readonly float[] line = new float[delay];
        private int place;

        public float Heard => line[place];

        /// <summary>What cloth and wood leave of an echo.</summary>
        public float Soft { get; set; }

        public void Throw(float sound)
        {
            line[place] = sound;
            place = place + 1 == line.Length ? 0 : place + 1;
        }
    }
}
