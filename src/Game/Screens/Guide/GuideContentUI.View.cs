using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class GuideContentUI
{
    const float Width = 508, Low = 220, Middle = 280, High = 330, Speaker = 250;

    NormalButtonTextController button = null!;
    NormalButtonTextLinkController notNow = null!;
    Group fadeGroup = null!;
    Text words = null!;
    Node captainAndBubble = null!, bubble = null!, captain = null!;

    public static GuideContentUI Build(Node parent)
    {
        var node = parent.Add("Words").Fill();
        var content = node.Attach<GuideContentUI>();
        content.fadeGroup = node.Attach<Group>();
        content.captainAndBubble = node.Box(750, High, name: "Piece");
        content.bubble = content.captainAndBubble.Picture(Pictures.Of("speech", GuideArt.Speech()), Width, High, 104).Node;
        content.words = content.bubble.Text("", Width - 108, 4, 17, 0, 34);
        content.button = content.bubble.Button("Message_OK_Button", Role.Main, 300, 96, 17, -84);
        content.notNow = content.bubble.Link("FishStore_cancel", 240, 17, -86, 30);
        content.captain = content.captainAndBubble.Box(Speaker, Speaker, -250, name: "Captain");
        content.captain.Floating().BigFish(GuideArt.Captain, Speaker, Speaker);
        content.Arrange(false, false);
        return content;
    }

    void Arrange(bool hasButton, bool canPutOff)
    {
        var height = hasButton ? High : canPutOff ? Middle : Low;
        (button.Node.Active, notNow.Node.Active) = (hasButton, canPutOff && !hasButton);
        bubble.Height = height;
        words.Node.Y = hasButton ? 58 : canPutOff ? 34 : 0;
        captain.Y = height / 2 - 108;
    }
}
