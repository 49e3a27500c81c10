namespace Brightloom.Framework.Localization;

/// <summary>The language in which this player plays.</summary>
public interface ILocalizationLanguage
{
    DeviceLanguage Default { get; }

    DeviceLanguage Current { get; }

    /// <summary>Remembers another choice. What is shown changes with the next load of the texts.</summary>
    void SwitchTo(DeviceLanguage language);
}
