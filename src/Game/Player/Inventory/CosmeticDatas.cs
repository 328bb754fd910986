using Coralby.Game.Config;

namespace Coralby.Game.Player;

/// <summary>A background of the card table as the player's collection shows it.</summary>
public sealed record BackgroundData(int BackgroundId, bool IsOwn, bool IsUsing, BackgroundSourceConfig? configData);

/// <summary>A card back as the player's collection shows it, owned or not.</summary>
public sealed record CardBackData(int CardBackId, bool IsOwn, bool IsUsing, CardBackSourceConfig? configData);

/// <summary>A set of card faces. The default one is in use until the player chooses another.</summary>
public sealed record OwnCardDeckData(int CardDeckId, bool IsOwn, bool IsUsing, bool IsDefault, CardDeckConfig? configData);
