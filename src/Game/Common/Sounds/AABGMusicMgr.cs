using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

public enum AABGMusicState { None, Play, Change }

/// <summary>Plays one track at a time. A track fades in; another one waits until it has faded out.</summary>
public sealed class AABGMusicMgr : HostSingleton<AABGMusicMgr>, IFrame
{
    const float HIDE_TIME = 1, DuckTime = 0.4f, Ducked = 0.5f;

    Voice? bgMusicItem;
    Tween? ducking;
    AABGMusicState curBGMusicState;
    string curBGMusicName = "";
    float allATimer, soundCoefficient, tempSoundCoefficient = 1;

    /// <summary>Keeps tracks from starting. What plays already is silenced by <see cref="Stop"/>.</summary>
    public bool IsMute { get; set; }

    public float Volume => soundCoefficient * tempSoundCoefficient;

    public void Init() => Stop();

    /// <summary>Of several names asked for while a track fades out, the last one plays.</summary>
    public void Play(string bgName)
    {
        if (IsMute || bgName == curBGMusicName) return;
        curBGMusicName = bgName;
        if (curBGMusicState != AABGMusicState.None)
        {
            curBGMusicState = AABGMusicState.Change;
            return;
        }
        allATimer = 0;
        InitMusic();
    }

    public void Stop()
    {
        bgMusicItem?.Stop();
        soundCoefficient = 0;
        curBGMusicState = AABGMusicState.None;
        curBGMusicName = "";
    }

    /// <summary>The music bows for a moment: to half of its volume and back.</summary>
    public void SetTempSoundCoefficient()
    {
        ducking?.Stop();
        ducking = Node.Sequence().Add(DuckTo(Ducked, tempSoundCoefficient)).Add(DuckTo(1, Ducked));
    }

    public void Frame()
    {
        if (curBGMusicState == AABGMusicState.Change)
        {
            allATimer -= World.FrameTime;
            if (allATimer <= 0) InitMusic();
        }
        else if (curBGMusicState == AABGMusicState.Play && allATimer <= HIDE_TIME) allATimer += World.FrameTime;
        else return;
        soundCoefficient = Math.Clamp(allATimer, 0, 1);
        ApplyVolume();
    }

    void InitMusic()
    {
        bgMusicItem?.Stop();
        (soundCoefficient, tempSoundCoefficient, curBGMusicState) = (0, 1, AABGMusicState.Play);
        if (curBGMusicName.Length == 0 || IsMute) return;
        bgMusicItem = World.Sounds.Get(curBGMusicName);
        (bgMusicItem.Loop, bgMusicItem.Volume) = (true, 0);
        bgMusicItem.Play();
    }

    Tween DuckTo(float to, float from) => Node.Count(from, to, DuckTime, value =>
    {
        tempSoundCoefficient = value;
        ApplyVolume();
    }).Ease(Ease.Linear);

    void ApplyVolume() => bgMusicItem?.Volume = Volume;
}
