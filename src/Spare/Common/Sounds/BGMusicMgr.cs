namespace Coralby.Game.Common;

/// <summary>Plays music tracks from a folder.</summary>
public sealed class BGMusicMgr : MusicPlayer<BGMusicMgr>
{
    protected override AASoundMgr SoundPlayer => SoundMgr.Instance;
}
