using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Services;

/// <summary>The stage of the films: adds and moves fish, cards and effects. (0, 0) is its centre.</summary>
public sealed class FilmStage : Component
{
    /// <summary>Duration for which every film is written, in seconds. A film that has to be shorter runs faster.</summary>
    public const float FilmSeconds = 12;

    /// <summary>Seconds that a fish takes to turn round.</summary>
    const float TurnTime = 0.16f;

    public const float Right = VideoArt.Width / 2, Top = VideoArt.Height / 2;

    /// <summary>X coordinate at which a fish is off-screen.</summary>
    public const float OffScreenX = Right + 170;

    static readonly Picture heartPicture =
        PictureLibrary.GetOrAdd("film heart", new(44, 44, static c =>
            Ink.PaintShaded(c, Suits.Heart.PlacedAt(22, 23, .42f), Palette.Coral, 1.6f, .7f)) { OuterMargins = Ink.UniformMargins(3) });
    static readonly AnimationClip floatClip = new AnimationClip("Float", 3).Loop().Move((0, 0, -7), (1.5f, 0, 7, Ease.InOutSine),
        (3, 0, -7, Ease.InOutSine));

    readonly List<int> usedFish = [];

    RandomGenerator Random => World.Random;

    /// <summary>Picks one of the given fish that isn't in this film yet, and returns its id.</summary>
    public int PickFish(params ReadOnlySpan<int> from)
    {
        var free = new List<int>();
        foreach (var fish in from)
            if (!usedFish.Contains(fish)) free.Add(fish);
        usedFish.Add(Random.Pick(free));
        return usedFish[^1];
    }

    public PokerSuit PickSuit() => (PokerSuit)Random.Next((int)PokerSuit.Count);

    /// <summary>Adds a fish that waves its tail and faces the way it swims.</summary>
    public Node Fish(int id, float size, float x, float y, bool facesLeft = false)
    {
        var fish = Node.Box(0, 0, x, y, FishCatalogue.Find(id)!.Name);
        var body = fish.Box(0, 0, name: "Body");
        body.Animator.Add(floatClip);
        body.Animator.Play(floatClip.Name, from: Random.Next(30) / 10f);
        var way = body.Box(0, 0, name: "Way");
        way.Scale = new(facesLeft ? -1 : 1, 1);
        way.BigFish(id, size, size * .86f);
        return fish;
    }

    public Tween Swim(Node fish, float x, float y, float seconds)
    {
        if (MathF.Abs(x - fish.X) > 20) TurnFish(fish, facesLeft: x < fish.X);
        return fish.MoveTo(new(x, y), seconds).Ease(Ease.InOutSine);
    }

    public void TurnFish(Node fish, bool facesLeft) => fish.Find("Body/Way")!.ScaleTo(new Vector2(facesLeft ? -1 : 1, 1), TurnTime);

    /// <summary>Adds a card. With a scale of 1 it is as large as on the table.</summary>
    public Node AddCard(PokerSuit suit, int rank, float scale, float x = 0, float y = 0, Node? parent = null)
    {
        var card = (parent ?? Node).Picture(CardArt.GetFacePictureName(GetCardId(suit, rank)), x: x, y: y).Node;
        card.Name = "Card";
        card.Scale = new(scale);
        return card;
    }

    public Node AddCardInBubble(PokerSuit suit, int rank, float size, float x = 0, float y = 0, Node? parent = null)
    {
        var (bubble, card) = ((parent ?? Node).Box(0, 0, x, y, "Gift"), GetCardId(suit, rank));
        bubble.Animator.Add(floatClip);
        bubble.Picture(PictureLibrary.GetOrAdd($"film gift {card} {size}", VideoArt.CardInBubble(card, size)));
        return bubble;
    }

    public void Play(SoundConfigEnum sound) => SoundConfigManager.PlayAudio(sound);

    /// <summary>Shows bubbles that burst out of a point.</summary>
    public void ShowSplash(float x, float y, float splashStrength = 1) => Show(x, y, new()
    {
        PictureName = "sea_bubbles", FrameCount = 3, ParticlesPerBurst = (int)(14 * splashStrength), Duration = .15f, SpreadAngle = 360,
        Speed = (90 * splashStrength, 260 * splashStrength), Drag = 1.7f,
        Gravity = new(0, 110), Lifetime = (.8f, 1.7f), Size = (9, 22 + 10 * splashStrength), SpawnArea = new(60, 40),
        SizeOverLifetime = new Curve((0, .4f), (1, 1)),
    });

    public void ShowHearts(float x, float y, int count = 12) => Show(x, y, new()
    {
        PictureName = heartPicture.Name, ParticlesPerBurst = count, Duration = .4f, Direction = 90, SpreadAngle = 150, Speed = (120, 300), Drag = 1,
        Gravity = new(0, 40), Lifetime = (1.1f, 2),
        Size = (20, 42), Rotation = (-20, 20), SpawnArea = new(90, 40), SizeOverLifetime = new Curve((0, 0), (.15f, 1), (1, .8f)),
    });

    public void ShowGlints(float x, float y, float width, float height) => Node.Glints(width, height, x, y, rate: 9, maxSize: 60);

    public void ShowConfetti() => Show(0, Top + 20, new()
    {
        PictureName = "effect scraps", FrameCount = 4, ParticlesPerBurst = 70, Duration = .7f, Direction = -90, SpreadAngle = 60, Speed = (60, 260),
        Gravity = new(0, -120), Drag = .8f, Lifetime = (2.4f, 3.8f),
        Size = (14, 26), Spin = (-200, 200), Rotation = (0, 360), SpawnArea = new(VideoArt.Width, 20), Sway = (16, .8f),
        Tints = [Palette.Gold, Palette.Coral, Palette.Lagoon, Palette.Violet],
    });

    static PokerCardId GetCardId(PokerSuit suit, int rank) => PokerCardId.Heart_A + (int)suit * PokerConst.POKER_COUNT_SAME_SUIT + rank - 1;

    void Show(float x, float y, ParticleSettings settings) => Node.Box(0, 0, x, y, "Effect").Attach(new Effect(settings));
}
