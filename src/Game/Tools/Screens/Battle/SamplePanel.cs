/*
 * Stacks the readings and key help of the sample battle in one panel. The constructor attaches the
 * parts from top to bottom and takes the kill count and the damage switches from the container.
 * The meter and the two labels are public because their values are written from outside:
 * SampleStage sets the health share and the numbers while the battle runs.
 */
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>What the sample battle says about itself, at the lower edge.</summary>
internal sealed class SamplePanel : Panel
{
    /// <summary>
    /// The container must be able to resolve KilledEnemies and CoreFeatures by now. The property
    /// initializers below run before this body, so the meter and the labels already exist when they
    /// are attached.
    /// </summary>
    public SamplePanel(Container services)
        : base(10)
    {
        Width = Length.Fill;
        MaxSize = new(1000, 600);
        Margin = 24;
        Anchor = At.Bottom;
        Attach(Health);
        Attach(new Row(24) { Content = [new Icon("Effects/thread-curl"), new KillCounter(services.Resolve<KilledEnemies>()), Numbers] });
        var features = services.Resolve<CoreFeatures>();
        Attach(new Row(40)
        {
            Width = Length.Fill,
            Content =
            [
                new CoreFeatureToggle(features, CoreFeature.ReceiveDamage, "Hero is hurt"),
                new CoreFeatureToggle(features, CoreFeature.AffectDamage, "Creeps are hurt"),
            ],
        });
        Attach(Skill);
        Attach(new Label("F1 weapon   Tab skill   F3 passive   F2 level up, evolve   Del remove   Shift: instead", TextRoles.Note));
        Attach(new Label("X strike   E elite   C more creeps   V fewer   Space pause   ` hide this", TextRoles.Note));
        Attach(new Label("F5 shield   F6 another life   F7 slow field   F8 new level   B box   Home skill box   End gold box", TextRoles.Note));
    }

    public Meter Health { get; } = new(Palette.Good);

    public Label Numbers { get; } = new("", TextRoles.Name);

    public Label Skill { get; } = new("", TextRoles.Name);
}
