using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Home;

/// <summary>Remembers when the player last declined a new version of the game, and asks again only after three days.</summary>
public sealed class UserSystemSettingsCtrl : BaseRecordCtrl<UserSystemSettingsSaveData>
{
    const float NOT_TIP_TIME = 259200;

    /// <summary>It was shown since the game started.</summary>
    bool curHasShowTip;

    public override string SaveContentKey => SaveModleName.USER_SYSTEM_SETTINGS;

    public bool IsNeedShowVersionTip => GetTipInfo() != null;

    public bool IsNeedShowVersionUpgradeTips()
    {
        if (curHasShowTip) return false;
        if (saveData.IsHasShowTip && Math.Abs((World.Current.Clock.Local - saveData.LastShowDatrTime).TotalSeconds) <= NOT_TIP_TIME) return false;
        return IsNeedShowVersionTip;
    }

    /// <summary>The player doesn't want the new version now.</summary>
    public void ShowVersionUpgradeTipsNoAgree()
    {
        saveData.IsHasShowTip = true;
        saveData.LastShowDatrTime = World.Current.Clock.Local;
        IsNeedSave = true;
    }

    public void HasShowVersionUpgradeTips() => IsNeedSave = curHasShowTip = true;

    /// <summary>What to say about a new version, under "title", "content", "button1_title" and "button2_title". Null if there is none.</summary>
    public IReadOnlyDictionary<string, object?>? NewVersion { get; set; }

    /// <summary>Only the second button leads to the new version.</summary>
    public VersionUpgradeTipInfo? GetTipInfo()
    {
        return NewVersion == null ? null : new(Read("title"), Read("content").Replace("\\n", "\r\n"), Read("button1_title"), Read("button2_title"),
            UpdateButton2App: true);

        string Read(string key) => NewVersion.GetValueOrDefault(key) as string ?? "";
    }

    protected override bool LoadProfile(string recordContent)
    {
        var isRead = base.LoadProfile(recordContent);
        IsNeedSave = true;
        return isRead;
    }
}

public sealed class UserSystemSettingsSaveData
{
    public int Version = 1;
    public bool IsHasShowTip;

    /// <summary>When the player last declined, by their own clock.</summary>
    public DateTime LastShowDatrTime = World.Current.Clock.Local;
}

/// <summary>A notice of a new version, and which of its two buttons lead to it.</summary>
public sealed record VersionUpgradeTipInfo(string Title = "", string Content = "", string Button1Title = "", string Button2Title = "",
    bool UpdateButton1App = false, bool UpdateButton2App = false);
