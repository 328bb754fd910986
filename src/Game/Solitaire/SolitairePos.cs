namespace Coralby.Game.Solitaire;

/// <summary>The piles: stock, waste, four foundations, seven columns from left to right.</summary>
public enum SolitairePos
{
    None = -1,
    Close, Open,
    Final0, Final1, Final2, Final3,
    Desk0, Desk1, Desk2, Desk3, Desk4, Desk5, Desk6,
    Count,
}

public enum SolitaireVisible { None, Invisible, Visible, All }

/// <summary>Causes of a move.</summary>
public enum SolitaireMoveType
{
    None, Init, DealOnInit, Tap, Drag, DealCard, DealReset, Undo, Magic,
    QuickPlayForCollect, AutoComplete, HandDirection, Shuffle, UseHint, MergeSuccess,
}

public enum SolitaireMode { None, Main, DailyChallenge, Bet }

public enum SolitaireHardLevel { None, FirstLevel, Easy, Medium, Hard, Expert, Master, OldSolitaireAllWin, Random }

/// <summary>Purpose of a search for moves.</summary>
public enum SolitaireHintType
{
    None, UseHintItem, CheckGameStuck, AnalyzeForRunTime,
    AnalyzeForEditor, AnalyzeForEditor_Oringal, AnalyzeForEditor_WithRandom, AnalyzeForEditor_WithWildRandom, AnalyzeForEditor_WithEasyStuck,
}
