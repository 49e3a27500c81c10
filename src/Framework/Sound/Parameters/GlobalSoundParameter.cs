namespace Brightloom.Framework.Sound.Parameters;

/// <summary>How loud a part of the mix is, from 0 to 1: "Music", "Battle" or "Ui".</summary>
public sealed record GlobalSoundParameter(string Name, float Value) : ISoundParameter
{
    public string Id => Name;
}
