/*
 * Checks which calls a GamePerformanceTuner makes to its client, and in which order. The test
 * class is itself that client: it hands itself to the tuner, writes groups, recordings, stops and
 * annotations as lines into one list, and the tests compare that list. Groups and recordings take
 * their handles from one counter, so a stop line shows which start it belongs to. xUnit builds a
 * new instance for each case, so list and counter start afresh.
 */
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Analytics.Performance;

namespace Brightloom.Vantra.Tests.Analytics;

public class GamePerformanceTunerTests : IPerformanceTunerClient
{
    private readonly List<string> calls = [];
    private readonly GamePerformanceTuner tuner;
    private ulong handles;
    /// <summary>
    /// What both start methods return: 0 lets the tuner go on, the 4 set below makes a start fail.
    /// </summary>
    private int error;

    public GamePerformanceTunerTests() => tuner = new GamePerformanceTuner(this, new GameLoop(Platform.Headless()).Waits);

    event Action<string>? IPerformanceTunerClient.TelemetryUploaded
    {
        add { }
        remove { }
    }

    [Fact]
    public void A_group_is_open_from_its_first_recording_to_its_last()
    {
        var loading = new PerformanceAnnotation(-1, 0, PerformanceState.Loading);
        tuner.StopLoadingTime(PerformanceGroup.Game, "never begun");
        tuner.TrackLoadingTime(PerformanceGroup.Launch, loading, "Launch");
        tuner.TrackLoadingTime(PerformanceGroup.Launch, loading, "Art");
        // Art is still open here, so its recording is ended before a new one begins: stop 3, then
        // recording 4.
        tuner.TrackLoadingTime(PerformanceGroup.Launch, loading, "Art");
        tuner.StopLoadingTime(PerformanceGroup.Launch, "Launch");
        tuner.StopLoadingTime(PerformanceGroup.Launch, "Art");
        // The failed group uses up handle 5 and gets no recording. The Game group that follows is
        // therefore number 6, with state 5 instead of 3.
        error = 4;
        tuner.TrackLoadingTime(PerformanceGroup.Launch, loading, "Launch");
        error = 0;
        tuner.TrackLoadingTime(PerformanceGroup.Game, loading, "Episode");

        Assert.Equal(
            [
                "group 1 state 3", "recording 2 state 3 source 9 at 0 0 3", "recording 3 state 3 source 9 at 0 0 3", "stop 3",
                "recording 4 state 3 source 9 at 0 0 3", "stop 2", "stop 4", "stop group 1", "group 5 state 3", "group 6 state 5",
                "recording 7 state 5 source 9 at 0 0 3",
            ],
            calls);
    }

    /// <summary>
    /// Episode 3 goes out as 4, but 11 as 0. Time 900 goes out as 30 and 60 as 2, yet 60 in episode
    /// 1 and 45 while loading go out as 0.
    /// </summary>
    [Theory]
    [InlineData(1, 60, PerformanceState.Lobby, "2 0 1")]
    [InlineData(3, 60, PerformanceState.Lobby, "4 2 1")]
    [InlineData(0, 900, PerformanceState.Episode, "1 30 2")]
    [InlineData(11, 930, PerformanceState.Episode, "0 0 2")]
    [InlineData(3, 45, PerformanceState.LoadingEpisode, "4 0 4")]
    public void Annotations_are_given_in_the_numbers_of_the_service(int episode, float time, PerformanceState state, string sent)
    {
        var annotation = new PerformanceAnnotation(episode, time, state);
        tuner.SetAnnotation(annotation);

        Assert.Equal([sent], calls);
        // The tuner gives back the annotation as it was set, not the converted numbers.
        Assert.Equal(annotation, tuner.GetAnnotation());
    }

    int IPerformanceTunerClient.Start() => 0;

    int IPerformanceTunerClient.StartLoadingGroup(int state, out ulong handle)
    {
        handle = ++handles;
        calls.Add($"group {handle} state {state}");
        return error;
    }

    int IPerformanceTunerClient.StartRecording(int state, int source, TunerAnnotation annotation, out ulong handle)
    {
        handle = ++handles;
        calls.Add($"recording {handle} state {state} source {source} at {Text(annotation)}");
        return error;
    }

    void IPerformanceTunerClient.StopRecording(ulong handle) => calls.Add($"stop {handle}");

    void IPerformanceTunerClient.StopLoadingGroup(ulong handle) => calls.Add($"stop group {handle}");

    void IPerformanceTunerClient.SetAnnotation(TunerAnnotation annotation) => calls.Add(Text(annotation));

    private static string Text(TunerAnnotation annotation) => $"{annotation.Episode} {annotation.EpisodeTime} {annotation.State}";
}
