using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Home;

/// <summary>Remembers when the player last declined a new version of the game, and asks again only after three days.</summary>
public sealed partial class UserSystemSettingsCtrl : BaseRecordCtrl<UserSystemSettingsSaveData>
{
    public override string SaveContentKey => SaveModleName.USER_SYSTEM_SETTINGS;

    /// <summary>Texts about a new version, by the keys "title", "content", "button1_title" and "button2_title". Null if there is none.</summary>
    public IReadOnlyDictionary<string, object?>? NewVersionTexts { get; set; }
}

public sealed class UserSystemSettingsSaveData
{
    public int Version = 1;
    public bool IsHasShowTip;

    /// <summary>When the player last declined, in local time.</summary>
    public DateTime LastShowDatrTime = World.Current.Clock.Local;
}

/// <summary>A notice of a new version, and which of its two buttons open the update.</summary>
public sealed record VersionUpgradeTipInfo(string Title = "", string Content = "", string Button1Title = "", string Button2Title = "",
    bool UpdateButton1App = false, bool UpdateButton2App = false);
