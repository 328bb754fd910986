using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// Privacy, and the way to the game's makers.
partial class GameCtrl
{
    public GDPRCtrl GDPRCtrl { get; } = new();
    public CustomerService CustomerService { get; } = new();

    /// <summary>Whether the player is asked about privacy at all.</summary>
    public bool IsOpenGdpr() => GetValueByKey<bool>(FeatureConfigEnum.GDPR_IsEnable);

    public string GetPrivateUrl() => GetValueByKey<string>(FeatureConfigEnum.GDPR_PrivacyUrl);

    public GDPRPrivacyState GetGDPRPrivacyState() => GDPRCtrl.GetPrivacyState();

    public void SetGDPRPrivacyState(GDPRPrivacyState newState) => GDPRCtrl.SetPrivacyState(newState);

    /// <summary>Opens a letter to the game's makers in the player's mail program. False: there is none.</summary>
    public bool ContactUs() =>
        PlatformManager.Instance.ContactUs(GameBuildSettings.SupportAddress, $"Support: Solitaire Coralby ({AppService.GetVisitorId()})", "Please enter content here: ");

    partial void StartPrivacy() => GDPRCtrl.Init(this);

    partial void StartSupportMail() => CustomerService.Init();
}
