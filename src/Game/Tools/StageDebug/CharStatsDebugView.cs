/*
 * Lets a developer change the hero's health, defence and attack, the speed of time and two debug
 * overlays during a fight. The constructor reads the hero's values into number rows, and these
 * reach the world only through Apply. The slider and the switches work at once and don't wait for
 * it.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>The hero's values, how fast time runs, and what else can be seen of the fight.</summary>
internal sealed class CharStatsDebugView : Column, IDebugPanelTab
{
    private readonly World world;
    private readonly NumberRow hp;
    private readonly NumberRow maxHp;
    private readonly NumberRow defense;
    private readonly NumberRow attack;
    /// <summary>
    /// The values as the rows first showed them, cut to whole numbers. Apply compares the rows with
    /// these and not with the world, so that a health of 87.6 shown as 87 doesn't count as a
    /// change.
    /// </summary>
    private readonly (int Hp, int MaxHp, int Defense, int Attack) before;

    public CharStatsDebugView(World world, FrameClock clock, Preferences preferences, IFeatureSet features)
        : base(20)
    {
        this.world = world;
        Width = Length.Fill;
        // Hero reads the field world, so that field has to be set before this line.
        HitPoints health = world.Of<HitPoints>()[Hero];
        before = ((int)health.Value, (int)health.MaxValue, (int)health.Defense, (int)world.Of<PlayerAttackReference>()[Hero].AttackWithoutModifier);
        // This callback is how a new speed gets to the clock: SetTimeScale writes only the stored
        // value and the label.
        var scale = new PreferencesStoredValue<float>(preferences, "dbg.timescale", 1, value => clock.Scale = value);
        var indicator = new Label($"{scale.Value:F2}", TextRoles.Value) { Width = 130 };
        Content =
        [
            hp = new NumberRow("Health", before.Hp, step: 50),
            maxHp = new NumberRow("Most health", before.MaxHp, step: 50),
            defense = new NumberRow("Defence", before.Defense, step: 1),
            attack = new NumberRow("Attack", before.Attack, step: 5),
            new NamedRow("Speed of time", indicator),
            new ValueSlider(SetTimeScale) { Least = 1, Most = 10, Value = scale.Value },
            new NamedRow("Health of all Frays", SwitchFor<StageShowHpVisualFeature>()),
            new NamedRow("Damage and pressure", SwitchFor<StageShowGraphsFeature>()),
        ];

        void SetTimeScale(float value)
        {
            scale.Value = value;
            indicator.Text = $"{value:F2}";
        }

        Switch SwitchFor<T>()
            where T : AppFeature
        {
            T feature = features.GetFeature<T>()!;
            // The feature knows whether it is suspended and the switch whether it is on, so the
            // value is turned round both ways.
            return new Switch(!feature.IsSuspended, isOn => feature.SetSuspendedTo(!isOn));
        }
    }

    private Entity Hero => world.Of<PlayerTag>().Only();

    /// <summary>
    /// Leaves alone what nobody has changed: here it is shown without its fractions. Only a hit can end a hero, so he keeps some health.
    /// </summary>
    public void Apply()
    {
        // One changed row is enough to write all four. If only the attack was changed, a health of
        // 87.6 becomes 87.
        if (before != (hp.Value, maxHp.Value, defense.Value, attack.Value))
        {
            // At least 1, because Math.Clamp throws when its lower bound is above its upper one.
            // With 900 health and a most of 600, the hero gets 600.
            int most = Math.Max(maxHp.Value, 1);
            world.Of<HitPoints>()[Hero].Overwrite(Math.Clamp(hp.Value, 1, most), most, defense.Value);
            world.Of<PlayerAttackReference>()[Hero].AttackWithoutModifier = attack.Value;
        }
    }
}
