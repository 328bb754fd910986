/*
 * Provides the named easing equations and the base type that turns progress into a fraction of the
 * way. The static fields register themselves through Add while the type initializes, and Find and
 * All then read that table. Each family starts from one equation that begins slowly; Out and InOut
 * derive the other two forms from it by mirroring.
 */
namespace Coralby.Engine;

/// <summary>An easing function. It turns a fraction of the time, 0 to 1, into a fraction of the way, which may be outside of 0 to 1.</summary>
public abstract class Ease
{
    /// <summary>
    /// Must stay above the easings: static fields initialize in textual order, and Add already
    /// writes to this table.
    /// </summary>
    static readonly Dictionary<string, Ease> ByName = [];

    public static readonly Ease Linear = Add(nameof(Linear), static t => t);

    /// <summary>
    /// InOut halves its equation, which would also halve the dip of Back. The larger overshoot,
    /// 1.70158 * 1.525 = 2.59, makes up for that: the dip is about 0.2 before halving and 0.1 after
    /// it, as for InBack.
    /// </summary>
    public static readonly Ease
        InSine = Add(nameof(InSine), Sine), OutSine = Out(nameof(OutSine), Sine), InOutSine = InOut(nameof(InOutSine), Sine),
        InQuad = Add(nameof(InQuad), Quadratic), OutQuad = Out(nameof(OutQuad), Quadratic), InOutQuad = InOut(nameof(InOutQuad), Quadratic),
        InCubic = Add(nameof(InCubic), Cubic), OutCubic = Out(nameof(OutCubic), Cubic), InOutCubic = InOut(nameof(InOutCubic), Cubic),
        InQuart = Add(nameof(InQuart), Quartic), OutQuart = Out(nameof(OutQuart), Quartic), InOutQuart = InOut(nameof(InOutQuart), Quartic),
        InQuint = Add(nameof(InQuint), Quintic), OutQuint = Out(nameof(OutQuint), Quintic), InOutQuint = InOut(nameof(InOutQuint), Quintic),
        InExpo = Add(nameof(InExpo), Exponential), OutExpo = Out(nameof(OutExpo), Exponential), InOutExpo = InOut(nameof(InOutExpo), Exponential),
        InCirc = Add(nameof(InCirc), Circular), OutCirc = Out(nameof(OutCirc), Circular), InOutCirc = InOut(nameof(InOutCirc), Circular),
        InElastic = Add(nameof(InElastic), Elastic), OutElastic = Out(nameof(OutElastic), Elastic),
        InOutElastic = InOut(nameof(InOutElastic), static t => Elastic(t, 0.45f)),
        InBack = Add(nameof(InBack), Back), OutBack = Out(nameof(OutBack), Back),
        InOutBack = InOut(nameof(InOutBack), static t => Back(t, Overshoot * 1.525f)),
        InBounce = Add(nameof(InBounce), Bounce), OutBounce = Out(nameof(OutBounce), Bounce), InOutBounce = InOut(nameof(InOutBounce), Bounce),
        Flash = Add(nameof(Flash), TriangleWave), InFlash = Add(nameof(InFlash), GrowingTriangleWave),
        OutFlash = Out(nameof(OutFlash), GrowingTriangleWave), InOutFlash = InOut(nameof(InOutFlash), GrowingTriangleWave);

    const float Overshoot = 1.70158f;

    /// <summary>All named easings, in the order of their declaration.</summary>
    public static IEnumerable<Ease> All => ByName.Values;

    /// <summary>
    /// Named easings pass progress on unclamped, so InQuad gives 4 for 2. Callers keep it within 0
    /// to 1.
    /// </summary>
    public abstract float Evaluate(float progress);

    /// <summary>Returns the easing with this exact name, or null for "Unset" and unknown names.</summary>
    public static Ease? Find(string? name) => name == null ? null : ByName.GetValueOrDefault(name);

    /// <summary>
    /// A name that is used twice would replace the earlier entry without an error.
    /// </summary>
    static Ease Add(string name, Func<float, float> equation) => ByName[name] = new Equation(name, equation);

    /// <summary>
    /// Runs the equation backwards and upside down. OutQuad at 0.25 gives 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    static Ease Out(string name, Func<float, float> equation) => Add(name, t => 1 - equation(1 - t));

    /// <summary>
    /// Fits the equation into the first half and its mirror image into the second. InOutQuad gives
    /// 0.125 at 0.25 and 0.875 at 0.75; both halves meet at 0.5.
    /// </summary>
    static Ease InOut(string name, Func<float, float> equation) =>
        Add(name, t => t < 0.5f ? equation(t * 2) / 2 : 1 - equation(2 - t * 2) / 2);

    static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    static float Quadratic(float t) => t * t;

    static float Cubic(float t) => t * t * t;

    static float Quartic(float t) => t * t * t * t;

    static float Quintic(float t) => t * t * t * t * t;

    /// <summary>
    /// The power alone would start at 2^-10, about 0.001, so the start is set to exactly 0.
    /// </summary>
    static float Exponential(float t) => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * (t - 1));

    /// <summary>
    /// Max prevents the root of a negative number, and so NaN, when t is beyond 1.
    /// </summary>
    static float Circular(float t) => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t));

    static float Elastic(float t) => Elastic(t, 0.3f);

    /// <summary>
    /// The quarter period shifts the wave so that it peaks at t = 1, where the equation reaches
    /// exactly 1.
    /// </summary>
    static float Elastic(float t, float period) =>
        t <= 0 ? 0 : t >= 1 ? 1 : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * 2 * MathF.PI / period);

    static float Back(float t) => Back(t, Overshoot);

    /// <summary>
    /// Below 0 until t = overshoot / (overshoot + 1), about 0.63 for the default, then rises to 1.
    /// </summary>
    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float Bounce(float t)
    {
        // The arcs below describe a fall that bounces at its end. Flipping time and result makes
        // it start with the small bounces, as Out and InOut expect.
        t = 1 - t;
        const float strength = 7.5625f, step = 2.75f;
        // The first matching arm wins, so the limits must ascend. Neighbouring arcs meet at 1,
        // since 7.5625 is 2.75 squared.
        return 1 - t switch
        {
            < 1 / step => strength * t * t,
            < 2 / step => strength * (t - 1.5f / step) * (t - 1.5f / step) + 0.75f,
            < 2.5f / step => strength * (t - 2.25f / step) * (t - 2.25f / step) + 0.9375f,
            _ => strength * (t - 2.625f / step) * (t - 2.625f / step) + 0.984375f,
        };
    }

    // Goes from 0 to 1, back to 0, and to 1 again.
    static float TriangleWave(float t) => 1 - MathF.Abs(1 - 3 * t % 2);

    /// <summary>
    /// Peaks at 1/3 with a value of 1/3, returns to 0 at 2/3 and ends at 1.
    /// </summary>
    static float GrowingTriangleWave(float t) => t * TriangleWave(t);

    sealed class Equation(string name, Func<float, float> equation) : Ease
    {
        public override float Evaluate(float progress) => equation(progress);

        /// <summary>
        /// The name is also the key by which Find returns this easing.
        /// </summary>
        public override string ToString() => name;
    }
}
