namespace Coralby.Game.Table;

/// <summary>Constants of the card table and of the deals played on it. Times are in seconds, lengths in design units.</summary>
public static partial class GamePlayConst
{
    public const int GAMEPLAY_OWN_ORDER = 200;
    public const int LEVEL_ID_FIRST_MAIN_LEVEL = 1;
    public const int MAX_STAR_IN_LEVEL = 3;
    public const int MIN_NO_REPEAT_SEED_COUNT = 5;
    public const float EXIT_FROM_GAME_ANI_DURATION = 0.4f;

    /// <summary>Cooldown of the shuffle button, in seconds.</summary>
    public const float USE_ITEM_CD_SHUFFLE = 2;

    /// <summary>Cooldown for the magic wand's button. It has no effect: that button never starts a cooldown, and undo doesn't use it.</summary>
    public const float USE_ITEM_CD_UNDO = 0.2f;

    public const string TEMPLATE_PLAY_GROUND = "Playground";
    public const string TEMPLATE_CARD = "GameCardItem";
    public const string TEMPLATE_MOVE_HINT_CARD = "GameCardItemForMovingHint";
    public const string TEMPLATE_IN_EFFECT_MAGIC_STICK = "MagicStick";
    public const string TEMPLATE_IN_EFFECT_ADD_SCORE = "AddScoreEffect";
}
