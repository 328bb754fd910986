using Coralby.Game.Common;

namespace Coralby.Game.Screens;

/// <summary>Three pictures with a text each, as addresses and keys.</summary>
public sealed record CommonSystemFlowUIData(IReadOnlyList<string> strImageAddresses, IReadOnlyList<string> strDesKeys);

/// <summary>Explains how something works, in three pictures.</summary>
public sealed partial class CommonSystemFlowUI : UIWindowBase
{
    const int MAX_ITEM_COUNT = 3;

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        closeBtn.Init(CloseView);
        if (data is not CommonSystemFlowUIData { strImageAddresses.Count: MAX_ITEM_COUNT, strDesKeys.Count: MAX_ITEM_COUNT } pages) return;
        for (var i = 0; i < MAX_ITEM_COUNT; i++)
        {
            UIUtil.SetSpriteByAddress(imageItems[i], pages.strImageAddresses[i]);
            textItems[i].Say(pages.strDesKeys[i]);
        }
    }
}
