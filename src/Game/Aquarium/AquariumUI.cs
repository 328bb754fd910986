using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>One of the player's tanks, as it is seen behind the home screen.</summary>
public sealed partial class AquariumUI : Component
{
    TankScene scene = null!;

    /// <summary>The tank's id.</summary>
    public int ID { get; private set; }

    /// <summary>Fades the scene as one picture.</summary>
    public Group FadeGroup { get; private set; } = null!;

    public static AquariumUI Build(Node parent, int id)
    {
        var root = parent.Add($"Aquarium {id}").Fill();
        var scene = TankScene.Build(root, id);
        // What the player has not won yet is not there.
        foreach (var decoration in scene.Decorations.Values) decoration.Active = false;
        root.Attach<Film>();
        return root.Attach(new AquariumUI { scene = scene, FadeGroup = root.Attach<Group>() });
    }

    /// <summary>Behind the cards it is out of focus and dimmed.</summary>
    public bool IsCalm { get => scene.Calm.IsCalm; set => scene.Calm.IsCalm = value; }

    public void InitExternalData(AquariumsConfig tank) => ID = tank.ID;

    /// <summary>Stands still and is not drawn.</summary>
    public void SetPause(bool isPaused) => scene.Root.Active = !isPaused;
}
