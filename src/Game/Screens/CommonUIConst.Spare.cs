/*
 * Holds further constants of the class: durations, delays, alpha limits, character limits and
 * screen measures. They are plain compile-time values, except that the three screen measures take
 * theirs from ScreenInfo.
 */
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

// The game doesn't use these constants: changing them has no effect.
partial class CommonUIConst
{
    public const float MIN_ALPHA_VALUE_FOR_RAY_BLOCK = 0.1f;
    public const float MOVE_CENTER_TIME_BOX = 1.2f;
    public const float MOVE_CENTER_TIME_THEME = 0.96f;
    public const float PIXELS_PER_UNIT = 100;
    public const float TIME_DURATION_TINY = 0.015f;
    /// <summary>
    /// Names don't rank the values: this is longer than TIME_DURATION_NORMAL, which is 0.26.
    /// </summary>
    public const float TIME_DURATION_SHORT = 1;
    public const float TIMEDURATION_VERY_SHORT = 0.1f;
    public const float TIME_DURATION_UI_VIEW_OPEN = 0.75f;
    public const float TIME_DURATION_UI_VIEW_CLOSE = 0.33f;
    public const float FOCUS_TIME_MIN_INTERVAL = 3;
    public const float TIMEDURATION_LEVEL_COMPLETE_WAIT = 0.2f;
    public const float DURATION_ITEM_MOVE_OUT = 0.26f;
    public const float TIME_DURATION_GUIDE_SHOW = 0.36f;
    public const float TIME_DURATION_GUIDE_HIDE = 0.2f;
    public const float TIME_DURATION_GUIDE_TIP = 3;
    public const float TIME_DURATION_PLAY_GROUND_OUTLINE_LONG = 0.52f;
    public const float TIME_DURATION_PLAY_GROUND_OUTLINE = 0.26f;
    public const float TIME_DURATION_CLUE = 0.2f;
    public const float TIME_DELAY_SHOW_COMBO = 0.05f;
    public const float TIME_DURATION_SHOW_COMBO = 1.3333334f;
    public const float TIME_DELAY_TAIL_EFFECT_DESTROY = 1;
    public const float ALPHA_TRANSPARENT = 0;
    public const float ALPHA_UNTRANSPARENT = 1;
    public const int MAX_ASCII_VALUE = 256;
    /// <summary>
    /// The same number as MAX_ASCII_VALUE, so change both together. Dividing an int by this one
    /// keeps the fraction: 64 / 256f is 0.25, while 64 / 256 is 0.
    /// </summary>
    public const float MAX_ASCII_VALUE_AS_FLOAT = 256;
    /// <summary>
    /// Taken from ScreenInfo, so that the number is written only once. The source has to stay a
    /// const, because a const can't be initialised from a static field.
    /// </summary>
    public const float DESIGN_SCREEN_WIDTH = ScreenInfo.DESIGN_SCREEN_WIDTH;
    public const float DESIGN_SCREEN_HEIGHT = ScreenInfo.DESIGN_SCREEN_HEIGHT;
    public const float MIN_VALUE_FOR_SCREEN_ASPECT = ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;
    public const int DEFAULT_FPS = 60;
    public const string EMPTY_JSON_CONTENT = "{}";
}
