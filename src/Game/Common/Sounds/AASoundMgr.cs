using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Plays sound effects by the names of their clips.</summary>
public partial class AASoundMgr : Singleton<AASoundMgr>
{
    const float AUTO_RELEASE_TIME = 5, FadeTime = 0.5f;
    const int MaxIdleSounds = 24;

    protected string templatePath = SoundConfigManager.SOUND_TEMPLATE_PATH;
    protected string assetRootPath = SoundConfigManager.SOUND_ASSETS_ROOT_PATH;
    Node? soundRoot;

    /// <summary>The items for short sounds, ordered by when they last started.</summary>
    readonly List<AASoundItem> soundItems = [];

    /// <summary>One item for each long sound, which plays only once at a time and can be stopped.</summary>
    readonly Dictionary<string, AASoundItem> soundItemForLongAudioDict = [];

    /// <summary>When each sound last started, in milliseconds since 1970.</summary>
    readonly Dictionary<string, long> audioPlayHistory = [];

    /// <summary>Names of sounds that never play.</summary>
    public List<string> MuteAudio { get; } = [];

    /// <summary>Whether new sounds are prevented from starting. Those that are playing go on.</summary>
    public bool IsMute { get => World.Current.Sounds.IsMuted; set => World.Current.Sounds.IsMuted = value; }

    /// <summary>Starts returning idle items to the pool every few seconds.</summary>
    public void Init()
    {
        CheckRoot();
        TimeUtil.WaitForSeconds(AUTO_RELEASE_TIME, AutoReleaseSoundItem, 0);
    }

    public Node CheckRoot()
    {
        if (soundRoot.Exists()) return soundRoot;
        World.Current.Assets.Add(nameof(AASoundItem), AASoundItem.Build);
        soundRoot = World.Current.Root.Add("_SoundRoot");
        soundRoot.SurvivesSceneChange = true;
        return soundRoot;
    }

    public void PlayAudio(string soundName)
    {
        if (!CanPlaySound(soundName)) return;
        if (soundItems.Find(static item => !item.IsPlaying) is not { } idle)
        {
            GetSoundItem(Start);
            return;
        }
        soundItems.Remove(idle);
        Start(idle);

        void Start(AASoundItem item) => item.LoadSound(GetAssetName(soundName), () =>
        {
            item.Play();
            soundItems.Add(item);
            AddAudioPlayHistory(soundName);
        });
    }

    public void AddAudioPlayHistory(string soundName) => audioPlayHistory[soundName] = TimeUtil.GetTimeStamp();

    /// <summary>Plays a sound from its beginning, even if it is already playing.</summary>
    public void PlayLongAudio(string soundName, bool loop)
    {
        if (!CanPlaySound(soundName)) return;
        if (soundItemForLongAudioDict.TryGetValue(soundName, out var known)) Start(known);
        else GetSoundItem(item =>
        {
            soundItemForLongAudioDict[soundName] = item;
            Start(item);
        });

        void Start(AASoundItem item) => item.LoadSound(GetAssetName(soundName), () =>
        {
            item.LoopState(loop);
            item.PlayWithAutoRelease(false);
        });
    }

    public void StopLongAudio(string soundName, bool withFade)
    {
        if (!soundItemForLongAudioDict.TryGetValue(soundName, out var item)) return;
        if (withFade) StartFade(item, FadeTime, 0);
        else item.Stop();
    }

    /// <summary>Fades a sound to another volume and then ends it. A looping sound only ends if that volume is 0.</summary>
    public void StartFade(AASoundItem soundItem, float duration, float targetVolume) =>
        soundItem.FadeTo(targetVolume, duration, targetVolume > 0 ? soundItem.ReleaseAudioClip : soundItem.Reset);

    public virtual void GetSoundItem(Action<AASoundItem> loadedCallback)
    {
        var root = CheckRoot();
        World.Current.Pool.Take<AASoundItem>(nameof(AASoundItem), item =>
        {
            if (item == null) return;
            item.Node.SetParent(root);
            loadedCallback(item);
        });
    }

    public void RecycleItem(AASoundItem soundItem)
    {
        soundItems.Remove(soundItem);
        ReleaseItem(soundItem.Node);
    }

    /// <summary>If there are many items, returns the idle ones to the pool.</summary>
    public void AutoReleaseSoundItem()
    {
        if (soundItems.Count <= MaxIdleSounds) return;
        foreach (var item in soundItems.FindAll(static item => !item.IsPlaying)) item.MyDestroy();
    }

    /// <summary>Returns the name by which a sound is loaded.</summary>
    public virtual string GetAssetName(string soundName) => soundName;

    protected virtual void ReleaseItem(Node item) => World.Current.Pool.Return(item);

    bool CanPlaySound(string soundName) => soundName.Length > 0 && !IsMute && !MuteAudio.Contains(soundName);
}
