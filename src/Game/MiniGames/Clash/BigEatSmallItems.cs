using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.MiniGames;

/// <summary>Anything on the board that has a number.</summary>
public abstract class BigEatSmallBaseItem : Component
{
    public required Text valueText { get; init; }

    /// <summary>The item's column, and its row in that column from the top. Both start at 1.</summary>
    public int columnId { get; private set; }

    /// <inheritdoc cref="columnId"/>
    public int rowId { get; private set; }

    /// <summary>The kind of fish: the number of one of the clash's own fish, or the id of an aquarium fish.</summary>
    public int key { get; private set; }

    /// <summary>The strength of a fish, or the number by which a bubble multiplies it; 0 once the item is eaten.</summary>
    public float value { get; private set; }

    /// <summary>The fish itself, without its number and its rock.</summary>
    internal virtual Node Swimmer => Node;

    /// <summary>Opens the mouth before a bite, or closes it.</summary>
    internal virtual void SetMouthOpen(bool isOpen) { }

    public void Init(int columnId, int rowId, int key, float value)
    {
        (this.columnId, this.rowId, this.key) = (columnId, rowId, key);
        SetValue(value);
        InitUI();
    }

    public void SetValue(float value)
    {
        this.value = value;
        Show(Format(value));
    }

    internal void SetColumnAndRow(int columnId, int rowId) => (this.columnId, this.rowId) = (columnId, rowId);

    /// <summary>Hides the item after it was eaten. It can't be tapped any more.</summary>
    internal void Vanish()
    {
        value = 0;
        Node.Scale = default;
    }

    protected virtual void InitUI() { }

    protected virtual string Format(float value) => GameUtils.GetCommaFormat(value);

    protected virtual void Show(string number)
    {
        valueText.Value = number;
        // A long number needs a long plate.
        var plate = valueText.Node.Parent!;
        plate.Width = Math.Max(plate.Height * 1.6f, valueText.PreferredSize.X + plate.Height * .9f);
    }

    internal static Text AddNumberLabel(Node item, SKColor colour, float size, float y)
    {
        var plate = item.Picture(PictureLibrary.GetOrAdd($"clash plate {colour}", ClashArt.FishNumberPlate(colour)), size * 2, size * 1.28f, 0,
            y).Node;
        plate.Name = "Value";
        return plate.Title("", size: size, colourBehind: colour);
    }
}

/// <summary>A fish on its rock.</summary>
public sealed class BigEatSmallEnemyItem : BigEatSmallBaseItem
{
    public required Node FishContainer { get; init; }
    public required Image FishIcon { get; init; }

    internal override Node Swimmer => FishContainer;

    // Small keys are the clash's own fish, larger ones are ids of aquarium fish.
    protected override void InitUI() => UIUtil.SetSpriteByKey(FishIcon,
        key <= ClashArt.RegularEnemyFishNames.Length ? $"BigEatSmall_enemy{key}" : ConfigManager.GetFishConfig().Find(row => row.ID == key)?.FishImg
        ?? "");

    internal override void SetMouthOpen(bool isOpen)
    {
        if (isOpen) FishIcon.Picture = PictureLibrary.GetOrAdd($"clash gape {key}", ClashArt.GapingFish(key));
        else InitUI();
    }

    internal static BigEatSmallEnemyItem Build(Node column)
    {
        var node = column.Box(220, 220, name: "Enemy");
        node.Picture("BigEatSmall_platform", 262, 0, 0, -70);
        var fish = node.Box(220, 176, 0, 30, "Fish");
        // Mirrored to face the player's fish.
        fish.Scale = new(-1, 1);
        fish.Animator.Add(BigEatSmallMainUI.SwimClip);
        var icon = fish.Add("Icon").Fill().Attach(new Image { KeepsAspectRatio = true, TakesTouch = false });
        return node.Attach(new BigEatSmallEnemyItem { FishContainer = fish, FishIcon = icon,
            valueText = AddNumberLabel(node, Palette.Coral, 56, -80) });
    }
}

/// <summary>Multiplies the number of the fish that swallows it.</summary>
public sealed class BigEatSmallBubbleItem : BigEatSmallBaseItem
{
    protected override string Format(float value) => "x" + value.ToString("G7", CultureInfo.InvariantCulture);

    // From size 70 on, the shadow of each text is drawn through a layer of its own, which would cost a quarter of the frame time.
    protected override void Show(string number) => (valueText.Value, valueText.FontSize) = (number, number.Length > 2 ? 58 : 68);

    internal static BigEatSmallBubbleItem Build(Node column)
    {
        var node = column.Box(220, 220, name: "Bubble");
        var bubble = node.Bubble(186).Node;
        bubble.Animator.Add(BigEatSmallMainUI.SwimClip);
        var text = bubble.Title("", size: 68, colourBehind: Palette.Lagoon);
        return node.Attach(new BigEatSmallBubbleItem { valueText = text });
    }
}

/// <summary>The player's fish.</summary>
public sealed class BigEatSmallSelfItem : BigEatSmallBaseItem
{
    public required Node FishContainer { get; init; }

    /// <summary>The player's fish with its mouth closed, and open.</summary>
    public required Node ClosedMouthFish { get; init; }

    /// <inheritdoc cref="ClosedMouthFish"/>
    public required Node Open { get; init; }

    internal override Node Swimmer => FishContainer;

    internal override void SetMouthOpen(bool isOpen) => (ClosedMouthFish.Active, Open.Active) = (!isOpen, isOpen);

    internal static BigEatSmallSelfItem Build(Node column)
    {
        var node = column.Box(280, 280, name: "Self");
        node.Picture(PictureLibrary.GetOrAdd("clash light", WidgetArt.Glow(430, new(0xB8FFF6C8))));
        var fish = node.Box(270, 216, name: "Fish");
        var closedMouthFish = fish.Picture(PictureLibrary.GetOrAdd("clash hero", ClashArt.Hero(270))).Node;
        var open = fish.Picture(PictureLibrary.GetOrAdd("clash hero gape", ClashArt.Hero(270, isGaping: true))).Node;
        open.Active = false;
        return node.Attach(new BigEatSmallSelfItem { FishContainer = fish, ClosedMouthFish = closedMouthFish, Open = open,
            valueText = AddNumberLabel(node, Palette.Leaf, 66, -122) });
    }
}

/// <summary>The last opponent, in front of its chest.</summary>
public sealed class BigEatSmallSharkItem : BigEatSmallBaseItem
{
    public required Node Body { get; init; }

    internal override Node Swimmer => Body;

    /// <summary>Leaves only the shark's chest.</summary>
    internal void ShowDefeat()
    {
        valueText.Node.Parent!.Active = Body.Active = false;
        Node.ShowEffect("Effect_baoxiang_open", 2);
    }

    internal static BigEatSmallSharkItem Build(Node column)
    {
        var node = column.Box(420, 420, name: "Shark");
        var all = node.Box(420, 420, name: "SharkChest");
        all.Picture("BigEatSmall_platform", 430, 0, 26, -330);
        all.Icon(Icon.OpenChest, 250, 34, -228);
        var body = all.Box(420, 300, 0, 20, "SharkChest");
        body.Animator.Add(BigEatSmallMainUI.SwimClip);
        body.Picture("BigEatSmall_SharkBody").Node.Name = "SharkBody";
        var fin = body.Picture("BigEatSmall_SharkFin", x: 40, y: -72).Node;
        fin.Name = "SharkFin";
        return node.Attach(new BigEatSmallSharkItem { Body = body, valueText = AddNumberLabel(all, Palette.Coral, 66, 214) });
    }
}
