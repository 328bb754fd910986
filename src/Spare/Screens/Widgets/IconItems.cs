using Coralby.Engine;

namespace Coralby.Game.Screens;

// Records that hold an icon and the elements that belong to it. A template passes them to its window.

public sealed record UIIconAndAnimatorItem(Node nodeTransform, Image icon, AnimationPlayer animator);

public sealed record UIIconAndTextInfoItem(Image icon, Text infoText);

public sealed record UIIconAndTextInfoTransformItem(Node nodeTransform, Image icon, Text infoText);

/// <summary>An icon with a text, and a second text for a multiplier.</summary>
public sealed record UIIconTextAndTimesAndItem(Node nodeTransform, Image icon, Text infoText, Text timesText);
