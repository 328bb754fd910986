using Coralby.Engine;

namespace Coralby.Game.Table;

partial class BaseGameUI
{
    protected static T Build<T>(Node parent) where T : BaseGameUI, new()
    {
        var root = parent.Add(typeof(T).Name).Fill();
        var window = root.Attach<T>();
        window.playground = PlaygroundLayer.Build(root);
        return window;
    }
}
