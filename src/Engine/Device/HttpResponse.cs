namespace Coralby.Engine;

/// <summary>The answer of a web server; status 0 when there was none.</summary>
public sealed record HttpResponse(int Status, byte[] Body, string Error)
{
    public bool IsSuccess => Status == 200;
}
