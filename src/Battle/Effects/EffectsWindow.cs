/*
 * Tells the player which effects a run has. The command looks through the run's registry and, if
 * at least one effect is not hidden, opens the window with the registry's list and completes after
 * it is closed. The window puts that list into a panel, which drops the hidden effects itself and
 * builds a row for each of the others. Only ids, the hidden flag and the kind of effect are read
 * here, so effects need not be injected or applied first.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Look;
using Keystave.Commands;

namespace Brightloom.Vantra.Battle.Effects;

/// <summary>Shows the player what is special about this run, and waits until they have seen it.</summary>
public sealed class TryShowEffectsWindowCommand(EffectRegistry registry, IWindowBuilder windows) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        // With no effects, or only hidden ones such as "remove_gold", no window opens and there is
        // nothing to wait for.
        if (registry.Effects.Any(effect => !effect.IsHidden))
        {
            CompleteAfter(windows.Open(new EffectsWindow.Options(registry.Effects)).WaitForClosed());
        }
    }
}

/// <summary>What the player has to expect from a run.</summary>
public sealed class EffectsWindow : Window<EffectsWindow.Options>
{
    protected override Element Build() => new WindowPanel(Localize.Key("effects.header"))
    {
        Content =
        [
            new EffectsPanel(WindowOptions.Effects),
            new ActionButton(Localize.Key("button.ok"), Close) { Width = Length.Fill, Tone = ButtonTone.Call, Logic = [new BackButton()] },
        ],
    };

    protected override void OnBackgroundClick() => Close();

    public sealed record Options(IReadOnlyList<Effect> Effects) : IWindowOptions<EffectsWindow>;
}

/// <summary>A list of effects, each with its picture, its name and what it does. Hidden ones are left out.</summary>
public sealed class EffectsPanel : Column
{
    private static readonly Color BuffColor = Palette.Good;
    private static readonly Color DebuffColor = Color.Hex("#FF8090");

    /// <param name="isBrief">Name and description in one line.</param>
    public EffectsPanel(IEnumerable<Effect> effects, bool isBrief = false)
        : base(spacing: isBrief ? 12 : 32)
    {
        Width = Length.Fill;
        foreach (Effect effect in effects.Where(effect => !effect.IsHidden))
        {
            // Whatever is not a Buff gets the colour of a debuff.
            Color color = effect is Buff ? BuffColor : DebuffColor;
            // An id leads to two texts and a picture: "frenzy" needs "name_frenzy", "desc_frenzy"
            // and "Debuffs/frenzy". Buffs take their pictures from "Debuffs/" too.
            string name = Localize.Key("name_" + effect.Id), description = Localize.Key("desc_" + effect.Id);
            Attach(new Row(28)
            {
                Width = Length.Fill,
                Content =
                [
                    new Icon("Debuffs/" + effect.Id, isBrief ? 64 : 140) { Tint = color },
                    isBrief
                        ? Text($"<b><color=#{color.R:X2}{color.G:X2}{color.B:X2}>{name}: </color></b>{description}", TextRoles.Body)
                        : new Column(4) { Width = Length.Fill, Content = [Text(name, TextRoles.Value with { Color = color }), Text(description, TextRoles.Name)] },
                ],
            });
        }

        static Label Text(string text, TextStyle style) => new(text, style) { Width = Length.Fill, Wraps = true, Align = At.Left };
    }
}
