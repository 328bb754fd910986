namespace Coralby.Game.Framework;

/// <summary>The framework's own modules on the game-entry object: state machines, procedures and scenes that work beside the engine.</summary>
public static class GameMainExtensions
{
    extension(GameMain entry)
    {
        public static BaseComponent Base => Started<BaseComponent>();

        public static FsmComponent Fsm => Started<FsmComponent>();

        public static ProcedureComponent Procedure => Started<ProcedureComponent>();

        public static SceneComponent Scene => Started<SceneComponent>();

        /// <summary>
        /// Starts the modules with the components that the node already has. The last one enters the launch scene, which may use all the others.
        /// </summary>
        public void Init()
        {
            entry.Start<BaseComponent>();
            _ = GameMain.Event;
            entry.Start<FsmComponent>();
            entry.Start<ProcedureComponent>();
            entry.Start<SceneComponent>();
        }

        void Start<T>() where T : TesselComponent, new() => entry.Node.GetOrAttach<T>().Init();
    }

    static T Started<T>() where T : TesselComponent =>
        GameEntry.GetComponent<T>() ?? throw new TesselException($"{typeof(T).Name} is there only after GameMain.Init.");
}
