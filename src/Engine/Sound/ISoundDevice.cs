namespace Coralby.Engine;

/// <summary>Plays the program's sound: 44.1 kHz, left and right interleaved.</summary>
public interface ISoundDevice
{
    /// <summary>Starts the device. It calls back on a thread of its own whenever it needs samples.</summary>
    void Start(Action<Span<float>> fillBuffer);
}
