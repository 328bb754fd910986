namespace Coralby.Game.Home;

partial class LoadingProcessItem
{
    const int MIN_SIZE = 5;

    /// <summary>Filled part of the loading bar, from 0 to 1.</summary>
    public float ShownProgress => cur;

    /// <summary>Advances the target by a number of steps out of a maximum.</summary>
    public void SetTargetIncrease(int delta, int maximum)
    {
        // Rounds to whole steps: 53 of 100 would come back slightly below 53.
        var steps = (int)(target * maximum + .001f);
        SetTarget(steps + delta, maximum);
    }

    /// <summary>Empties the loading bar. It stays empty until it gets a target, and no callback runs when it is full.</summary>
    public void Restart()
    {
        Init(null);
        target = 0;
    }

    /// <summary>Returns the current length of a bar whose full length is <paramref name="maximum"/>: 0 without any progress, else at least 5.</summary>
    public float GetSize(float maximum, float progress) => progress <= 0 ? 0 : (maximum - MIN_SIZE) * cur + MIN_SIZE;
}
