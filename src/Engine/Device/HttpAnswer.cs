namespace Coralby.Engine;

/// <summary>The answer of a web server; status 0 when there was none.</summary>
public sealed record HttpAnswer(int Status, byte[] Body, string Error)
{
    public bool IsGood => Status == 200;
}
