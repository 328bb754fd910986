namespace Coralby.Game.Screens;

/// <summary>A window that opens with data of one type. If it is opened with anything else, it logs an error and stays closed.</summary>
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

    /// <summary>
    /// Shows the data, before the window is visible. Must not change anything outside of the window, because it is also called for instances that
    /// never open.
    /// </summary>
    protected abstract void InitExternalData(TData data);
}
