using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Plays particles whenever its node is shown, and draws them in one go. The colour of each particle is multiplied by the effect's tint.
/// As for every visual, its node and canvas decide what it is drawn above.
/// </summary>
public sealed partial class Effect : Visual, IMover, IEnding
{
    const int MostParticles = 1000;

    readonly Particles? particles;
    readonly Picture? picture;
    readonly List<Particle> living = [];
    double time;
    float due;
    Vector2 lastPlace;
    bool isEmitting;

    /// <summary>Creates an effect without particles, which shows nothing.</summary>
    public Effect()
    {
    }

    public Effect(Particles? particles)
    {
        this.particles = particles;
        picture = particles == null ? null : Pictures.Get(particles.Picture);
    }

    /// <summary>Creates an effect from a preset. If there is no preset with this name, logs an error and shows nothing.</summary>
    public Effect(string preset) : this(Particles.Find(preset))
    {
        if (particles == null && World.HasCurrent) World.Current.Log.Error($"There are no particles called \"{preset}\"; nothing appears.");
    }

    public Particles? Particles => particles;

    /// <summary>Begins by itself whenever the node is shown.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public bool IsPaused { get; private set; }

    /// <summary>Whether the last particle has gone and none will come.</summary>
    public bool HasEnded => !isEmitting && living.Count == 0 && flights.Count == 0;

    public int Count => living.Count;

    /// <summary>Whether it ends by itself, unlike effects that are part of the scenery.</summary>
    internal bool EndsByItself => flights.Count > 0 || particles is { Loops: false };

    MoverState IMover.Mover { get; } = new();

    Node? IMover.Scene => EndsByItself ? null : Node;

    /// <summary>Removes all particles, except those sent by <c>Fly</c>, and starts from the beginning. Doesn't start while the node is hidden.</summary>
    public Effect Restart()
    {
        living.Clear();
        IsPaused = false;
        if (particles == null || !IsEnabled) return this;
        time = 0;
        due = 0;
        isEmitting = true;
        lastPlace = Node.ToWorld.Translation;
        World.Motion.Effects.Start(this);
        for (var ahead = particles.Prewarm; ahead > 0; ahead -= 0.1f) AdvanceParticles(0.1f);
        return this;
    }

    public void Pause() => IsPaused = true;

    public void GoOn() => IsPaused = false;

    /// <summary>Stops emitting. Existing particles live to their end.</summary>
    public void Stop() => isEmitting = false;

    public override void Reset()
    {
        base.Reset();
        living.Clear();
        isEmitting = IsPaused = false;
    }

    protected override void Enabled()
    {
        if (PlaysWhenShown) Restart();
    }

    protected override void Disabled()
    {
        isEmitting = false;
        living.Clear();
        LandAll();
    }

    void IMover.Advance(float seconds)
    {
        if (seconds == 0) return;
        if (!IsPaused && !IsParked()) AdvanceParticles(seconds);
        MoveFlights(seconds);
        MarkChanged();
        if (HasEnded) World.Motion.Effects.Stop(this);
    }

    void IMover.Fail(Exception error)
    {
        World.Log.Error($"{this}", error);
        Reset();
    }

    bool IsParked()
    {
        for (var node = Node; node != null; node = node.Parent)
            if (node.Parked) return true;
        return false;
    }

    void AdvanceParticles(float seconds)
    {
        if (particles == null) return;
        var drag = MathF.Exp(-particles.Drag * seconds);
        for (var i = living.Count - 1; i >= 0; i--)
        {
            var one = living[i];
            one.Age += seconds;
            if (one.Age >= one.Life)
            {
                living[i] = living[^1];
                living.RemoveAt(living.Count - 1);
                continue;
            }
            one.Speed = (one.Speed + particles.Gravity * seconds) * drag;
            one.Place += one.Speed * seconds;
            one.Turn += one.Spin * seconds;
            living[i] = one;
        }
        if (isEmitting) Emit(seconds);
    }

    void Emit(float seconds)
    {
        var (before, length) = (time, Math.Max(particles!.Length, 0.001f));
        time += seconds;
        if (before == 0) SpawnBurst(seconds);
        while (particles.Loops && time >= length)
        {
            time -= length;
            SpawnBurst((float)time);
        }
        var emitted = particles.Loops ? seconds : Math.Max(0, Math.Min(seconds, length - (float)before));
        due += emitted * particles.Rate;
        var count = (int)due;
        due -= count;
        for (var i = 0; i < count; i++) Spawn(emitted * i / count, emitted * i / count / seconds);
        lastPlace = Node.ToWorld.Translation;
        if (!particles.Loops && time >= length) isEmitting = false;
    }

    void SpawnBurst(float age)
    {
        for (var i = 0; i < particles!.Burst; i++) Spawn(age, 0);
    }

    /// <summary>Adds a particle that was born earlier in this frame, when the node was still on its way here.</summary>
    /// <param name="age">Seconds since the particle was born.</param>
    /// <param name="back">How far back the node was then: 0 = where it is now, 1 = where it was in the last frame.</param>
    void Spawn(float age, float back)
    {
        if (particles == null || living.Count >= MostParticles) return;
        var chance = World.Motion.Chance;
        var angle = (particles.Direction + chance.Next(-0.5f, 0.5f) * particles.Spread) * MathF.PI / 180;
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var one = new Particle
        {
            Life = Pick(particles.Life),
            Place = particles.Area * new Vector2(chance.Next(-0.5f, 0.5f), chance.Next(-0.5f, 0.5f)) + way * particles.Ring,
            Speed = way * Pick(particles.Speed),
            Size = Pick(particles.Size),
            Turn = Pick(particles.Turn),
            Spin = Pick(particles.Spin),
            Phase = chance.NextFloat(),
            Frame = chance.Next(particles.Frames),
            Tint = particles.Tints[chance.Next(particles.Tints.Length)],
        };
        if (particles.StaysBehind)
        {
            var toWorld = Node.ToWorld;
            one.Place = Vector2.Transform(one.Place, toWorld) + (lastPlace - toWorld.Translation) * back;
            one.Speed = Vector2.TransformNormal(one.Speed, toWorld);
        }
        one.Place += one.Speed * age;
        one.Age = age;
        if (age < one.Life) living.Add(one);
    }

    float Pick((float Low, float High) range) => range.Low == range.High ? range.Low : World.Motion.Chance.Next(range.Low, range.High);

    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin, Phase;
        public int Frame;
        public SKColor Tint;
    }
}
