/*
 * Stores one privacy answer in the record that BaseRecordCtrl manages under the key GDPR_MODEL.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>
/// NotSet comes first and so is the default value: a new GDPRSaveData counts as unanswered.
/// </summary>
public enum GDPRPrivacyState { NotSet, Accept, Refuse }

public sealed class GDPRSaveData
{
    public GDPRPrivacyState state;
}

/// <summary>Saves the player's answer to the privacy question.</summary>
public sealed class GDPRCtrl : BaseRecordCtrl<GDPRSaveData>
{
    public override string SaveContentKey => SaveModleName.GDPR_MODEL;

    public GDPRPrivacyState GetPrivacyState() => saveData.state;

    public void SetPrivacyState(GDPRPrivacyState state)
    {
        saveData.state = state;
    }
}
