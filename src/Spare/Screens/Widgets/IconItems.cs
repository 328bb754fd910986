using Coralby.Engine;

namespace Coralby.Game.Screens;

// What a template hands to its window: an icon with what belongs to it.

public sealed record UIIconAndAnimatorItem(Node nodeTransform, Image icon, Clips animator);

public sealed record UIIconAndTextInfoItem(Image icon, Text infoText);

public sealed record UIIconAndTextInfoTransformItem(Node nodeTransform, Image icon, Text infoText);

/// <summary>With how many times it counts.</summary>
public sealed record UIIconTextAndTimesAndItem(Node nodeTransform, Image icon, Text infoText, Text timesText);
