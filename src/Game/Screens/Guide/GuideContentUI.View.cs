/*
 * Builds the captain with his speech bubble and fits their layout to two cases, with and without a
 * button. Build ends with the layout without one, and Show calls Arrange again for each message.
 * MoveClearOfTarget can read the bubble's height, so the layout has to be set before it.
 */
using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class GuideContentUI
{
    const float Width = 508, Low = 220, High = 330, CaptainSize = 250;

    NormalButtonTextController button = null!;
    AlphaGroup fadeGroup = null!;
    Text message = null!;
    Node captainAndBubble = null!, speechBubble = null!, captain = null!;

    public static GuideContentUI Build(Node parent)
    {
        var node = parent.Add("Words").Fill();
        var content = node.Attach<GuideContentUI>();
        content.fadeGroup = node.Attach<AlphaGroup>();
        content.captainAndBubble = node.Box(750, High, name: "Piece");
        content.speechBubble = content.captainAndBubble.Picture(PictureLibrary.GetOrAdd("speech", GuideArt.SpeechBubble()), Width, High, 104).Node;
        content.message = content.speechBubble.Text("", Width - 108, 4, 17, 0, 34);
        content.button = content.speechBubble.Button("Message_OK_Button", ColourRole.Main, 300, 96, 17, -84);
        content.captain = content.captainAndBubble.Box(CaptainSize, CaptainSize, -250, name: "Captain");
        content.captain.StartFloating().BigFish(GuideArt.Captain, CaptainSize, CaptainSize);
        content.Arrange(false);
        return content;
    }

    void Arrange(bool hasButton)
    {
        var height = hasButton ? High : Low;
        button.Node.Active = hasButton;
        speechBubble.Height = height;
        message.Node.Y = hasButton ? 58 : 0;
        // Keeps the captain's top edge 17 above the bubble's: Y is 57 at height 330 and 2 at
        // height 220.
        captain.Y = height / 2 - 108;
    }
}
