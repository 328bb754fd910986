using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Plays particles whenever its node is shown. The colour of each particle is multiplied by the effect's tint.
/// As for every visual, the node and its canvas determine the drawing order.
/// </summary>
public sealed partial class Effect : Visual, IAnimation, IWaitable
{
    const int MaxParticles = 1000;

    readonly ParticleSettings? settings;
    readonly Picture? picture;
    readonly List<Particle> livingParticles = [];
    double time;
    float particlesDue;
    Vector2 lastNodePosition;
    bool isEmitting;

    /// <summary>Creates an effect without particles, which shows nothing.</summary>
    public Effect()
    {
    }

    public Effect(ParticleSettings? settings)
    {
        this.settings = settings;
        picture = settings == null ? null : PictureLibrary.Get(settings.PictureName);
    }

    /// <summary>Creates an effect from a preset. If there is no preset with this name, logs an error and shows nothing.</summary>
    public Effect(string preset) : this(ParticleSettings.Find(preset))
    {
        if (settings == null && World.HasCurrent) World.Current.Log.Error($"There are no particles called \"{preset}\"; nothing appears.");
    }

    public ParticleSettings? Settings => settings;

    /// <summary>Whether the effect starts when the node is shown.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public bool IsPaused { get; private set; }

    /// <summary>Whether all particles have gone and no more will come.</summary>
    public bool HasEnded => !isEmitting && livingParticles.Count == 0 && flights.Count == 0;

    public int Count => livingParticles.Count;

    /// <summary>Whether the effect ends by itself, unlike those that are part of the scenery.</summary>
    internal bool EndsByItself => flights.Count > 0 || settings is { Loops: false };

    AnimationState IAnimation.AnimationState { get; } = new();

    Node? IAnimation.Scene => EndsByItself ? null : Node;

    /// <summary>Removes all particles, except those sent by <c>Fly</c>, and starts from the beginning. Doesn't start while the node is hidden.</summary>
    public Effect Restart()
    {
        livingParticles.Clear();
        IsPaused = false;
        if (settings == null || !IsEnabled) return this;
        time = 0;
        particlesDue = 0;
        isEmitting = true;
        lastNodePosition = Node.WorldMatrix.Translation;
        World.Animations.Effects.Start(this);
        for (var ahead = settings.PrewarmSeconds; ahead > 0; ahead -= 0.1f) AdvanceParticles(0.1f);
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Stops emitting. Existing particles live to their end.</summary>
    public void Stop() => isEmitting = false;

    public override void Reset()
    {
        base.Reset();
        livingParticles.Clear();
        isEmitting = IsPaused = false;
    }

    protected override void Enabled()
    {
        if (PlaysWhenShown) Restart();
    }

    protected override void Disabled()
    {
        isEmitting = false;
        livingParticles.Clear();
        EndAllFlights();
    }

    void IAnimation.Advance(float seconds)
    {
        if (seconds == 0) return;
        if (!IsPaused && !IsInvisible()) AdvanceParticles(seconds);
        MoveFlyingParticles(seconds);
        MarkChanged();
        if (HasEnded) World.Animations.Effects.Stop(this);
    }

    void IAnimation.Fail(Exception error)
    {
        World.Log.Error($"{this}", error);
        Reset();
    }

    bool IsInvisible()
    {
        for (var node = Node; node != null; node = node.Parent)
            if (node.Invisible) return true;
        return false;
    }

    void AdvanceParticles(float seconds)
    {
        if (settings == null) return;
        var drag = MathF.Exp(-settings.Drag * seconds);
        for (var i = livingParticles.Count - 1; i >= 0; i--)
        {
            var particle = livingParticles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                livingParticles[i] = livingParticles[^1];
                livingParticles.RemoveAt(livingParticles.Count - 1);
                continue;
            }
            particle.Speed = (particle.Speed + settings.Gravity * seconds) * drag;
            particle.Position += particle.Speed * seconds;
            particle.Rotation += particle.Spin * seconds;
            livingParticles[i] = particle;
        }
        if (isEmitting) Emit(seconds);
    }

    void Emit(float seconds)
    {
        var (before, length) = (time, Math.Max(settings!.Duration, 0.001f));
        time += seconds;
        if (before == 0) SpawnBurst(seconds);
        while (settings.Loops && time >= length)
        {
            time -= length;
            SpawnBurst((float)time);
        }
        var emitted = settings.Loops ? seconds : Math.Max(0, Math.Min(seconds, length - (float)before));
        particlesDue += emitted * settings.Rate;
        var count = (int)particlesDue;
        particlesDue -= count;
        for (var i = 0; i < count; i++) Spawn(emitted * i / count, emitted * i / count / seconds);
        lastNodePosition = Node.WorldMatrix.Translation;
        if (!settings.Loops && time >= length) isEmitting = false;
    }

    void SpawnBurst(float age)
    {
        for (var i = 0; i < settings!.ParticlesPerBurst; i++) Spawn(age, 0);
    }

    /// <summary>Adds a particle that was born earlier in this frame, when the node was still on its way here.</summary>
    /// <param name="age">Seconds since the particle was born.</param>
    /// <param name="framesAgo">How far back the node was then: 0 = where it is now, 1 = where it was in the last frame.</param>
    void Spawn(float age, float framesAgo)
    {
        if (settings == null || livingParticles.Count >= MaxParticles) return;
        var random = World.Animations.Random;
        var angle = (settings.Direction + random.Next(-0.5f, 0.5f) * settings.SpreadAngle) * MathF.PI / 180;
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var particle = new Particle
        {
            Lifetime = Pick(settings.Lifetime),
            Position = settings.SpawnArea * new Vector2(random.Next(-0.5f, 0.5f), random.Next(-0.5f, 0.5f)) + way * settings.RingRadius,
            Speed = way * Pick(settings.Speed),
            Size = Pick(settings.Size),
            Rotation = Pick(settings.Rotation),
            Spin = Pick(settings.Spin),
            Phase = random.NextFloat(),
            FirstFrameIndex = random.Next(settings.FrameCount),
            Tint = settings.Tints[random.Next(settings.Tints.Length)],
        };
        if (settings.UsesWorldSpace)
        {
            var toWorld = Node.WorldMatrix;
            particle.Position = Vector2.Transform(particle.Position, toWorld) + (lastNodePosition - toWorld.Translation) * framesAgo;
            particle.Speed = Vector2.TransformNormal(particle.Speed, toWorld);
        }
        particle.Position += particle.Speed * age;
        particle.Age = age;
        if (age < particle.Lifetime) livingParticles.Add(particle);
    }

    float Pick((float Low, float High) range) => range.Low == range.High ? range.Low : World.Animations.Random.Next(range.Low, range.High);

    struct Particle
    {
        public Vector2 Position, Speed;
        public float Age, Lifetime, Size, Rotation, Spin, Phase;
        public int FirstFrameIndex;
        public SKColor Tint;
    }
}
