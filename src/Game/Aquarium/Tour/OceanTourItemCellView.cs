using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>A goal: its number on the route, its prize at one side, its name at the other.</summary>
public sealed partial class OceanTourItemCellView : Component
{
    /// <summary>Seconds of each step in which a goal changes its state.</summary>
    const float StepTime = .5f;

    public OceanTourItemData Item { get; private set; } = null!;

    /// <param name="state">The state to show; while progress is replayed, the one that the player last saw.</param>
    public void SetData(OceanTourItemData item, OceanTourState state, Action<OceanTourItemCellView> onClick)
    {
        Item = item;
        var id = item.config!.ID;
        Node.Get<EventButtonController>()!.Init(() => onClick(this));
        claimBtn.Init(() => onClick(this));
        thumbnail.PictureName = item.aquariumConfig?.FishTankImg ?? item.decoConfig?.Thumbnail ?? "";
        nameText.SetText(item.aquariumConfig?.AquariumsName ?? item.decoConfig?.Des ?? "");
        reachedGoalNumberText.Value = futureGoalNumberText.Value = id.ToString(System.Globalization.CultureInfo.InvariantCulture);
        SetPrizeSide(id % 2 == 1);
        Show(state);
    }

    /// <summary>Animates the lock as it opens: the prize can now be claimed.</summary>
    public IEnumerator<Wait> AnimateUnlock()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_OceanTour_number_StatusChange);
        yield return Wait.For(Pop(reachedGoalNumberText.Node.Parent!));
        yield return Wait.For(current.ScaleTo(1.5f, StepTime).Ease(Ease.OutBack));
        yield return Wait.For(current.FadeTo(0, StepTime));
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
        glow.ShowEffect("Effect_shuizuguan_jiesuo", 2);
        Show(OceanTourState.eClaimable);
        yield return Wait.For(Pop(claimButtonFrame));
    }

    /// <summary>Animates the goal as it becomes the next one to reach.</summary>
    public IEnumerator<Wait> AnimateAsCurrentGoal()
    {
        Show(OceanTourState.eCurrent);
        yield return Wait.For(Pop(glow, 2 * StepTime));
    }

    /// <summary>Animates the prize when it is claimed.</summary>
    public IEnumerator<Wait> AnimateClaim()
    {
        yield return Wait.For(claimButtonFrame.ScaleTo(0, StepTime).Ease(Ease.InBack));
        Show(OceanTourState.eClaimed);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_check);
        yield return Wait.For(Pop(claimed));
    }

    void Show(OceanTourState state)
    {
        var isLater = state == OceanTourState.eFuture;
        (claimButtonFrame.Active, claimed.Active) = (state == OceanTourState.eClaimable, state == OceanTourState.eClaimed);
        current.Active = state == OceanTourState.eCurrent;
        futureGoalLock.Active = isLater;
        glow.Active = state is OceanTourState.eCurrent or OceanTourState.eClaimable;
        (reachedGoalNumberText.Node.Parent!.Active, futureGoalNumberText.Node.Parent!.Active) = (!isLater, isLater);
        (thumbnail.Alpha, bubble.Alpha) = isLater ? (.45f, .6f) : (1, 1);
        nameText.Node.Y = claimButtonFrame.Active || claimed.Active ? 34 : 0;
        foreach (var part in new[] { claimButtonFrame, claimed, current, glow }) part.Scale = new(1);
        current.GetOrAttach<AlphaGroup>().Alpha = 1;
    }

    static Tween Pop(Node node, float seconds = StepTime)
    {
        node.Scale = new(.3f);
        return node.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }
}
