using Coralby.Engine;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Screens;

public class GuideTests
{
    [Fact]
    public void The_light_of_a_lesson_follows_a_swinging_button_without_new_pictures()
    {
        using var play = Preview.Open("EndlessRV_MainUI");
        play.Step(3);
        var rim = play.Find("GuideUI/Root/Rim").Below<Image>()!;
        var seen = Enumerable.Range(0, 90).Select(_ =>
        {
            play.Step();
            return (rim.Picture, rim.Node.Size);
        }).ToArray();
        Assert.True(seen.Select(frame => frame.Size).Distinct().Count() > 3);
        Assert.Single(seen.Select(frame => frame.Picture).Distinct());
    }
}
