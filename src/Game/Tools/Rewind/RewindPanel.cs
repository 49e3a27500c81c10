/*
 * Lets a tester pick a moment of the night and moves the running stage there. In RewindPanel the
 * time and wave boxes only set the slider, and "Go there" jumps to it, while a boss button jumps
 * at once. Both kinds of jump end in StageRewinder.RewindTo, which totals the experience of the
 * skipped waves, rewinds the director, clears up the stage and pays out the chosen share. That
 * share is kept in the preferences, so it outlives the panel.
 */
using System.Globalization;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools.Rewind;

/// <summary>Takes a tester to any second, wave or boss of the night.</summary>
internal sealed class RewindPanel : Column
{
    private readonly StageRewinder rewinder;
    private readonly IQuickPopUp popUp;
    private readonly Label position = new("", TextRoles.Value) { Width = 220 };
    private readonly Label experience = new("", TextRoles.Value) { Width = 220 };
    private readonly ValueSlider slider;

    /// <param name="done">Called after each jump.</param>
    public RewindPanel(StageRewinder rewinder, IQuickPopUp popUp, Preferences preferences, Action done)
        : base(24)
    {
        this.rewinder = rewinder;
        this.popUp = popUp;
        Width = Length.Fill;
        var share = new PreferencesStoredValue<float>(preferences, "rewind.save.exp", 0);
        var extra = new ValueSlider(ShowExperience) { Value = share.Value };
        var timeInput = new TextBox("10:00 or 600");
        timeInput.Ended += text => OnTimeChanged(timeInput, text);
        var waveInput = new TextBox("Wave") { IntegersOnly = true };
        waveInput.Ended += OnWaveChanged;
        slider = new ValueSlider(_ => ShowPosition()) { Most = rewinder.Length, Value = rewinder.Time, Step = 1 };
        Content =
        [
            Line(position, slider),
            Line(timeInput, waveInput),
            new Grid(3, 16) { Stretches = true, Justify = Justify.Center, Content = [.. rewinder.Bosses.Select(BossButton)] },
            Line(experience, extra),
            new Label("Share of the experience that you skip", TextRoles.Note),
            new ActionButton("Go there", () => Jump(slider.Value, isTold: true)) { Width = Length.Fill, Tone = ButtonTone.Call },
        ];
        // The two labels start out empty, so they are filled here once by hand.
        ShowPosition();
        ShowExperience(share.Value);

        ActionButton BossButton(float start, int index)
        {
            bool isLast = index == rewinder.Bosses.Count - 1;
            // One second early, so the fight is still to come: for a boss at 300 the jump goes to
            // 299, and its wave isn't counted as skipped.
            return new ActionButton(isLast ? "Final boss" : $"Boss {index + 1}", () => Jump(start - 1, isTold: false))
            {
                Tone = isLast ? ButtonTone.No : ButtonTone.Plain,
            };
        }

        void Jump(float seconds, bool isTold)
        {
            int gained = rewinder.RewindTo((int)seconds, share.Value);
            // A boss button already says where it leads, so only the slider's jump is reported.
            if (isTold)
            {
                popUp.Notify($"Next wave starts at {Format(seconds)}{(gained > 0 ? $"\nExtra EXP: {gained}" : "")}");
            }

            done();
        }

        void ShowExperience(float value)
        {
            // Written on every move of the slider; Jump reads the share from here and not from the
            // slider.
            share.Value = value;
            experience.Text = $"{value * 100:00}%";
        }
    }

    /// <summary>
    /// The prefix supplies days and hours, so that "10:00" is read as "0.00:10:00", ten minutes or
    /// 600 seconds, and not as ten hours. Text without a colon is taken as plain seconds, with
    /// infinity and NaN refused. Null means that the text is no time.
    /// </summary>
    internal static float? ReadTime(string text) =>
        text.Contains(':') && TimeSpan.TryParse("0.00:" + text.Trim(), CultureInfo.InvariantCulture, out TimeSpan time) ? (float)time.TotalSeconds
        : float.TryParse(text, CultureInfo.InvariantCulture, out float seconds) && float.IsFinite(seconds) ? seconds
        : null;

    private static Row Line(Element first, Element second) => new(20) { Width = Length.Fill, Content = [first, second] };

