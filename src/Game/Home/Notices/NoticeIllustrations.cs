/*
 * Adds ready-made pictures to a popup's picture area. Each method creates new nodes in the given
 * view, so it should be called once for each view, while the popup is built.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Illustrations that several notices share.</summary>
static class NoticeIllustrations
{
    /// <summary>Adds the captain with a parcel, for notices about a new version.</summary>
    public static void AddParcelIllustration(this Node view)
    {
        view.Rays(560).CoversWindow = false;
        view.BigFish(GuideArt.Captain, 250, 218, -104);
        view.Box(0, 0, 128, -24, "Parcel").StartFloating().Icon(Icon.Gift, 178);
        view.Glints(480, 220, maxSize: 36, rate: 4);
    }

    /// <summary>Adds a fish beside a ringing bell, for reminders.</summary>
    public static void AddBellIllustration(this Node view)
    {
        view.Rays(620).CoversWindow = false;
        view.BigFish(FishCatalogue.GetByName("Pip"), 240, 210, -126, -36);
        var bell = view.Box(240, 240, 104, 30, "Bell");
        bell.Icon(Icon.Bell, 236);
        // Each key is a time and an angle. The swings shrink from 16 to 6 and end at .84; the last
        // key keeps the bell still until 2.6, a rest of 1.76 before the next ring.
        bell.Animator.Add(new AnimationClip("Ring", 2.6f).Loop().Rotate((0, 0), (.12f, 16), (.3f, -14), (.48f, 10), (.66f, -6), (.84f, 0),
            (2.6f, 0)));
        view.Glints(480, 300, maxSize: 38, rate: 4);
    }

    /// <summary>Adds a finger that turns a toggle on, in a loop.</summary>
    public static void AddToggleIllustration(this Node view)
    {
        const float width = 250, height = 132;
        var row = view.RaisedPanel(500, 190, 0, 20);
        row.Icon(Icon.Bell, 128, -160);
        var track = row.Box(width, height, 78, name: "Switch");
        track.Picture(PictureLibrary.GetOrAdd("lesson off", WidgetArt.ToggleTrack(false, height, WidgetState.Normal)));
        // The clip below finds its nodes by the names On, Knob and Hand, so a rename must be made
        // in both places.
        track.Picture(PictureLibrary.GetOrAdd("lesson on", WidgetArt.ToggleTrack(true, height, WidgetState.Normal))).Node.Name = "On";
        track.Picture(PictureLibrary.GetOrAdd("lesson knob", WidgetArt.Knob(height))).Node.Name = "Knob";
        track.PointingHand(.5f, 40, -40).Node.Name = "Hand";
        // How far the knob's centre moves to each side: (250 - 132) / 2 = 59. A knob as wide as
        // the track is high then ends flush with it, as 59 + 66 = 125.
        const float away = (width - height) / 2;
        // The hand reaches the knob at .7, and both move from .9 to 1.2 with the same easing, so
        // it seems to drag the knob. The track switches on at 1, during that move.
        track.Animator.Add(new AnimationClip("Turn on", 3).Loop()
            .AnimateNode("Knob").Move((0, -away, 0), (.9f, -away, 0), (1.2f, away, 0, Ease.OutCubic), (3, away, 0))
            .AnimateNode("On").SetActive((0, false), (1, true))
            .AnimateNode("Hand").Move((0, -40, -90), (.7f, -away, 0, Ease.OutCubic), (.9f, -away, 0), (1.2f, away, 0, Ease.OutCubic),
                (1.8f, 90, -90, Ease.InCubic), (3, 90, -90)));
    }
}
