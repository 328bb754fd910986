/*
 * Keeps the player's options in saveData and passes those that act at once on to the text, sound
 * and music managers. Init settles the language and applies the sound option, and
 * UpdateOnFinishedLoading later prepares the music and gives automatic collecting its first value.
 * The plain properties just read and write the record, so a change shows when other code next
 * reads them.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>The player's options: sound, language, and how the table looks and plays.</summary>
public sealed partial class PlayerSettingCtrl : BaseRecordCtrl<PlayerSettingSaveData>
{
    /// <summary>Up to this version, players could not choose a language.</summary>
    const int LastVersionWithoutLanguage = 118;

    public override string SaveContentKey => SaveModleName.PLAYER_SETTING;

    public bool SoundState => saveData.SoundState;

    /// <summary>Whether new deals turn three cards at a time.</summary>
    public bool IsDraw3 { get => saveData.IsDraw3; set => saveData.IsDraw3 = value; }

    public bool IsCardBoldFaced { get => saveData.IsCardBoldFaced; set => saveData.IsCardBoldFaced = value; }
    public bool IsRightHanded { get => saveData.IsRightHanded; set => saveData.IsRightHanded = value; }
    public bool IsShowTimer { get => saveData.IsShowTimer; set => saveData.IsShowTimer = value; }
    public bool IsBottomToolBarStayInGame { get => saveData.IsBottomToolbarStayInGame; set => saveData.IsBottomToolbarStayInGame = value; }
    public bool IsAutoHintEnable { get => saveData.IsAutoHintEnable; set => saveData.IsAutoHintEnable = value; }

    /// <summary>Whether cards move to the foundations automatically.</summary>
    public bool IsQuickPlayForCollect { get => saveData.IsQuickPlayForCollect; set => saveData.IsQuickPlayForCollect = value; }

    /// <summary>
    /// Stores the language and switches the texts at once. Init writes to saveData instead, because
    /// this setter would override a language given in the program's arguments.
    /// </summary>
    public LocalizationType LocalizationType
    {
        get => saveData.LocalizationType;
        set
        {
            saveData.LocalizationType = value;
            TextConfigManager.Language = value;
        }
    }

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        // With an invalid language from a damaged file, no text would be shown, not even where another language can be chosen.
        var hasTexts = saveData.LocalizationType is >= LocalizationType.en and <= LocalizationType.kr;
        // The second condition resets the language once for old installations. For example, a game
        // installed as 110 and last saved by 118 gets the default language. When a version above
        // 118 has then been stored, later starts keep the player's choice.
        if (!hasTexts || gameCtrl.AppService.InstallVersion <= LastVersionWithoutLanguage && saveData.Version <= LastVersionWithoutLanguage)
            saveData.LocalizationType = TextConfigManager.GetDefaultLocalizationType();
        // Must come after the check above, which needs the version that last saved the record.
        saveData.Version = gameCtrl.AppService.Version;
        // A language from the program's arguments takes precedence in this run.
        if (World.Current.FindService<StartOptions>()?.Language == null) TextConfigManager.Language = saveData.LocalizationType;
        ApplySound();
    }

    /// <summary>
    /// Switching sound off also silences and stops the music, but leaves MusicState as it is.
    /// Switching it on lifts the mute without starting a track.
    /// </summary>
    public void SetSoundState(bool isEnable)
    {
        saveData.SoundState = isEnable;
        ApplySound();
        if (!isEnable) StopMusic();
    }

    public void SetMusicState(bool isEnable)
    {
        saveData.MusicState = isEnable;
        if (!isEnable) StopMusic();
    }

    public void StopMusic() => AABGMusicMgr.Instance.Stop();

    public void UpdateOnFinishedLoading()
    {
        AABGMusicMgr.Instance.Init();
        // Once this event is marked as triggered, the test group no longer overwrites what the
        // player has chosen.
        if (gameCtrl.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.InitQuickPlayValue)) return;
        IsQuickPlayForCollect = gameCtrl.AbTestCtrl.GetQuickPlayLogicGroup() == (int)ABLogicValue_QuickPlay.WithQuickPlay;
        gameCtrl.OneOffEventCtrl.TriggerEvent(OneOffEventType.InitQuickPlayValue, true);
    }

    protected override PlayerSettingSaveData InitRecord() => new() { LocalizationType = TextConfigManager.GetDefaultLocalizationType() };

    /// <summary>
    /// Both managers follow SoundState, so music is muted with the sound even while MusicState is
    /// true.
    /// </summary>
    void ApplySound() => AASoundMgr.Instance.IsMute = AABGMusicMgr.Instance.IsMute = !SoundState;
}

public sealed class PlayerSettingSaveData
{
    public int Version;
    public bool SoundState = true;
    public bool MusicState, VibrationState, GravityState;
    public bool IsDraw3;
    public bool IsCardBoldFaced = true, IsRightHanded = true, IsShowTimer = true, NeedWinAnimation = true;
    public bool IsBottomToolbarStayInGame = true;
    public bool IsAutoHintEnable;
    public bool IsQuickPlayForCollect = true;
    public LocalizationType LocalizationType;
}
