namespace Coralby.Game.Solitaire;

/// <summary>One card. The object stays the same when the card moves to another pile.</summary>
public class SolitaireCardData
{
    public PokerSuit suit;

    /// <summary>0 is the ace, 12 the king.</summary>
    public int num;

    /// <summary>Whether it lies face up.</summary>
    public bool visible;

    public SolitaireCardData()
    {
    }

    public SolitaireCardData(PokerSuit suit, int num)
    {
        this.suit = suit;
        this.num = num;
    }

    public int GetId() => SolitaireHelper.GetCardId(suit, num);

    public PokerColor GetColor() => suit <= PokerSuit.Diamond ? PokerColor.Red : PokerColor.Black;

    public override bool Equals(object? obj) => obj is SolitaireCardData card && card.GetId() == GetId() && card.visible == visible;

    public override int GetHashCode() => base.GetHashCode();

    public virtual SolitaireCardData Clone() => new(suit, num) { visible = visible };

    public override string ToString() => SolitaireHelper.GetPokerString(this);
}

/// <summary>A place on the card table; index 0 is the bottom card of the pile.</summary>
public sealed class SolitaireCardLocation(SolitairePos position, int index)
{
    public SolitairePos position = position;
    public int index = index;

    public bool IsEquals(SolitaireCardLocation? other) => other != null && other.position == position && other.index == index;
}
