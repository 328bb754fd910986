namespace Coralby.Game.Effects;

// The game doesn't use these members.
partial class OneItemExtraInfo
{
    /// <summary>Writes the product in place of both factors.</summary>
    public void ConvertToFinalValue()
    {
        if (timesInView > 1) textInfo.Value = Count(timesInView * countInView);
    }

    public void SetImageSprite(string iconName) => imageInfo.PictureName = iconName;

    public void SetImageScale(float targetScale) => imageInfo.Node.Scale = new(targetScale);
}
