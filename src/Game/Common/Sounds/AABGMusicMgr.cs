using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

public enum AABGMusicState { None, Play, Change }

/// <summary>The game's music.</summary>
public sealed class AABGMusicMgr : MusicPlayer<AABGMusicMgr>;

/// <summary>Plays one track at a time. A track fades in; another one waits until it has faded out.</summary>
public abstract partial class MusicPlayer<T> : HostSingleton<T>, IFrame where T : MusicPlayer<T>, new()
{
    const float HIDE_TIME = 1, DuckTime = 0.4f, Ducked = 0.5f;

    AASoundItem? bgMusicItem;
    Tween? ducking;
    AABGMusicState curBGMusicState;
    string curBGMusicName = "";
    float allATimer, soundCoefficient, tempSoundCoefficient = 1;

    /// <summary>Keeps tracks from starting. What plays already is silenced by <see cref="Stop"/>.</summary>
    public bool IsMute { get; set; }

    public float Volume => soundCoefficient * tempSoundCoefficient;

    /// <summary>Where the item comes from on which the music plays.</summary>
    protected virtual AASoundMgr SoundPlayer => AASoundMgr.Instance;

    protected override void Created() => SoundPlayer.GetSoundItem(item => bgMusicItem = item);

    public void Init() => Stop();

    /// <summary>Of several names asked for while a track fades out, the last one plays.</summary>
    public void Play(string bgName)
    {
        if (IsMute || bgName == curBGMusicName) return;
        curBGMusicName = bgName;
        ChangeState(curBGMusicState == AABGMusicState.None ? AABGMusicState.Play : AABGMusicState.Change);
    }

    /// <summary>Has the present track begin anew, or fade out before the next one.</summary>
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

    /// <summary>Ends as it has begun.</summary>
    public void FadeOut()
    {
        if (curBGMusicState == AABGMusicState.None) return;
        curBGMusicName = "";
        ChangeState(AABGMusicState.Change);
    }

    /// <summary>The music bows for a moment: to half of its volume and back.</summary>
    public void SetTempSoundCoefficient()
    {
        ducking?.Stop();
        ducking = Node.Sequence().Add(DuckTo(Ducked, tempSoundCoefficient)).Add(DuckTo(1, Ducked));
    }

    public void Frame()
    {
        if (curBGMusicState == AABGMusicState.Change) UpdateChangeState(World.FrameTime);
        else if (curBGMusicState == AABGMusicState.Play && curBGMusicName.Length > 0) UpdateSoundCoefficient(World.FrameTime);
        else return;
        SetVolume();
    }

    /// <summary>A step of the way out, at whose end the next track begins.</summary>
    public void UpdateChangeState(float deltaTime)
    {
        allATimer -= deltaTime;
        soundCoefficient = Math.Clamp(allATimer, 0, 1);
        if (allATimer <= 0) InitMusic();
    }

    /// <summary>A step of the way in.</summary>
    public void UpdateSoundCoefficient(float deltaTime)
    {
        if (allATimer > HIDE_TIME) return;
        allATimer += deltaTime;
        soundCoefficient = Math.Clamp(allATimer, 0, 1);
    }

    /// <summary>Begins the present track, unheard at first.</summary>
    public void InitMusic()
    {
        (soundCoefficient, tempSoundCoefficient, curBGMusicState) = (0, 1, AABGMusicState.Play);
        if (curBGMusicName.Length == 0) Stop();
        if (curBGMusicName.Length == 0 || IsMute) return;
        bgMusicItem?.LoadSound(SoundPlayer.PathOf(curBGMusicName), () =>
        {
            bgMusicItem.SetVolume(0);
            bgMusicItem.LoopState(true);
            bgMusicItem.Play();
        });
    }

    Tween DuckTo(float to, float from) => Node.Vary(from, to, DuckTime, value =>
    {
        tempSoundCoefficient = value;
        SetVolume();
    }).Ease(Ease.Linear);

    void SetVolume() => bgMusicItem?.SetVolume(Volume);
}
