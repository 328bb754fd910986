/*
 * Keeps what the player owns and has selected among backgrounds, card backs, decks and win
 * animations, as ids in saveData. LoadCosmetics runs during Init, after temporary items have been
 * moved in; it fills the sorted table lists that the lookups search and gives empty collections
 * their first items. AddItem routes later grants to the Add methods, while the Use methods change
 * the selection. A granted card back or deck also leaves a marker id, which stays until
 * UnlockBackAni or UnlockFaceAni clears it.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// Manages the player's backgrounds, card backs, card faces and win animations.
partial class PlayerPropertyCtrl
{
    /// <summary>Up to this version, new players had no win animation.</summary>
    const int LastVersionWithoutWinAnimations = 107;

    /// <summary>
    /// These lists are empty until LoadCosmetics has run, so lookups before that find nothing.
    /// Backgrounds and card backs are sorted by DisplayOrder, decks by UnlockOrder.
    /// </summary>
    List<BackgroundSourceConfig> allBackgroundConfigs = [];
    List<CardBackSourceConfig> allCardBackConfigs = [];
    List<CardDeckConfig> allCardDeckConfigs = [];

    /// <summary>Index of the next win animation among the selected ones. It isn't saved, so each start of the game begins with the first.</summary>
    int nextCardAni;

    public int GetCurBackgroundId() => saveData.curChooseBackground;

    public BackgroundData GetCurBackgroundData() => GetBackgroundDataById(GetCurBackgroundId());

    /// <summary>
    /// An id that isn't in the table still gives a result, with configData null.
    /// </summary>
    public BackgroundData GetBackgroundDataById(int backgroundId) => new(
        backgroundId, saveData.ownBackgrounds.Contains(backgroundId), backgroundId == GetCurBackgroundId(),
        allBackgroundConfigs.Find(row => row.Id == backgroundId));

    /// <summary>
    /// Returns false if the player doesn't own the background. Selecting the one already in use
    /// returns true, unlike UseCardBack.
    /// </summary>
    public bool UseBackground(int backgroundId)
    {
        if (!saveData.ownBackgrounds.Contains(backgroundId)) return false;
        saveData.curChooseBackground = backgroundId;
        return true;
    }

    public int GetCurrentUseCardBackId() => saveData.curChooseCardBack;

    public CardBackSourceConfig? GetCurUseBackSourceConfig() => allCardBackConfigs.Find(row => row.Id == GetCurrentUseCardBackId());

    /// <summary>Returns the name of a card back's picture; empty if there is no such card back.</summary>
    public string GetCardBackResByID(int cardBackId) => allCardBackConfigs.Find(row => row.Id == cardBackId)?.CardBackName ?? "";

    public CardBackData GetCardBackDataById(int cardBackId) => new(
        cardBackId, saveData.ownCardBacks.Contains(cardBackId), cardBackId == GetCurrentUseCardBackId(), allCardBackConfigs.Find(row => row.Id == cardBackId));

    /// <summary>Returns all card backs. The player's own come first, the oldest at the front.</summary>
    public List<CardBackData> GetAllCardBackDatas() =>
        [.. saveData.ownCardBacks.Union(allCardBackConfigs.Select(row => row.Id)).Select(GetCardBackDataById)];

    public bool UseCardBack(CardBackData cardBack)
    {
        // Ownership is read from the saved data and not from cardBack.IsOwn, because the record is
        // a snapshot that may be out of date.
        if (!saveData.ownCardBacks.Contains(cardBack.CardBackId) || cardBack.CardBackId == GetCurrentUseCardBackId()) return false;
        saveData.curChooseCardBack = cardBack.CardBackId;
        return true;
    }

    /// <summary>
    /// The list is sorted, so this is the unowned card back with the lowest DisplayOrder; null once
    /// the player owns them all.
    /// </summary>
    public CardBackSourceConfig? GetNextUnOwnedCardBack() => allCardBackConfigs.Find(row => !saveData.ownCardBacks.Contains(row.Id));

    /// <summary>Returns a new card back that has not been presented to the player yet; 0 = none.</summary>
    public int CurUnCompleteAniBack() => saveData.curUnCompleteAniBack;

    /// <summary>
    /// Marks the new card back as presented, so that CheckUnCompleteAniFaceOrFace stops reporting
    /// it.
    /// </summary>
    public void UnlockBackAni()
    {
        saveData.curUnCompleteAniBack = 0;
    }

    public int GetCurrentUseCardDeckId() => saveData.curChooseCardDeck;

    public CardDeckConfig? GetCurrentDeckConfig() => allCardDeckConfigs.Find(row => row.Id == GetCurrentUseCardDeckId());

    /// <summary>Returns the deck in use, with the names of its pictures.</summary>
    public CardDeckConfigEasy? GetCurUseDeckConfigEasyByPokerId() => CardDeckConfigMgr.Instance.GetCardDeckConfigData(GetCurrentUseCardDeckId());

    public OwnCardDeckData GetOwnCardDeckDataById(int deckId) => new(
        deckId, saveData.ownCardDecks.Contains(deckId), deckId == GetCurrentUseCardDeckId(), deckId == saveData.defaultCardDeck,
        allCardDeckConfigs.Find(row => row.Id == deckId));

    /// <summary>Returns all decks. The player's own come first, the oldest at the front.</summary>
    public List<OwnCardDeckData> GetAllOwnCardDeckDatas() =>
        [.. saveData.ownCardDecks.Union(allCardDeckConfigs.Select(row => row.Id)).Select(GetOwnCardDeckDataById)];

    public bool UseCardDeck(OwnCardDeckData deck) => ChooseDeck(deck.CardDeckId);

    public CardDeckConfig? GetNextUnOwnedCardDeck() => ConfigManager.GetCardDeckConfigData().Find(row => !saveData.ownCardDecks.Contains(row.Id));

    /// <summary>Returns a new deck that has not been presented to the player yet; 0 = none.</summary>
    public int CurUnCompleteAniFace() => saveData.curUnCompleteAniFace;

    public void UnlockFaceAni()
    {
        saveData.curUnCompleteAniFace = 0;
    }

    /// <summary>Whether something new waits in the collection.</summary>
    public bool CheckUnCompleteAniFaceOrFace() => CurUnCompleteAniBack() > 0 || CurUnCompleteAniFace() > 0;

    /// <summary>
    /// Returns the saved list itself, so a change made by the caller changes the save.
    /// </summary>
    public List<int> GetOwnAnis() => saveData.ownCardAnis;

    public bool IsCardAniUnLock(int winAniId) => GetOwnAnis().Contains(winAniId);

    public void UnlockAni(int winAniId)
    {
        AddIfMissing(saveData.ownCardAnis, winAniId);
    }

    public List<int> GetAllChooseAnis() => saveData.allChooseCardAni;

    /// <summary>Selects a win animation. The selected ones take turns after won deals.</summary>
    public void UseCardAni(int winAniId)
    {
        AddIfMissing(saveData.allChooseCardAni, winAniId);
    }

    public void CancelCardAni(int winAniId)
    {
        // Remove takes out one entry, which is enough because AddIfMissing keeps the list free of
        // duplicates. The index may now be past the end; GetWinAniIdForGame corrects that.
        saveData.allChooseCardAni.Remove(winAniId);
    }

    /// <summary>Returns the animation for this win; 0 = none.</summary>
    public int GetWinAniIdForGame()
    {
        // Reading doesn't advance the turn, so repeated calls for one win give the same animation
        // until UseWinAniIdForGame is called.
        var chosen = GetAllChooseAnis();
        // The selection may have shrunk since the last win: with index 2 and two animations left,
        // it starts over at 0.
        if (nextCardAni >= chosen.Count) nextCardAni = 0;
        return chosen.Count == 0 ? 0 : chosen[nextCardAni];
    }

    /// <summary>Selects the animation for the next win.</summary>
    public void UseWinAniIdForGame()
    {
        // With two animations selected, the index goes from 0 to 1, then reaches 2 and wraps to 0.
        nextCardAni++;
        if (nextCardAni >= GetAllChooseAnis().Count) nextCardAni = 0;
    }

    void AddBackground(int id, bool isAddTemp)
    {
        // Asks ConfigManager instead of allBackgroundConfigs, because Init moves temporary
        // backgrounds in before LoadCosmetics has filled that list. Ids missing from the table are
        // ignored.
        if (ConfigManager.GetBackgroundSourceConfigData().Exists(row => row.Id == id))
            AddIfMissing(isAddTemp ? saveData.tempBackgrounds : saveData.ownBackgrounds, id);
    }

    void AddCardBack(int id)
    {
        if (!allCardBackConfigs.Exists(row => row.Id == id))
        {
            Debugger.LogDError($"There is no card back {id}.");
            return;
        }
        AddIfMissing(saveData.ownCardBacks, id);
        // The marker holds a single id, so a second card back granted before the first was
        // presented takes its place.
        saveData.curUnCompleteAniBack = id;
    }

    void AddCardDeck(int id)
    {
        if (!allCardDeckConfigs.Exists(row => row.Id == id))
        {
            Debugger.LogDError($"There are no card faces {id}.");
            return;
        }
        AddIfMissing(saveData.ownCardDecks, id);
        saveData.curUnCompleteAniFace = id;
    }

    bool ChooseDeck(int id)
    {
        // False tells the caller that the deck was already in use and nothing changed.
        if (id == saveData.curChooseCardDeck) return false;
        saveData.curChooseCardDeck = id;
        return true;
    }

    /// <summary>Reads the tables and gives new players their first items.</summary>
    void LoadCosmetics()
    {
        allBackgroundConfigs = [.. ConfigManager.GetBackgroundSourceConfigData().OrderBy(row => row.DisplayOrder)];
        allCardBackConfigs = [.. ConfigManager.GetCardBackSourceConfigData().OrderBy(row => row.DisplayOrder)];
        allCardDeckConfigs = [.. ConfigManager.GetCardDeckConfigData().OrderBy(row => row.UnlockOrder)];

        // An empty list stands for a new player. The player's level decides which backgrounds they
        // start with, and the one chosen at first must be among them.
        if (saveData.ownBackgrounds.Count == 0)
        {
            var level = gameCtrl.PlayerInfoCtrl.GetPlayerLevel();
            saveData.ownBackgrounds.AddRange(allBackgroundConfigs.Where(row => row.UnlockLv <= level).Select(row => row.Id));
            saveData.curChooseBackground = First(saveData.ownBackgrounds, FeatureConfigEnum.CommonConst_InitChooseBackground, "The backgrounds of a new player lack the one that is chosen at first.");
        }
        if (saveData.ownCardAnis.Count == 0) AddInitialWinAnimations();
        // Must run before Init writes the current version into the save, as it compares the old
        // one.
        ConvertSaveDataOnVer108();
        if (saveData.ownCardBacks.Count == 0)
        {
            saveData.ownCardBacks.AddRange(allCardBackConfigs.Where(row => row.InitUnlock == 1).Select(row => row.Id));
            saveData.curChooseCardBack = First(saveData.ownCardBacks, FeatureConfigEnum.CommonConst_InitChooseCardBack, "The card backs of a new player lack the one that is chosen at first.");
        }
        var firstDecks = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck);
        if (saveData.ownCardDecks.Count == 0)
        {
            saveData.ownCardDecks.AddRange(firstDecks);
            saveData.defaultCardDeck = saveData.curChooseCardDeck =
                First(saveData.ownCardDecks, FeatureConfigEnum.CommonConst_InitChooseCardDeck, "The card faces of a new player lack those that are chosen at first.");
        }
        // Players with an existing save also get decks that were added to the setting later. For a
        // new player this changes nothing.
        foreach (var id in firstDecks) AddIfMissing(saveData.ownCardDecks, id);
    }

    /// <summary>
    /// Gives the first win animations to players who installed the game at version 107 or earlier
    /// and whose save is that old too. A save from 106 gets them; once Init has stored a version
    /// above 107, the condition fails and animations that the player deselected stay deselected.
    /// </summary>
    void ConvertSaveDataOnVer108()
    {
        if (gameCtrl.AppService.InstallVersion <= LastVersionWithoutWinAnimations && saveData.Version <= LastVersionWithoutWinAnimations)
            AddInitialWinAnimations();
    }

    /// <summary>
    /// Owns and selects the animations in one go. It can run twice during one load, which
    /// AddIfMissing makes harmless.
    /// </summary>
    void AddInitialWinAnimations()
    {
        foreach (var id in FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.CommonConst_InitChooseCardAni))
        {
            AddIfMissing(saveData.ownCardAnis, id);
            AddIfMissing(saveData.allChooseCardAni, id);
        }
    }

    /// <summary>
    /// Reads the id to select at first and throws if it isn't among the owned ones, so that a wrong
    /// setting stops loading instead of selecting an item the player lacks.
    /// </summary>
    static int First(List<int> ownedIds, FeatureConfigEnum settingKey, string errorMessage)
    {
        var id = FeatureConfigMgr.GetValueByKey<int>(settingKey);
        return ownedIds.Contains(id) ? id : throw new InvalidOperationException(errorMessage);
    }

    /// <summary>
    /// Keeps the order in which ids were gained and returns whether the id was added.
    /// </summary>
    static bool AddIfMissing(List<int> list, int id)
    {
        if (list.Contains(id)) return false;
        list.Add(id);
        return true;
    }
}
