namespace Coralby.Game.Config;

public static class SolitaireArtConfigMgrExtensions
{
    extension(SolitaireArtConfigMgr)
    {
        /// <summary>Loads the card table's settings from a JSON list of rows.</summary>
        public static void LoadConfigByContent(string? strContent, bool forceReload)
        {
            if (string.IsNullOrEmpty(strContent)) return;
            foreach (var row in SettingsParser.Parse(strContent)) SolitaireArtConfigMgr.featureDict.Add(row.Key, row.Value, forceReload);
        }
    }
}
