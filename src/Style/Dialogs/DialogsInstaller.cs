using Brightloom.Framework.UI;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Style.Dialogs;

/// <summary>Binds the windows that every part of the game uses to talk with the player.</summary>
[Install]
internal sealed class DialogsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IUserConfirmationHandler>().ImplementedBy<UserConfirmationHandler>().AsSingleton();
        services.Add<IQuickPopUp>().ImplementedBy<QuickPopUp>().AsSingleton();
        services.Add<ISpinner>().ImplementedBy<Spinner>().AsSingleton();
    }
}
