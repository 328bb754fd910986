using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Services;

/// <summary>Client of the game server. Without an address in the settings, nothing is sent.</summary>
public static partial class KvNetwork
{
    public const int NETWORK_TIMEOUT = 90, ENCRYPT_VERSION = 3;

    sealed class State
    {
        public string address = GameBuildSettings.GameServiceAddress;
        public bool isEncrypted = true;
        public ILogEventCommonSegment? segment;
    }

    static State Current => World.Current.GetService<State>();

    public static void SetIsEncrypt(bool isEncrypted) => Current.isEncrypted = isEncrypted;

    /// <summary>Sets the provider of the data with which every message begins.</summary>
    public static void SetCommonSegment(ILogEventCommonSegment segment) => Current.segment = segment;
}
