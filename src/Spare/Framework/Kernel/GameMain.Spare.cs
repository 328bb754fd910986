namespace Coralby.Game.Framework;

/// <summary>Extends the game-entry object with the framework's own modules: state machines, procedures and scenes.</summary>
public static class GameMainExtensions
{
    extension(GameMain gameMain)
    {
        public static BaseComponent Base => GetRequiredComponent<BaseComponent>();

        public static FsmComponent Fsm => GetRequiredComponent<FsmComponent>();

        public static ProcedureComponent Procedure => GetRequiredComponent<ProcedureComponent>();

        public static SceneComponent Scene => GetRequiredComponent<SceneComponent>();

        /// <summary>
        /// Starts the modules, reusing components that the node already has. The last one enters the launch scene, which may use all the others.
        /// </summary>
        public void Init()
        {
            gameMain.Start<BaseComponent>();
            _ = GameMain.Event;
            gameMain.Start<FsmComponent>();
            gameMain.Start<ProcedureComponent>();
            gameMain.Start<SceneComponent>();
        }

        void Start<T>() where T : TesselComponent, new() => gameMain.Node.GetOrAttach<T>().Init();
    }

    static T GetRequiredComponent<T>() where T : TesselComponent =>
        GameEntry.GetComponent<T>() ?? throw new TesselException($"{typeof(T).Name} is there only after GameMain.Init.");
}
