using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Sends the events of its node's clips over the event bus, with this component as the body.</summary>
public sealed class AnimationFrameEvent : Component
{
    protected override void Created() => Node.Animator.EventRaised += SendFrameMessage;

    public void SendFrameMessage(string strMessage) => GameMain.Event.Broadcast(strMessage, this);
}
