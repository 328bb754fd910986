using Coralby.Engine;

namespace Coralby.Game.Screens;

// The parts that a template passes to its window: an icon, with what belongs to it.

public sealed record UIIconAndAnimatorItem(Node nodeTransform, Image icon, AnimationPlayer animator);

public sealed record UIIconAndTextInfoItem(Image icon, Text infoText);

public sealed record UIIconAndTextInfoTransformItem(Node nodeTransform, Image icon, Text infoText);

/// <summary>An icon with a text, and a second text for a multiplier.</summary>
public sealed record UIIconTextAndTimesAndItem(Node nodeTransform, Image icon, Text infoText, Text timesText);
