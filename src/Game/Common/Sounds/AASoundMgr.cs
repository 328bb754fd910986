using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The player of sound effects, by the names of their clips.</summary>
public static class AASoundMgr
{
    const float AUTO_RELEASE_TIME = 5, FadeTime = 0.5f;
    const int MostIdle = 24;

    sealed class State
    {
        public Node? soundRoot;

        /// <summary>In the order in which they last began.</summary>
        public readonly List<AASoundItem> soundItems = [];

        /// <summary>One for each long sound: it plays once at a time and can be ended.</summary>
        public readonly Dictionary<string, AASoundItem> soundItemForLongAudioDict = [];

        /// <summary>When each sound last began.</summary>
        public readonly Dictionary<string, long> audioPlayHistory = [];
    }

    static State Here => World.Current.Service<State>();

    /// <summary>Keeps new sounds from starting; what sounds already goes on.</summary>
    public static bool IsMute { get => World.Current.Sounds.IsMuted; set => World.Current.Sounds.IsMuted = value; }

    /// <summary>From now on gives back what nobody needs, every few seconds.</summary>
    public static void Init()
    {
        CheckRoot();
        TimeUtil.WaitForSeconds(AUTO_RELEASE_TIME, AutoReleaseSoundItem, 0);
    }

    public static Node CheckRoot()
    {
        if (Here.soundRoot.Exists()) return Here.soundRoot;
        World.Current.Assets.Add(nameof(AASoundItem), AASoundItem.Build);
        Here.soundRoot = World.Current.Root.Add("_SoundRoot");
        Here.soundRoot.Persistent = true;
        return Here.soundRoot;
    }

    public static void PlayAudio(string soundName)
    {
        if (soundName.Length == 0 || IsMute) return;
        if (Here.soundItems.Find(static item => !item.IsPlaying) is not { } idle)
        {
            GetSoundItem(Start);
            return;
        }
        Here.soundItems.Remove(idle);
        Start(idle);

        void Start(AASoundItem item) => item.LoadSound(soundName, () =>
        {
            item.Play();
            Here.soundItems.Add(item);
            AddAudioPlayHistory(soundName);
        });
    }

    /// <param name="intermission">Nothing sounds when the same name began less than so many seconds ago.</param>
    public static void PlayAudio(string soundName, float intermission)
    {
        // The device's clock may have been set back.
        var since = TimeUtil.GetTimeStamp() - GetAudioPlayLastTime(soundName);
        if (since < 0 || since >= intermission * 1000) PlayAudio(soundName);
    }

    public static void AddAudioPlayHistory(string soundName) => Here.audioPlayHistory[soundName] = TimeUtil.GetTimeStamp();

    /// <summary>In milliseconds since 1970; 0 when it never began.</summary>
    public static long GetAudioPlayLastTime(string soundName) => Here.audioPlayHistory.GetValueOrDefault(soundName);

    /// <summary>Begins the sound anew, also when it sounds already.</summary>
    public static void PlayLongAudio(string soundName, bool loop)
    {
        if (soundName.Length == 0 || IsMute) return;
        if (Here.soundItemForLongAudioDict.TryGetValue(soundName, out var known)) Start(known);
        else GetSoundItem(item =>
        {
            Here.soundItemForLongAudioDict[soundName] = item;
            Start(item);
        });

        void Start(AASoundItem item) => item.LoadSound(soundName, () =>
        {
            item.LoopState(loop);
            item.Play();
        });
    }

    public static void StopLongAudio(string soundName, bool withFade)
    {
        if (!Here.soundItemForLongAudioDict.TryGetValue(soundName, out var item)) return;
        if (withFade) item.FadeOut(FadeTime);
        else item.Stop();
    }

    public static void GetSoundItem(Action<AASoundItem> loadedCallback)
    {
        var root = CheckRoot();
        AAStageObjectPool.GetStageObjectByKey(nameof(AASoundItem), node =>
        {
            if (node?.Get<AASoundItem>() is not { } item) return;
            node.MoveTo(root);
            loadedCallback(item);
        });
    }

    public static void RecycleItem(AASoundItem soundItem)
    {
        Here.soundItems.Remove(soundItem);
        AAStageObjectPool.RecycleStageObject(soundItem.Node);
    }

    /// <summary>After many sounds at once the idle items go back to the pool.</summary>
    public static void AutoReleaseSoundItem()
    {
        if (Here.soundItems.Count <= MostIdle) return;
        foreach (var item in Here.soundItems.FindAll(static item => !item.IsPlaying)) item.MyDestroy();
    }

    /// <summary>Holds all that sounds now, music too.</summary>
    public static void PauseAllAudio() => World.Current.Sounds.PauseAll();

    public static void UnPauseAllAudio() => World.Current.Sounds.GoOnAll();

    /// <summary>Music plays on.</summary>
    public static void StopAllAudio()
    {
        foreach (var item in Here.soundItems.Concat(Here.soundItemForLongAudioDict.Values).ToArray()) item.MyDestroy();
        Here.soundItemForLongAudioDict.Clear();
    }
}
