using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.MiniGames;

/// <summary>The card of a gift: up to three rewards, and the button that claims them.</summary>
public sealed class EndlessRV_ItemUI : Component
{
    const int MaxRewards = 3;

    /// <summary>Tint of the button during the gift's cooldown. The time left on it stays bright.</summary>
    static readonly SKColor cooldownTint = SKColors.White.A(.6f);

    // The card of the next gift swings a little; chains hold the others still.
    static readonly AnimationClip swingClip = new AnimationClip("Swing", 4).Loop().Rotate((0, 0), (1, 1.2f, Ease.OutSine), (3, -1.2f, Ease.InOutSine),
        (4, 0, Ease.InSine));

    // The card jumps open (FreeChange), drops off the rope (Close), and hangs itself up again at the end of the rope (Open).
    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("FreeChange", .5f).Scale((0, 1), (.08f, .94f), (.24f, 1.1f, Ease.OutQuad), (.5f, 1, Ease.OutBack)),
        new AnimationClip("Close", .433f).Move((0, 0, 0), (.12f, 0, 30, Ease.OutQuad), (.433f, -60, -900, Ease.InQuad)).Rotate((0, 0), (.433f, -24))
            .Alpha((0, 1), (.3f, 1), (.433f, 0)),
        new AnimationClip("Open", .467f).Move((0, 0, 240), (.467f, 0, 0, Ease.OutBack)).Rotate((0, 0)).Alpha((0, 0), (.2f, 1)),
    ];

    static readonly AnimationClip lockClip = new AnimationClip("Lock", 0).Move((0, 0, 0)).Rotate((0, 0)).Alpha((0, 1)).Scale((0, 1)),
        openClip = new AnimationClip("Open", .583f).Move((0, 0, 0), (.14f, 0, 18, Ease.OutQuad), (.583f, 0, -300, Ease.InQuad)).Rotate((0, 0),
            (.583f, 30))
            .Alpha((0, 1), (.3f, 1), (.583f, 0)),
        // Appears only after the chains have fallen, or two locks would hang side by side.
        padlockAppearClip = new AnimationClip("Hang", .65f).Move((0, 0, 0)).Rotate((0, 0)).Alpha((0, 1)).Scale((0, 0), (.4f, 0),
            (.65f, 1, Ease.OutBack));

    readonly (Node Place, Image Icon, Text Count)[] rewards = new (Node, Image, Text)[MaxRewards];
    readonly Node[] backgrounds = new Node[TreasureArt.GiftBackgroundColours.Length];

    public required NormalButtonTextController freeBtn { get; init; }
    public required NormalButtonTextController rvBtn { get; init; }
    public required SimpleCountDown countDown { get; init; }
    public required Node chains { get; init; }

    /// <summary>Padlock on the button during the gift's cooldown.</summary>
    public required Node cooldownPadlock { get; init; }

    /// <summary>The pale face of a locked card.</summary>
    public required Node lockedCardPicture { get; init; }

    public required Node card { get; init; }

    /// <summary>Animates the card relative to its place on the rope.</summary>
    public required AnimationPlayer Animator { get; init; }

    public int GiftId { get; private set; }

    /// <summary>Whether other gifts have to be opened first.</summary>
    public bool IsLocked { get; private set; }

    /// <summary>Whether chains or a padlock still hang on the card, or are just falling off.</summary>
    public bool HasLock => chains.Active || cooldownPadlock.Active;

    internal static EndlessRV_ItemUI Build(Node parent, string name)
    {
        const float width = TreasureArt.CardWidth, height = TreasureArt.CardHeight;
        var node = parent.Box(width, height, name: name);
        var hanger = node.Box(width, height, name: "Hanger");
        hanger.Animator.Add(stateClips).InitialClipName = "";
        hanger.Attach<AlphaGroup>();
        var card = hanger.Add("Card").Place((.5f, 1), (0, 0), (width, height), (.5f, 1));
        card.Animator.Add(swingClip).InitialClipName = "";
        card.Attach<IdleSlowdown>();
        var backs = TreasureArt.GiftBackgroundColours.Select((colour, i) =>
            card.Picture(PictureLibrary.GetOrAdd($"treasure card {i}", TreasureArt.Card(colour))).Node).ToArray();
        var later = card.Picture(PictureLibrary.GetOrAdd("treasure later", TreasureArt.LockedCard)).Node;
        var things = Enumerable.Range(0, MaxRewards).Select(_ =>
        {
            var place = card.Box(220, 130, name: "Reward");
            return (place, place.Icon(Icon.Coin, 128, -40), place.Amount("", 100, 66, -14, 58));
        }).ToArray();
        var free = card.Button("Endless_Treasure_Free_Btn", ColourRole.Main, width - 56, 92, 0, 74 - height / 2);
        var video = card.Button("Endless_Treasure_Free_Btn", ColourRole.Bonus, width - 56, 92, 0, 74 - height / 2, Icon.Video);
        var chains = card.Picture(PictureLibrary.GetOrAdd("treasure chains", TreasureArt.Chains)).Node;
        chains.Name = "Lock";
        chains.Animator.Add(lockClip, openClip).InitialClipName = "";
        chains.Attach<AlphaGroup>();
        var padlock = card.Icon(Icon.Lock, 92, width / 2 - 54, 118 - height / 2).Node;
        padlock.Animator.Add(lockClip, openClip, padlockAppearClip).InitialClipName = "";
        padlock.Attach<AlphaGroup>();
        card.Picture(PictureLibrary.GetOrAdd("treasure peg", TreasureArt.CardPeg), y: height / 2 + 8);
        var item = node.Attach(new EndlessRV_ItemUI
        {
            freeBtn = free, rvBtn = video, chains = chains, cooldownPadlock = padlock, lockedCardPicture = later, card = card,
                Animator = hanger.Animator,
            countDown = card.Attach(new SimpleCountDown { text = free.buttonInfoLabel! }),
        });
        things.CopyTo(item.rewards, 0);
        backs.CopyTo(item.backgrounds, 0);
        return item;
    }

    /// <param name="gift">The gift. Null leaves the place empty.</param>
    /// <param name="readyAt">When the current gift can be opened, in local time.</param>
    public void Show(EndlessRV_ItemUIDate? gift, DateTime readyAt)
    {
        Node.Active = gift != null;
        if (gift == null) return;
        (GiftId, IsLocked) = (gift.itemId, gift.isLock);
        for (var i = 0; i < backgrounds.Length; i++) backgrounds[i].Active = i + 1 == gift.config.BackgroundColor;
        var things = EndlessRVCtrl.GetRewards(gift.config).ToArray();
        for (var i = 0; i < MaxRewards; i++)
        {
            var (place, icon, count) = rewards[i];
            place.Active = i < things.Length;
            if (!place.Active) continue;
            UIUtil.SetSpriteByKey(icon, things[i].Item < 0 ? "EndlessRV_ItemUI_RewardCompass" : ItemConfigMgr.GetItemConfig(things[i].Item).EndlessRVIconName);
            count.Value = $"{things[i].Count}";
            var step = things.Length == 3 ? 106 : 140;
            place.Y = 64 + ((things.Length - 1) / 2f - i) * step;
            place.Scale = new(things.Length switch { 1 => 1.25f, 2 => 1, _ => .84f });
        }
        (freeBtn.Node.Active, rvBtn.Node.Active) = (!gift.config.IsRVLevel, gift.config.IsRVLevel);
        chains.Active = lockedCardPicture.Active = IsLocked;
        chains.Animator.Play("Lock");
        card.Animator.Play(IsLocked ? "" : "Swing");
        cooldownPadlock.Active = false;
        countDown.Reset();
        foreach (var button in new[] { freeBtn, rvBtn }) button.buttonInfoLabel!.SetText("Endless_Treasure_Free_Btn");
        if (!IsLocked) StartCountDown(readyAt);
    }

    /// <summary>Unlocks the card and drops its chains. Called when its gift is the next one.</summary>
    public void Unlock(DateTime readyAt)
    {
        if (!Node.Active || !IsLocked) return;
        (IsLocked, lockedCardPicture.Active) = (false, false);
        chains.Animator.Play("Open", _ => chains.Active = false);
        card.Animator.Play("Swing");
        StartCountDown(readyAt);
        if (cooldownPadlock.Active) cooldownPadlock.Animator.Play("Hang");
    }

    /// <summary>Hides the rewards, which now fly to their counters.</summary>
    public void Empty()
    {
        foreach (var (place, _, _) in rewards) place.ScaleTo(0, .15f);
    }

    public Node GetRewardIcon(int reward) => rewards[reward].Icon.Node;

    /// <summary>Shows the gift's remaining cooldown on its button. The padlock falls when it is over.</summary>
    void StartCountDown(DateTime readyAt)
    {
        var button = freeBtn.Node.Active ? freeBtn : rvBtn;
        var face = button.Node.Find("Face")!.Get<Image>()!;
        cooldownPadlock.Active = readyAt > World.Clock.Local;
        cooldownPadlock.Animator.Play("Lock");
        face.Tint = readyAt > World.Clock.Local ? cooldownTint : SKColors.White;
        countDown.text = button.buttonInfoLabel!;
        countDown.Init(readyAt, () =>
        {
            cooldownPadlock.Animator.Play("Open", _ => cooldownPadlock.Active = false);
            face.Tint = SKColors.White;
            button.buttonInfoLabel!.SetText("Endless_Treasure_Free_Btn");
        }, finishedText: TextConfigManager.GetText("Endless_Treasure_Free_Btn"));
    }
}
