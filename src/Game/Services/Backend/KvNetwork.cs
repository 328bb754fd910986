using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Services;

/// <summary>Speaks with the game's own service. Without an address in the settings it is off, and nothing is sent.</summary>
public static partial class KvNetwork
{
    public const int NETWORK_TIMEOUT = 90, ENCRYPT_VERSION = 3;

    sealed class State
    {
        public string address = GameBuildSettings.ServiceAddress;
        public bool isEncrypted = true;
        public ILogEventCommonSegment? segment;
    }

    static State Own => World.Current.Service<State>();

    public static void SetIsEncrypt(bool isEncrypted) => Own.isEncrypted = isEncrypted;

    /// <summary>Who says what every message begins with.</summary>
    public static void SetCommonSegment(ILogEventCommonSegment segment) => Own.segment = segment;
}
