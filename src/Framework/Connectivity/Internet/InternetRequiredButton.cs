using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>Makes a button do something that needs the internet; without it a click tells the player so.</summary>
public sealed class InternetRequiredButton(Action clickedWhenInternetIsAvailable) : Component
{
    [Inject]
    private IInternetChecker InternetChecker { get; set; } = null!;

    protected override void OnStart() => ((Button)Object).Clicked += () =>
    {
        if (InternetChecker.CheckInternet(showNoInternetWindow: true))
        {
            clickedWhenInternetIsAvailable();
        }
    };
}
