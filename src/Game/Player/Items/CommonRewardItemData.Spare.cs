/*
 * Treats a reward without a positive id as empty, including one built from a picture alone, whose
 * ID stays 0.
 */
namespace Coralby.Game.Player;

partial class CommonRewardItemData
{
    public bool IsNull => ID <= 0;
}
