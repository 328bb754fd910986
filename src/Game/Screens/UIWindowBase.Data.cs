namespace Coralby.Game.Screens;

/// <summary>A window that says what it is opened with. Opened with anything else, it logs that and stays closed.</summary>
public abstract class UIWindowBase<TData> : UIWindowBase
{
    protected TData Data { get; private set; } = default!;

    public sealed override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        Data = data is TData record
            ? record : throw new ArgumentException($"{GetType().Name} opens with a {typeof(TData).Name}, not with {data ?? "nothing"}.");
        InitExternalData(Data);
    }

    /// <summary>Shows the data, before anything of the window is seen. One that is painted ahead may never open: it changes nothing else here.</summary>
    protected abstract void InitExternalData(TData data);
}
