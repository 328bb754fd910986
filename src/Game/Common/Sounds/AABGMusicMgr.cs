using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

public enum AABGMusicState { None, Play, Change }

public sealed class AABGMusicMgr : MusicPlayer<AABGMusicMgr>;

/// <summary>Plays one track at a time. Each track fades in after the previous one has faded out.</summary>
public abstract partial class MusicPlayer<T> : HostSingleton<T>, IUpdate where T : MusicPlayer<T>, new()
{
    const float HIDE_TIME = 1, VolumeFadeTime = 0.4f, LoweredVolume = 0.5f;

    AASoundItem? bgMusicItem;
    Tween? volumeTween;
    AABGMusicState curBGMusicState;
    string curBGMusicName = "";
    float allATimer, soundCoefficient, tempSoundCoefficient = 1;

    /// <summary>Whether tracks are prevented from starting. <see cref="Stop"/> ends one that is already playing.</summary>
    public bool IsMute { get; set; }

    public float Volume => soundCoefficient * tempSoundCoefficient;

    /// <summary>Provides the sound item that plays the music.</summary>
    protected virtual AASoundMgr SoundPlayer => AASoundMgr.Instance;

    protected override void Created() => SoundPlayer.GetSoundItem(item => bgMusicItem = item);

    public void Init() => Stop();

    /// <summary>Plays a track, once the current one has faded out. If several are requested meanwhile, only the last one plays.</summary>
    public void Play(string bgName)
    {
        if (IsMute || bgName == curBGMusicName) return;
        curBGMusicName = bgName;
        ChangeState(curBGMusicState == AABGMusicState.None ? AABGMusicState.Play : AABGMusicState.Change);
    }

    /// <summary>Play starts the current track from its beginning; Change fades it out before the next one.</summary>
    public void ChangeState(AABGMusicState bgmusicState)
    {
        if (curBGMusicState == bgmusicState) return;
        curBGMusicState = bgmusicState;
        if (bgmusicState == AABGMusicState.Change) return;
        if (bgmusicState == AABGMusicState.Play) allATimer = 0;
        InitMusic();
    }

    public void Stop()
    {
        bgMusicItem?.Stop();
        soundCoefficient = 0;
        curBGMusicState = AABGMusicState.None;
        curBGMusicName = "";
    }

    /// <summary>Lowers the music to half of its volume for a moment.</summary>
    public void SetTempSoundCoefficient()
    {
        volumeTween?.Stop();
        volumeTween = Node.Sequence().Add(FadeVolumeTo(LoweredVolume, tempSoundCoefficient)).Add(FadeVolumeTo(1, LoweredVolume));
    }

    public void Update()
    {
        if (curBGMusicState == AABGMusicState.Change) UpdateChangeState(World.FrameTime);
        else if (curBGMusicState == AABGMusicState.Play && curBGMusicName.Length > 0) UpdateSoundCoefficient(World.FrameTime);
        else return;
        SetVolume();
    }

    /// <summary>Continues the fade-out. At its end, the next track starts.</summary>
    public void UpdateChangeState(float deltaTime)
    {
        allATimer -= deltaTime;
        soundCoefficient = Math.Clamp(allATimer, 0, 1);
        if (allATimer <= 0) InitMusic();
    }

    /// <summary>Continues the fade-in.</summary>
    public void UpdateSoundCoefficient(float deltaTime)
    {
        if (allATimer > HIDE_TIME) return;
        allATimer += deltaTime;
        soundCoefficient = Math.Clamp(allATimer, 0, 1);
    }

    /// <summary>Starts the current track at volume 0.</summary>
    public void InitMusic()
    {
        soundCoefficient = 0;
        tempSoundCoefficient = 1;
        curBGMusicState = AABGMusicState.Play;
        if (curBGMusicName.Length == 0 || IsMute) return;
        bgMusicItem?.LoadSound(SoundPlayer.GetAssetName(curBGMusicName), () =>
        {
            bgMusicItem.SetVolume(0);
            bgMusicItem.LoopState(true);
            bgMusicItem.Play();
        });
    }

    Tween FadeVolumeTo(float to, float from) => Node.TweenValue(from, to, VolumeFadeTime, value =>
    {
        tempSoundCoefficient = value;
        SetVolume();
    }).Ease(Ease.Linear);

    void SetVolume() => bgMusicItem?.SetVolume(Volume);
}
