using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// Gives access to privacy settings and customer support.
partial class GameCtrl
{
    public GDPRCtrl GDPRCtrl { get; } = new();
    public CustomerService CustomerService { get; } = new();

    /// <summary>Whether the player is asked about privacy at all.</summary>
    public bool IsOpenGdpr() => GetValueByKey<bool>(FeatureConfigEnum.GDPR_IsEnable);

    public string GetPrivateUrl() => GetValueByKey<string>(FeatureConfigEnum.GDPR_PrivacyUrl);

    public GDPRPrivacyState GetGDPRPrivacyState() => GDPRCtrl.GetPrivacyState();

    public void SetGDPRPrivacyState(GDPRPrivacyState newState) => GDPRCtrl.SetPrivacyState(newState);
}
