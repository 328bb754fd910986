using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Plays sounds from a folder. Idle items are destroyed instead of going back to a pool.</summary>
public sealed class SoundMgr : AASoundMgr
{
    public static new SoundMgr Instance => World.Current.GetService<SoundMgr>();

    public override string GetAssetName(string soundName) => assetRootPath + soundName;

    public void PlayLongAudio(string soundName) => PlayLongAudio(soundName, loop: false);

    public SoundItem? GetSoundItem()
    {
        if (!World.Current.Assets.HasTemplate(templatePath)) World.Current.Assets.Add(templatePath, SoundItem.Build);
        return StageObjectHelper.CreatStageObjectFromPool(templatePath, CheckRoot())?.Get<SoundItem>();
    }

    public override void GetSoundItem(Action<AASoundItem> loadedCallback)
    {
        if (GetSoundItem() is { } item) loadedCallback(item);
    }

    protected override void ReleaseItem(Node item) => item.Destroy();
}

/// <summary>Plays one sound at a time, which is given by its path.</summary>
public sealed class SoundItem : AASoundItem
{
    public static new SoundItem Build(Node parent) => parent.Add("SoundItem").Attach<SoundItem>();

    public override void MyDestroy() => SoundMgr.Instance.RecycleItem(this);

    protected override PlayableSound? Find(string soundPath) => AssetsPool.Instance.GetAudioClipFromSoundPool(soundPath);
}
