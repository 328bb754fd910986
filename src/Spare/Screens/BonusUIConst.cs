namespace Coralby.Game.Screens;

/// <summary>Layout and timing of a panel with a bonus. Times are in seconds.</summary>
public static class BonusUIConst
{
    public const float BONUS_REWARD_HEIGHT = 700;
    public const float COLLECT_BUTTON_NORMAL_POS_X = -175;
    public const float COLLECT_BUTTON_CENTER_POS_X = 0;
    public const int WORDS_NUMBER_PER_LINE = 3;
    public const float WORDS_HEIGHT = 44;
    public const float ITEM_OFFSET_Y = -8;
    public const float INFO_PANEL_ALPHA_ANIM_TIME = 0.26f;
    public const float INFO_PANEL_SCALE_ANIM_TIME = 0.26f;
}
