/*
 * Offers the languages listed in a data asset, in their order there, without the disabled ones.
 */
using Brightloom.Engine.Resources;
using Keystave;
using Newtonsoft.Json;

namespace Brightloom.Framework.Localization;

/// <inheritdoc cref="ISupportedLanguageProvider"/>
public sealed class LocalizationSettings(ResourceFiles resources) : DataAsset(resources), ISupportedLanguageProvider
{
    /// <summary>
    /// The property is private, so Json.NET fills it only because of this attribute.
    /// </summary>
    [JsonProperty]
    private List<LocalizationItem> Items { get; } = [];

    public IReadOnlyList<DeviceLanguage> GetSupportedLanguages() =>
        [.. Items.Where(item => !item.Disabled).Select(item => item.Language)];
}
