using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// Flights: sends particles from one point to another, where they arrive one by one.
public sealed partial class Effect
{
    // Seconds after which a flight ends in any case.
    const float MaxFlightTime = 3;

    // Seconds: first, all particles spread around the start for SpreadTime; then each one flies to the target for FlightTime.
    const float SpreadTime = 0.28f, FlightTime = 0.55f;

    // Seconds within which all particles leave, however many there are.
    const float MaxParticleStartDelay = 2.1f;

    // Seconds between the departures of two particles that have to hurry.
    const float HurriedInterval = .025f;

    static readonly Vector2 DefaultSpawnArea = new(150, 110);

    readonly List<Flight> flights = [];

    /// <summary>
    /// Sends particles from one point of the world to another. <paramref name="onArrived"/> is called once for each of them, with its
    /// 1-based number. If the node is hidden or destroyed, the remaining calls follow immediately.
    /// </summary>
    public IWaitable Fly(Vector2 from, Vector2 to, int count, Action<int>? onArrived = null)
    {
        var flight = new Flight(from, to, new FlyingParticle[Math.Max(0, count)], onArrived);
        var random = World.Animations.Random;
        var interval = Math.Min(settings?.DepartureInterval ?? 0, MaxParticleStartDelay / Math.Max(1, count - 1));
        var spread = settings is { SpawnArea: var area } && area != Vector2.Zero ? area : DefaultSpawnArea;
        for (var i = 0; i < count; i++)
        {
            var angle = (i + random.NextFloat()) / count * MathF.Tau;
            var reach = 0.35f + 0.65f * MathF.Sqrt(random.NextFloat());
            flight.Particles[i] = new()
            {
                Start = i * interval,
                SpreadOffset = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * spread / 2 * reach,
                PathBendFactor = random.Next(-0.18f, 0.18f),
                Rotation = random.NextFloat() * 360,
                FirstFrameIndex = random.Next(settings?.FrameCount ?? 1),
                Size = settings == null ? 0 : Pick(settings.Size),
            };
        }
        if (!IsEnabled || count <= 0)
        {
            ReportArrivedParticles(flight, isFlightOver: true);
            return flight;
        }
        flights.Add(flight);
        World.Animations.Effects.Start(this);
        return flight;
    }

    /// <summary>Sends all particles that still wait around the start to their target now, in quick succession.</summary>
    public void HurryFlights()
    {
        foreach (var flight in flights)
        {
            var next = Math.Max(0, flight.Age - SpreadTime);
            for (var i = flight.ArrivedParticleCount; i < flight.Particles.Length; i++)
            {
                ref var start = ref flight.Particles[i].Start;
                if (start <= next) continue;
                start = next;
                next += HurriedInterval;
            }
        }
    }

    void MoveFlyingParticles(float seconds)
    {
        var count = flights.Count;
        for (var i = 0; i < count && i < flights.Count; i++)
        {
            flights[i].Age += seconds;
            ReportArrivedParticles(flights[i], isFlightOver: flights[i].Age >= MaxFlightTime);
        }
        flights.RemoveAll(static flight => flight.HasEnded);
    }

    void EndAllFlights()
    {
        var left = flights.ToArray();
        flights.Clear();
        foreach (var flight in left) ReportArrivedParticles(flight, isFlightOver: true);
    }

    void ReportArrivedParticles(Flight flight, bool isFlightOver)
    {
        // The particles leave one after the other and need the same time, so they arrive in order.
        while (!flight.HasEnded && (isFlightOver || flight.Age >= flight.Particles[flight.ArrivedParticleCount].Start + SpreadTime + FlightTime))
        {
            flight.ArrivedParticleCount++;
            try { flight.OnArrived?.Invoke(flight.ArrivedParticleCount); }
            catch (Exception error) { World.Log.Error($"Arrival {flight.ArrivedParticleCount} of {this}", error); }
        }
    }

    int CountFlyingParticles()
    {
        var count = 0;
        for (var i = 0; i < flights.Count; i++) count += flights[i].Particles.Length - flights[i].ArrivedParticleCount;
        return count;
    }

    void SetFlyingSprites(ref int index, Vector2 frame, Matrix3x2 worldToNode)
    {
        for (var i = 0; i < flights.Count; i++)
        {
            var flight = flights[i];
            // The first to arrive lies on top.
            for (var n = flight.Particles.Length - 1; n >= flight.ArrivedParticleCount; n--)
            {
                ref var particle = ref flight.Particles[n];
                var age = flight.Age - particle.Start;
                var opened = Ease.OutBack.Evaluate(Math.Clamp(flight.Age / SpreadTime, 0, 1));
                var way = Math.Clamp((age - SpreadTime) / FlightTime, 0, 1);
                var begin = flight.From + particle.SpreadOffset * opened;
                var line = flight.To - begin;
                var side = new Vector2(-line.Y, line.X) * particle.PathBendFactor * MathF.Sin(way * MathF.PI);
                var position = begin + line * Ease.InCubic.Evaluate(way) + side;
                var rotation = (particle.Rotation * 0.15f + way * settings!.Spin.High) * MathF.PI / 180;
                var size = particle.Size * opened * (1 - 0.25f * way);
                SetSprite(index, Vector2.Transform(position, worldToNode), rotation, size, GetFrameIndex(particle.FirstFrameIndex, flight.Age), frame,
                    SKColors.White, 1);
                index++;
            }
        }
    }

    struct FlyingParticle
    {
        public float Start, PathBendFactor, Rotation, Size;
        public Vector2 SpreadOffset;
        public int FirstFrameIndex;
    }

    sealed class Flight(Vector2 from, Vector2 to, FlyingParticle[] particles, Action<int>? onArrived) : IWaitable
    {
        public Vector2 From => from;
        public Vector2 To => to;
        public FlyingParticle[] Particles => particles;
        public Action<int>? OnArrived => onArrived;
        public float Age;
        public int ArrivedParticleCount;
        public bool HasEnded => ArrivedParticleCount >= particles.Length;
    }
}
