using Coralby.Engine;

namespace Coralby.Game.Home;

partial class UserSystemSettingsCtrl
{
    const float NOT_TIP_TIME = 259200;

    /// <summary>Whether the player has chosen to update since the game started.</summary>
    bool curHasShowTip;

    public bool IsNeedShowVersionTip => GetTipInfo() != null;

    public bool IsNeedShowVersionUpgradeTips()
    {
        if (curHasShowTip) return false;
        if (saveData.IsHasShowTip && Math.Abs((World.Current.Clock.Local - saveData.LastShowDatrTime).TotalSeconds) <= NOT_TIP_TIME) return false;
        return IsNeedShowVersionTip;
    }

    /// <summary>Remembers that the player doesn't want the new version now.</summary>
    public void ShowVersionUpgradeTipsNoAgree()
    {
        saveData.IsHasShowTip = true;
        saveData.LastShowDatrTime = World.Current.Clock.Local;
    }

    public void HasShowVersionUpgradeTips() => curHasShowTip = true;

    /// <summary>Returns the notice of a new version, whose second button opens the update. Null if there is no new version.</summary>
    public VersionUpgradeTipInfo? GetTipInfo()
    {
        return NewVersionTexts == null ? null
            : new(Read("title"), Read("content").Replace("\\n", "\r\n"), Read("button1_title"), Read("button2_title"), UpdateButton2App: true);

        string Read(string key) => NewVersionTexts.GetValueOrDefault(key) as string ?? "";
    }
}
