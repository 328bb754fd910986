namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class LoadingProcessItem
{
    const int MIN_SIZE = 5;

    /// <summary>How much of the bar is filled, from 0 to 1.</summary>
    public float Shown => cur;

    /// <summary>Moves the target on by some steps out of a maximum.</summary>
    public void SetTargetIncrease(int delta, int maximum)
    {
        // Whole steps only; 53 of 100 come back a trifle below 53.
        var steps = (int)(target * maximum + .001f);
        SetTarget(steps + delta, maximum);
    }

    /// <summary>Empties the bar. It stays empty until it gets a target, and nobody is called when it is full.</summary>
    public void Restart()
    {
        Init(null);
        target = 0;
    }

    /// <summary>How long a filling of a full length is now; a short piece of it shows as soon as there is any progress.</summary>
    public float GetSize(float maximum, float progress) => progress <= 0 ? 0 : (maximum - MIN_SIZE) * cur + MIN_SIZE;
}
