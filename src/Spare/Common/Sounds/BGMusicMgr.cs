namespace Coralby.Game.Common;

/// <summary>Music whose tracks lie in a folder.</summary>
public sealed class BGMusicMgr : MusicPlayer<BGMusicMgr>
{
    protected override AASoundMgr SoundPlayer => SoundMgr.Instance;
}
