namespace Coralby.Game.Solitaire;

/// <summary>One move: the top cards of a pile go to another pile.</summary>
public partial class SolitaireStep
{
    public SolitairePos start;
    public SolitairePos end;
    public int count;

    /// <summary>True if the step turned the card beneath face up; undoing the step then turns that card face down again.</summary>
    public bool visibleChange;

    public SolitaireStep()
    {
    }

    public SolitaireStep(SolitairePos startPos, SolitairePos endPos, int moveCardCount) => Set(startPos, endPos, moveCardCount);

    public void Set(SolitairePos startPos, SolitairePos endPos, int moveCardCount)
    {
        start = startPos;
        end = endPos;
        count = moveCardCount;
    }

    public virtual bool IsValid() => count > 0 && start != end;

    public bool IsOpenToCloseStep() => start == SolitairePos.Open && end == SolitairePos.Close;

    public bool IsCloseToOpenStep() => start == SolitairePos.Close && end == SolitairePos.Open;

    public SolitaireStep Invert() => new(end, start, count) { visibleChange = visibleChange };

    public bool IsEquals(SolitaireStep checkStep) => start == checkStep.start && end == checkStep.end && count == checkStep.count;

    public bool IsInvert(SolitaireStep checkStep) => start == checkStep.end && end == checkStep.start && count == checkStep.count;

    public override string ToString() => $"{start}>{end}-{count}";
}

/// <summary>Moves one card from anywhere to anywhere, whatever the rules say.</summary>
public sealed partial class SolitaireFreeStep : SolitaireStep
{
    public SolitaireCardData? cardData = new();
    public int startIndex;
    public int endIndex;

    /// <summary>Never set. The rules use the field of the same name in <see cref="SolitaireStep"/>.</summary>
    public new bool visibleChange;

    public SolitaireFreeStep()
    {
    }

    public SolitaireFreeStep(SolitaireCardData card, SolitairePos startPos, int indexInStart, SolitairePos endPos, int indexInEnd) =>
        Set(card, startPos, indexInStart, endPos, indexInEnd);

    public void Set(SolitaireCardData? card, SolitairePos startPos, int indexInStart, SolitairePos endPos, int indexInEnd)
    {
        Set(startPos, endPos, 1);
        cardData = card;
        startIndex = indexInStart;
        endIndex = indexInEnd;
    }

    public override bool IsValid() => cardData != null && (start != end || startIndex != endIndex);
}
