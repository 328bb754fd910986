using System.Text.Json.Nodes;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Player;

/// <summary>
/// SavedGame.json contains a player's saved data in plain text. It must never change: if the game doesn't know a name in it, players would
/// lose that value with the next version.
/// </summary>
public class SavedGameTests
{
    [Fact]
    public void A_game_saved_by_an_older_version_is_read_completely()
    {
        using var play = HeadlessGame.Begin(startTime: "2027-01-08 22:00:00");
        // These two controllers register when they are first used.
        HeadlessGame.Logic.GetMainLevelPlayCtrl();
        HeadlessGame.Logic.GetDailyChallengePlayCtrl();
        var lost = new List<string>();
        foreach (var (key, record) in Records())
        {
            var module = SaveLoadMgr.Instance.Modules[key];
            Assert.True(module.RecoverSaveData(record!.ToJsonString()), key);
            Compare(key, record, JsonNode.Parse(module.SaveContent));
        }
        if (lost.Count > 0) Assert.Fail(string.Join('\n', lost));

        // Compares only the old values. The new data may contain more.
        void Compare(string path, JsonNode? oldNode, JsonNode? newNode)
        {
            if (oldNode is JsonObject members && newNode is JsonObject known)
                foreach (var (name, value) in members) Compare($"{path}.{name}", value, known[name]);
            else if (oldNode is JsonArray { Count: > 0 } items && newNode is JsonArray kept && kept.Count == items.Count)
                for (var i = 0; i < items.Count; i++) Compare($"{path}[{i}]", items[i], kept[i]);
            else if (!JsonNode.DeepEquals(oldNode, newNode))
                lost.Add($"{path}: {oldNode?.ToJsonString()} became {newNode?.ToJsonString() ?? "nothing"}");
        }
    }

    /// <summary>Completed one-time events are saved by name. If one were renamed, a player would get the starting coins again.</summary>
    [Fact]
    public void Everything_marked_as_done_by_an_older_version_stays_done()
    {
        var known = Enum.GetNames<OneOffEventType>().Concat(Enum.GetNames<NewbieStep>().Select(static step => $"newbie_{step}"));
        Assert.Empty(Records()["OneOffSave"]!["eventDictionary"]!.AsObject().Select(static mark => mark.Key).Except(known));
    }

    [Fact]
    public void Saved_files_of_a_newer_version_are_copied_before_an_older_version_replaces_them()
    {
        using var play = HeadlessGame.Begin();
        play.World.Preferences.Set("SavedByVersion", "99.0");
        play.Restart();
        play.Load();
        var saved = SaveLoadMgr.Instance.Modules.Keys.Where(key => File.Exists(Path.Combine(play.DataFolder, key)));
        var lost = saved.Where(key => !File.Exists(Path.Combine(play.DataFolder, $"{key}.newer"))).ToList();
        Assert.True(lost.Count == 0, $"There is no copy of {string.Join(", ", lost)}. Is the key missing in SaveModleName.all?");
    }

    static JsonObject Records() => JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Player", "SavedGame.json")))!.AsObject();
}
