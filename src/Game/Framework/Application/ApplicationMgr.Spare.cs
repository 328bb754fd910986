using Coralby.Engine;

namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class ApplicationMgr
{
    /// <summary>Whether the internet can be reached.</summary>
    public bool NetwordkState => World.Device.IsOnline;
}
