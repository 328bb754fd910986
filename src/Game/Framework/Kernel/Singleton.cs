using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A manager that exists once in each world and is created at first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance => World.Current.GetService<T>();
}