    /// <summary>
    /// The cast comes before the division, so both parts are whole numbers: 605.7 becomes 605, then
    /// 10 and 5, shown as "10m05s".
    /// </summary>
    private static string Format(float seconds) => $"{(int)seconds / 60:00}m{(int)seconds % 60:00}s";

    private void ShowPosition() => position.Text = Format(slider.Value);

    /// <summary>
    /// Only moves the slider and its label; the stage stays where it is until "Go there" is
    /// pressed.
    /// </summary>
    private void SetTime(float seconds)
    {
        slider.Value = seconds;
        ShowPosition();
    }

    private void OnTimeChanged(TextBox input, string text)
    {
        // The box is emptied after every entry, since the slider shows the result. Blank text is
        // then ignored without a message.
        input.Text = "";
        if (ReadTime(text) is { } seconds)
        {
            SetTime(seconds);
        }
        else if (text.Trim().Length > 0)
        {
            popUp.Notify("Invalid time. 10:00 or 600");
        }
    }

    private void OnWaveChanged(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int number))
        {
            if (rewinder.TryGetTimeFor(number) is { } start)
            {
                // A second before the wave, as with the bosses, so that it starts after the jump.
                SetTime(start - 1);
            }
            else
            {
                popUp.Notify($"Cannot find wave {number}");
            }
        }
        else if (text.Trim().Length > 0)
        {
            popUp.Notify("Invalid wave format. Should be int");
        }
    }
}

/// <summary>Moves the running stage to another time, with nobody left of the time before.</summary>
internal sealed class StageRewinder(
    World world,
    IGameStageDirector director,
    IStageFlow flow,
    IWavesHandler waves,
    StageExperience experience,
    ISpawnDropService beads,
    IDropTemplates drops)
{
    public float Time => director.Time;

    /// <summary>When the last boss comes, in seconds; a night without bosses counts to its end.</summary>
    public int Length => (int)(Bosses.Count > 0 ? Bosses[^1] : director.Duration);

    /// <summary>When each fight begins; two bosses may share one.</summary>
    public IReadOnlyList<float> Bosses { get; } =
        [.. waves.GetAllClips().Where(entry => entry.Playable is BossWaveBehaviour).Select(entry => entry.Start).Distinct()];

    /// <summary>
    /// Null when no clip has a config with this number; of several with the same number the first
    /// in the list counts.
    /// </summary>
    public float? TryGetTimeFor(int wave) => waves.GetAllClips().FirstOrDefault(entry => entry.Config?.Number == wave)?.Start;

    /// <param name="share">Of the experience that the waves in between would have left; the hero gets it at once.</param>
    /// <returns>How much that is.</returns>
    public int RewindTo(int seconds, float share)
    {
        // Must be summed before the director moves, because Time is read from it while the waves
        // are filtered. From 100 to 300, waves that start at 100 up to just before 300 count. On a
        // jump backwards no wave fits both conditions, so the sum is 0.
        int skipped = ExperienceOf(entry => entry.Start >= Time && entry.Start < seconds)
            .SelectMany(wave => wave.GetDrops())
            .Where(bead => bead != ExpDropType.None)
            .Sum(bead => ((ExperienceDroppable)Drop.KindOf(drops.Get(bead))).Experience);
        director.RewindTo(seconds);
        // The night may have been won already; at the new time it has to be open again.
        flow.TakeBackVictory();
        world.Systems.Get<RewindCleanUpDebugSystem>().Activate();

        // Waves that come again have something to leave again.
        beads.Setup(ExperienceOf(_ => true));
        // Fractions are cut off: 125 skipped at a share of 0.5 give 62.
        int gained = (int)(skipped * share);
        experience.Add(gained);
        return gained;
    }

    /// <summary>
    /// Clips that aren't a WaveBehaviour, or have no experience data, become null in the Select and
    /// are dropped by OfType. DistinctBy then keeps the first entry for each WaveId, so shared
    /// experience isn't counted twice.
    /// </summary>
    private IEnumerable<WaveExpInfo> ExperienceOf(Func<Wave, bool> isMeant) => waves.GetAllClips()
        .Where(isMeant)
        .Select(entry => (entry.Playable as WaveBehaviour)?.WaveParameters.ExpInfos)
        .OfType<WaveExpInfo>()

        // Two bosses may share a wave.
        .DistinctBy(wave => wave.WaveId);
}
