using System.Text.Json.Nodes;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Player;

/// <summary>
/// SavedGame.json holds the records of a player as they lie on disks, in the clear. It never changes: a name in it that the game
/// doesn't know any more is something that players lose with the next version.
/// </summary>
public class SavedGameTests
{
    [Fact]
    public void A_game_saved_by_an_older_version_is_read_to_its_last_value()
    {
        using var play = Games.Begin(at: "2027-01-08 22:00:00");
        // These two register when they are first played.
        Games.Root.GetMainLevelPlayCtrl();
        Games.Root.GetDailyChallengePlayCtrl();
        var lost = new List<string>();
        foreach (var (key, record) in JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Player", "SavedGame.json")))!.AsObject())
        {
            var module = SaveLoadMgr.Instance.Modules[key];
            Assert.True(module.RecoverSaveData(record!.ToJsonString()), key);
            Compare(key, record, JsonNode.Parse(module.SaveContent));
        }
        if (lost.Count > 0) Assert.Fail(string.Join('\n', lost));

        // What a newer record has beside the old values is its own affair.
        void Compare(string path, JsonNode? old, JsonNode? now)
        {
            if (old is JsonObject members && now is JsonObject known)
                foreach (var (name, value) in members) Compare($"{path}.{name}", value, known[name]);
            else if (old is JsonArray { Count: > 0 } items && now is JsonArray kept && kept.Count == items.Count)
                for (var i = 0; i < items.Count; i++) Compare($"{path}[{i}]", items[i], kept[i]);
            else if (!JsonNode.DeepEquals(old, now)) lost.Add($"{path}: {old?.ToJsonString()} became {now?.ToJsonString() ?? "nothing"}");
        }
    }
}
