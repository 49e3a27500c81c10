/*
 * Binds the supported languages, the player's language and the text loader as singletons. They
 * build on each other: the loader asks for the language, which asks for the supported ones.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Localization;

/// <summary>Binds the languages and their texts.</summary>
[Install]
public sealed class LocalizationInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ISupportedLanguageProvider>().ImplementedBy<LocalizationSettings>().AsSingleton();
        services.Add<ILocalizationLanguage>().ImplementedBy<LocalizationLanguage>().AsSingleton();
        services.Add<ILocalizationLoader>().ImplementedBy<LocalizationLoader>().AsSingleton();
    }
}
