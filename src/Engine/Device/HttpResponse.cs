namespace Coralby.Engine;

/// <summary>Response of a web server. The status is 0 if there was none.</summary>
public sealed record HttpResponse(int Status, byte[] Body, string Error)
{
    public bool IsSuccess => Status == 200;
}
