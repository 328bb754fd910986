namespace Coralby.Game.Effects;

partial class OneItemExtraInfo
{
    /// <summary>Shows the product of amount and multiplier instead of the amount.</summary>
    public void ConvertToFinalValue()
    {
        if (timesInView > 1) textInfo.Value = "+" + timesInView * countInView;
    }

    public void SetImageSprite(string iconName) => imageInfo.PictureName = iconName;

    public void SetImageScale(float targetScale) => imageInfo.Node.Scale = new(targetScale);
}
