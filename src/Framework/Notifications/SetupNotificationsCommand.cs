/*
 * Hands the providers marked with InstallAttribute to ILocalNotifications. Messages are collected
 * only from providers registered by then, so run it before the game first goes to the background,
 * and once: LocalNotifications adds without looking for duplicates.
 */
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Notifications;

/// <summary>Registers the messages of every feature.</summary>
public sealed class SetupNotificationsCommand : ExecutableCommand
{
    [Inject]
    private ILocalNotifications Notifications { get; set; } = null!;

    [Inject]
    private IAttributedInstancesFactory<InstallAttribute, BaseNotificationsProvider> Providers { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        foreach (BaseNotificationsProvider provider in Providers.GetInstances())
        {
            Notifications.RegisterProvider(provider);
        }
    }
}
