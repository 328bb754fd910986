namespace Coralby.Game.Sounds;

/// <summary>A two-pole filter whose frequency may change while it runs. A damping of 1.4 gives a flat response; lower values resonate.</summary>
struct FrequencyFilter
{
    float g, k, a, first, second;

    public void Tune(double hz, double damping)
    {
        g = (float)Math.Tan(Math.PI * hz / SoundBuilder.Rate);
        k = (float)damping;
        a = 1 / (1 + g * (g + k));
    }

    public float BandPass(float x) => ProcessSample(x).Band * k;
    public float LowPass(float x) => ProcessSample(x).Low;
    public float HighPass(float x) { var (low, band) = ProcessSample(x); return x - k * band - low; }

    (float Low, float Band) ProcessSample(float x)
    {
        var band = a * (first + g * (x - second));
        var low = second + g * band;
        (first, second) = (2 * band - first, 2 * low - second);
        return (low, band);
    }
}
