/*
 * Lets a developer write the damage table by hand, from a panel or from a window at the end of a
 * run. The view gathers the choices and hands them to the exporter. When the feature is on, the
 * stage end processor opens a window that holds the same view.
 */
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Rules.Run;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>Writes the damage table of this run so far.</summary>
internal sealed class PlayerDamageExporterView : Column
{
    public PlayerDamageExporterView(IPlayerDamageExporter exporter, Preferences preferences, UserFolder folder)
        : base(24)
    {
        var rows = new StoredPreference<PlayerDamageExporterTimestampType>(
            preferences, "local.debug.playerDamageExport.timestampType", PlayerDamageExporterTimestampType.FixedPeriod);
        // Unlike the kind of rows, the period isn't stored and starts at 30 in each new view.
        var period = new NumberRow("Seconds between rows", 30, step: 5);
        var written = new Label("", TextRoles.Body) { Width = Length.Fill, Wraps = true };
        Width = Length.Fill;
        // The index of the choice is cast to the enum, so the captions must stand in the order of
        // its members: 0 is FixedPeriod, 1 is SkillActivation.
        Content =
        [
            new Choice(["A row every few seconds", "A row for each new skill"], (int)rows.Value, index => rows.Value = (PlayerDamageExporterTimestampType)index),
            period,
            new ActionButton("Write the damage table", Export) { Width = Length.Fill, Tone = ButtonTone.Call },
            written,
        ];

        void Export()
        {
            // Failures to write the file are logged and shown in the label, so the view stays
            // usable; other exceptions pass through.
            try
            {
                exporter.Export(new ExportArgs(period.Value, ActiveFirst: true, ShowFullDamage: true, rows.Value));
                written.Text = $"It lies in {folder.Path}";
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Exception(exception, "The damage table can't be written");
                written.Text = exception.Message;
            }
        }
    }
}

/// <summary>Every run ends with the damage table. Developers switch it on in their table.</summary>
[AppFeature]
public sealed class ExportPlayerDamageFeature : AppFeature
{
    public override string Id => "feature.exportDamage";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;
}

internal sealed class OpenExportPlayerDamageWindowStageEndPreProcessor(IFeatureSet features, IWindowBuilder windows) : IStageEndPreProcessor
{
    /// <summary>
    /// The task ends when the window is closed, so whoever awaits it is held until then. With the
    /// feature suspended it is complete at once.
    /// </summary>
    public Task OnStageEnd(StageEndReason reason) => features.GetFeature<ExportPlayerDamageFeature>()!.IsSuspended
        ? Task.CompletedTask
        : windows.Open<DebugExportPlayerDamageWindow>().WaitForClosed();
}

internal sealed class DebugExportPlayerDamageWindow(Container services) : Window
{
    protected override Element Build() => new WindowPanel("Damage table", Close) { Content = [services.Create<PlayerDamageExporterView>()] };
}
