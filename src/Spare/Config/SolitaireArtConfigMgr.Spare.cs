namespace Coralby.Game.Config;

public static class SolitaireArtConfigMgrExtensions
{
    extension(SolitaireArtConfigMgr)
    {
        /// <summary>Loads the tunables from a list of rows in JSON.</summary>
        public static void LoadConfigByContent(string? strContent, bool forceReload)
        {
            if (string.IsNullOrEmpty(strContent)) return;
            foreach (var row in SettingsParser.Parse(strContent)) SolitaireArtConfigMgr.featureDict.Add(row.Key, row.Value, forceReload);
        }
    }
}
