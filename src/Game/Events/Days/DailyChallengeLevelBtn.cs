using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>Button for one of a day's three deals. Solved deals have a check mark, the next one is lit, and later ones are dimmed.</summary>
public sealed class DailyChallengeLevelBtn : Component
{
    const float Size = 104, LockedAlpha = .4f, SolveAnimationStepTime = .2f, UnlockTime = .25f, StarEffectTime = 1.5f;

    public required Image icon { get; init; }
    public required Node glow { get; init; }
    public required Node checkMark { get; init; }
    public required EventButtonController button { get; init; }

    /// <param name="parent">The node to which the button is added.</param>
    /// <param name="level">1 to 3.</param>
    /// <param name="x">Centre of the button.</param>
    /// <param name="y"><inheritdoc cref="Build" path="/param[@name='x']"/></param>
    public static DailyChallengeLevelBtn Build(Node parent, int level, float x, float y)
    {
        var node = parent.Box(Size, Size, x, y, FormattableString.Invariant($"Level{level}"));
        return node.Attach(new DailyChallengeLevelBtn
        {
            glow = node.Picture(PictureLibrary.GetOrAdd("calendar deal next", WidgetArt.Glow(Size * 1.9f, Palette.Gold))).Node,
            icon = node.Icon(DailyChallengeDayCell.GetCrownPictureName(level), Size),
            checkMark = node.CheckMark(46, 36, -30).Node,
            button = node.MakeTappable(),
        });
    }

    public void Show(bool isSolved, bool isNext)
    {
        checkMark.Active = isSolved;
        glow.Active = isNext;
        icon.Alpha = isSolved || isNext ? 1 : LockedAlpha;
    }

    public IEnumerator<Wait> PlaySolveAnimation()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_DailyChallenge_MedalLight);
        yield return Wait.Seconds(SolveAnimationStepTime);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_check);
        (checkMark.Active, checkMark.Scale) = (true, default);
        yield return Wait.For(checkMark.ScaleTo(1, SolveAnimationStepTime).Ease(Ease.OutBack));
        glow.Active = false;
        Node.ShowEffect("Effect_R5_baozha_small", StarEffectTime);
    }

    /// <summary>Plays the unlock animation, after the deal before this one was solved.</summary>
    public Tween PlayUnLockAni()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
        icon.Alpha = LockedAlpha;
        icon.FadeTo(1, UnlockTime);
        Node.Scale = new(.8f);
        return Node.ScaleTo(1, UnlockTime).Ease(Ease.OutBack);
    }
}
