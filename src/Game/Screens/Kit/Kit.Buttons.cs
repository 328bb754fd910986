using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Things that answer to a tap.
public static partial class Kit
{
    /// <summary>A button with a text, an icon or both. Give it its action with <c>Init</c>; <c>clickButton.Enabled</c> turns it to slate.</summary>
    public static NormalButtonTextController Button(this Node parent, string text, Role role = Role.Main, float width = 280, float height = 92, float x = 0, float y = 0, string? icon = null) =>
        parent.Button<NormalButtonTextController>(text, role, width, height, x, y, icon);

    /// <summary>The same as a button that can do more.</summary>
    public static T Button<T>(this Node parent, string text, Role role = Role.Main, float width = 280, float height = 92, float x = 0, float y = 0, string? icon = null) where T : NormalButtonController, new()
    {
        var look = Press(parent.Add("Button").Place(x, y, width, height), role, (colour, state) =>
            Pictures.Of($"button {height} {colour} {state}", Ui.Button(MathF.Max(height, 110), height, colour, state)));
        var caption = look.Content.Add("Caption").Fill().Attach<Caption>();
        caption.Icon = icon == null ? null : caption.Node.Icon(icon, height * .62f, on: role);
        caption.Text = caption.Node.Add("Text").Place(0, 0, width, height).Attach<Text>();
        (caption.Text.Weight, caption.Largest) = (Weight.Black, MathF.Round(height * .42f));
        Say(caption.Text, text);
        (look.Label, look.Icon, look.IconName) = (caption.Text, caption.Icon, icon);
        var button = look.Node.Attach<T>();
        button.buttonInfoLabel = caption.Text;
        return button;
    }

    /// <summary>A round button with a sign or a thing on it.</summary>
    public static EventButtonController Round(this Node parent, string icon, Role role = Role.Second, float size = 84, float x = 0, float y = 0) =>
        parent.Round<EventButtonController>(icon, role, size, x, y);

    /// <inheritdoc cref="Button{T}"/>
    public static T Round<T>(this Node parent, string icon, Role role = Role.Second, float size = 84, float x = 0, float y = 0) where T : BaseButtonColtroller, new()
    {
        var look = Press(parent.Add("Button").Place(x, y, size, size), role, (colour, state) =>
            Pictures.Of($"round {size} {colour} {state}", Ui.Round(size, colour, state: state)));
        var press = look.Node.Get<BaseButtonAnimPlayer>()!;
        (press.animTypeIn, press.animTypeOut) = (UIAnimConfigEnum.RoundButton_Down, UIAnimConfigEnum.RoundButton_Up);
        (look.Icon, look.IconName) = (look.Content.Icon(icon, size * (Icons.IsSign(icon) ? .58f : .72f), on: role), icon);
        return look.Node.Attach<T>();
    }

    /// <summary>Writes a name below a round button.</summary>
    public static T Named<T>(this T button, string text) where T : Component
    {
        var label = button.Node.Title(text, 170, size: 22, on: Palette.Sea).Node.Place((0.5f, 0), (0, -23), (170, 30));
        label.Name = "Label";
        return button;
    }

    /// <summary>The round coral cross.</summary>
    public static EventButtonController Close(this Node parent, float x = 0, float y = 0, float size = 76)
    {
        var close = parent.Round("close", Role.Refuse, size, x, y);
        close.Node.Name = "Close";
        return close;
    }

    /// <summary>An event on the home screen: its picture, at the foot its name or the time that it lasts, and a red dot.</summary>
    public static EventButtonWithRedPointController Event(this Node parent, string icon, string name = "", float size = 120, float x = 0, float y = 0)
    {
        var node = parent.Box(size, size, x, y, "Event");
        node.Icon(icon, size);
        var button = node.Tappable<EventButtonWithRedPointController>();
        if (name.Length > 0) button.btnName = node.Title(name, size * 1.3f, size: MathF.Round(size * .2f), on: Palette.Sea, y: size * -.5f);
        else button.countDownItem = node.CountDown(size * 1.2f, size * .3f, 0, size * -.52f);
        button.redPointItem = node.Badge(size * -.08f, size * -.08f, size * .32f);
        return button;
    }

    /// <summary>Makes a button of something that has its own picture: it gives way under the finger and clicks.</summary>
    public static EventButtonController Tappable(this Node node) => node.Tappable<EventButtonController>();

    /// <inheritdoc cref="Tappable(Node)"/>
    public static T Tappable<T>(this Node node) where T : BaseButtonColtroller, new()
    {
        node.Attach<Button>().Yields = false;
        var press = node.Attach<BaseButtonAnimPlayer>();
        (press.animTypeIn, press.animTypeOut, press.scalePoint) = (UIAnimConfigEnum.ItemTouch_Down, UIAnimConfigEnum.ItemTouch_Up, node);
        return node.Attach<T>();
    }

    static ButtonLook Press(Node node, Role role, Func<SkiaSharp.SKColor, WidgetState, Picture> picture)
    {
        var face = node.Add("Face").Fill();
        var button = node.Attach<Button>();
        (button.Face, button.Yields) = (face, false);
        node.Attach<BaseButtonAnimPlayer>().scalePoint = face;
        return node.Attach(new ButtonLook { Face = Show(face, null), Content = face.Add("Content").Fill(), PictureOf = picture, Role = role });
    }
}
