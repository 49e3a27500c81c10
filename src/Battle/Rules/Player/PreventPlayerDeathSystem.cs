namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Turns the death of a hero who has another life into the beginning of his return.</summary>
public sealed class PreventPlayerDeathSystem(World world) : EntitySystem(world)
{
    private readonly Query heroes = world.With<Revive, HitPoints, Items<AdditionalLife>>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<Items<AdditionalLife>> lives = world.Of<Items<AdditionalLife>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in heroes)
        {
            ref Revive revive = ref revives[hero];
            if (!healths[hero].IsAlive && !revive.IsReviving && lives[hero].Count > 0)
            {
                revive.IsReviving = true;
                revive.Timer = revive.TimeToRevive;

                // Recorded after the blow that killed him, so nobody ever sees him marked.
                endSimulation.CreateBuffer().Remove<DestroyEntityTag>(hero);
            }
        }
    }
}
