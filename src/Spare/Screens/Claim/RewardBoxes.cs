using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>One slot of a box: an icon, its glow and its count.</summary>
public sealed record ClaimTinyItem(Image? icon, Node? effectObject, Text? textCount);

/// <summary>A box with room for four rewards, animated by clips of its node.</summary>
public sealed class CommonBoxItemInClaim : Component
{
    const float ThemeIconAngle = -10, ThemeRewardTextOffset = 80;

    /// <summary>The four slots.</summary>
    public required ClaimTinyItem[] rewardItems { get; init; }

    /// <summary>Number of rewards that the box shows so far.</summary>
    public int itemCount { get; private set; }

    public void SetFirstBoxItemIcon(Picture? sprite, bool setNativeSize) => SetIcon(0, sprite, setNativeSize);

    public void SetSecondBoxItemIcon(Picture? sprite, bool setNativeSize) => SetIcon(1, sprite, setNativeSize);

    public void SetThirdBoxItemIcon(Picture? sprite, bool setNativeSize) => SetIcon(2, sprite, setNativeSize);

    public void SetFourthBoxItemIcon(Picture? sprite, bool setNativeSize) => SetIcon(3, sprite, setNativeSize);

    /// <summary>Shows a theme as the first reward. Its icon is tilted, and its count is further down.</summary>
    public void SetFirstBoxItemThemeIcon(Picture? sprite)
    {
        SetIcon(0, sprite, true);
        rewardItems[0].icon?.Node.Rotation = ThemeIconAngle;
        rewardItems[0].textCount?.Node.Y -= ThemeRewardTextOffset;
    }

    public void PlayFirstAnim() => Play("Effect_Ani_StarChestOpenUI_Open", 1);

    public void PlaySecondAnim() => Play("Effect_Ani_StarChestOpenUI_Appear", 2);

    public void PlayThirdAnim() => Play("fx_jiangli_003", 3);

    public void PlayFourthAnim() => Play("fx_jiangli_004", 4);

    void SetIcon(int index, Picture? sprite, bool setNativeSize)
    {
        if (sprite == null || rewardItems[index].icon is not { } icon) return;
        icon.Picture = sprite;
        if (setNativeSize) icon.UseNativeSize();
    }

    void Play(string state, int count)
    {
        Node.Animator.Play(state);
        itemCount = count;
    }
}

/// <summary>A gift box with two animations: one while it waits, and one in which it opens.</summary>
public sealed class CommonBoxItemInDailyReward : Component
{
    const float DurationForIdle = 2;

    /// <summary>Seconds that the box takes to open.</summary>
    public const float DurationForOpen = 7f / 6;

    public Image? boxCover { get; init; }
    public Image? boxBody { get; init; }
    public Image? boxShadow { get; init; }

    public void PlayAnimationIdle() => Node.Animator.Play("fx_box_001_wait");

    public void PlayAnimationOpen() => Node.Animator.Play("fx_box_001_open");

    public float GetIdleDuration() => DurationForIdle;
}
