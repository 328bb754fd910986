namespace Coralby.Game.Player;

/// <summary>The kind of an item: its id divided by 1000.</summary>
public enum ItemClass
{
    eNone = 0, eBackGroud = 10, eCardBack = 11, eCardDeck = 12, eCurrency = 20, eProps = 21, eProduct = 22, eDailyMission = 23,
    eCollectMission = 24, eHeadIcon = 31, eFish = 40, eAquarium = 41, eDecoration = 42, eWinAni = 50, eBlockMove = 60,
}
