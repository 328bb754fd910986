namespace Coralby.Engine;

/// <summary>Plays the program's sound: 44.1 kHz, left and right interleaved.</summary>
public interface ISoundDevice
{
    /// <summary>Starts asking for samples whenever the device needs some, on a thread of its own.</summary>
    void Start(Action<Span<float>> fillBuffer);
}
