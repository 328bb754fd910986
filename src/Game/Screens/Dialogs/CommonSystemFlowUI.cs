using Coralby.Game.Common;

namespace Coralby.Game.Screens;

/// <summary>Addresses of three pictures, and the keys of their texts.</summary>
public sealed record CommonSystemFlowUIData(IReadOnlyList<string> strImageAddresses, IReadOnlyList<string> strDesKeys);

/// <summary>Explains how something works, in three pictures.</summary>
public sealed partial class CommonSystemFlowUI : UIWindowBase<CommonSystemFlowUIData>
{
    const int MAX_ITEM_COUNT = 3;

    protected override void InitExternalData(CommonSystemFlowUIData pages)
    {
        closeBtn.Init(CloseView);
        if (pages is not { strImageAddresses.Count: MAX_ITEM_COUNT, strDesKeys.Count: MAX_ITEM_COUNT }) return;
        for (var i = 0; i < MAX_ITEM_COUNT; i++)
        {
            UIUtil.SetSpriteByAddress(imageItems[i], pages.strImageAddresses[i]);
            textItems[i].SetText(pages.strDesKeys[i]);
        }
    }
}
