using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// Flights: particles that leave one point together and reach another one by one.
public sealed partial class Effect
{
    // Seconds after which a flight ends in any case.
    const float MaxFlightTime = 3;

    // Seconds in which all particles spread around the start, and in which each one then flies to the target.
    const float SpreadTime = 0.28f, FlightTime = 0.55f;

    // Seconds between the departures of two particles. With many particles they are shorter: the last one leaves MaxDepartureDelay after the first at most.
    const float Interval = 0.06f, MaxDepartureDelay = 1.5f;

    static readonly Vector2 DefaultSpreadSize = new(150, 110);

    readonly List<Flight> flights = [];

    /// <summary>
    /// Sends particles from one point of the world to another. Each arrival is reported once, with its number from 1
    /// to the count; those that are still on their way when the node is hidden or destroyed are reported then.
    /// </summary>
    public IWaitable Fly(Vector2 from, Vector2 to, int count, Action<int>? arrived = null)
    {
        var flight = new Flight(from, to, new FlyingParticle[Math.Max(0, count)], arrived);
        var random = World.Motion.Random;
        var interval = Math.Min(Interval, MaxDepartureDelay / Math.Max(1, count));
        var spread = settings is { SpawnArea: var area } && area != Vector2.Zero ? area : DefaultSpreadSize;
        for (var i = 0; i < count; i++)
        {
            var angle = (i + random.NextFloat()) / count * MathF.Tau;
            var reach = 0.35f + 0.65f * MathF.Sqrt(random.NextFloat());
            flight.Particles[i] = new()
            {
                Start = i * interval,
                SpreadOffset = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * spread / 2 * reach,
                Bend = random.Next(-0.18f, 0.18f),
                Rotation = random.NextFloat() * 360,
                Frame = random.Next(settings?.FrameCount ?? 1),
                Size = settings == null ? 0 : Pick(settings.Size),
            };
        }
        if (!IsEnabled || count <= 0)
        {
            LandParticles(flight, landAll: true);
            return flight;
        }
        flights.Add(flight);
        World.Motion.Effects.Start(this);
        return flight;
    }

    void MoveFlyingParticles(float seconds)
    {
        var count = flights.Count;
        for (var i = 0; i < count && i < flights.Count; i++)
        {
            flights[i].Age += seconds;
            LandParticles(flights[i], landAll: flights[i].Age >= MaxFlightTime);
        }
        flights.RemoveAll(static flight => flight.HasEnded);
    }

    void LandAllFlights()
    {
        var left = flights.ToArray();
        flights.Clear();
        foreach (var flight in left) LandParticles(flight, landAll: true);
    }

    void LandParticles(Flight flight, bool landAll)
    {
        // The particles leave one after the other and need the same time, so they arrive in their order.
        while (!flight.HasEnded && (landAll || flight.Age >= flight.Particles[flight.LandedCount].Start + SpreadTime + FlightTime))
        {
            flight.LandedCount++;
            try { flight.Arrived?.Invoke(flight.LandedCount); }
            catch (Exception error) { World.Log.Error($"Arrival {flight.LandedCount} of {this}", error); }
        }
    }

    int CountFlyingParticles()
    {
        var count = 0;
        for (var i = 0; i < flights.Count; i++) count += flights[i].Particles.Length - flights[i].LandedCount;
        return count;
    }

    void SetFlyingSprites(ref int index, Vector2 frame, Matrix3x2 back)
    {
        for (var i = 0; i < flights.Count; i++)
        {
            var flight = flights[i];
            // The first to arrive lies on top.
            for (var n = flight.Particles.Length - 1; n >= flight.LandedCount; n--)
            {
                ref var one = ref flight.Particles[n];
                var age = flight.Age - one.Start;
                var opened = Ease.OutBack.At(Math.Clamp(flight.Age / SpreadTime, 0, 1));
                var way = Math.Clamp((age - SpreadTime) / FlightTime, 0, 1);
                var begin = flight.From + one.SpreadOffset * opened;
                var line = flight.To - begin;
                var side = new Vector2(-line.Y, line.X) * one.Bend * MathF.Sin(way * MathF.PI);
                var place = begin + line * Ease.InCubic.At(way) + side;
                var turn = (one.Rotation * 0.15f + way * settings!.Spin.High) * MathF.PI / 180;
                var size = one.Size * opened * (1 - 0.25f * way);
                SetSprite(index, Vector2.Transform(place, back), turn, size, GetFrameIndex(one.Frame, flight.Age), frame, SKColors.White, 1);
                index++;
            }
        }
    }

    struct FlyingParticle
    {
        public float Start, Bend, Rotation, Size;
        public Vector2 SpreadOffset;
        public int Frame;
    }

    sealed class Flight(Vector2 from, Vector2 to, FlyingParticle[] particles, Action<int>? arrived) : IWaitable
    {
        public Vector2 From => from;
        public Vector2 To => to;
        public FlyingParticle[] Particles => particles;
        public Action<int>? Arrived => arrived;
        public float Age;
        public int LandedCount;
        public bool HasEnded => LandedCount >= particles.Length;
    }
}
