/*
 * Hands the parameter given at construction to the injected ISoundParameterApplier in OnStart;
 * nothing here restores the earlier mix afterwards.
 */
using Brightloom.Framework.Sound;
using Brightloom.Framework.Sound.Parameters;
using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

/// <summary>Changes the mix when an object appears.</summary>
public sealed class SetGlobalParameterOnStart(GlobalSoundParameter parameter) : Component
{
    [Inject]
    private ISoundParameterApplier Mix { get; set; } = null!;

    protected override void OnStart() => Mix.ApplyParameter(parameter);
}
