namespace Coralby.Game.Tests.Start;

public class PreviewTests
{
    public static TheoryData<string> Names => [.. Previews.Names];

    [Theory, MemberData(nameof(Names))]
    public void Every_preview_opens_complete_and_leaves_no_lock(string name)
    {
        using var play = Preview.Open(name);
        play.Step(1.5);
        play.StepUntil(() => !play.World.Input.IsLocked, atMost: 5);
        if (string.Join("\n", play.World.Mistakes()) is { Length: > 0 } mistakes) Assert.Fail(mistakes);
    }
}
