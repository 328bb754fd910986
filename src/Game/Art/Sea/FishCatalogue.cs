/*
 * Holds the fixed table of fish looks in memory and answers lookups in it by id or by name. The
 * array is built first when the class is initialised, then an index by id is made from it, and
 * both stay as they are from then on. Find goes through the index and answers null for an unknown
 * id, whereas GetByName walks the array and throws for an unknown name. The order of the rows
 * carries meaning, because no cell says how a fish is obtained: the coin-priced ones are
 * recognised by standing within the first CoinPricedFishCount places.
 */
namespace Coralby.Game.Art.Sea;

/// <summary>The looks of all fish. A new fish needs a row here, a row in <c>FishConfigDataList.csv</c>, and its texts.</summary>
public static class FishCatalogue
{
    /// <summary>Number of fish that are bought with coins. They come first.</summary>
    public const int CoinPricedFishCount = 23;

    /// <summary>
    /// Rows keep three blocks in order: ids from 40001 for coins, 40101 for diamonds, 40201 for
    /// rewards. CoinPricedFishCount is a constant, not counted from here, so a new coin fish goes
    /// after 40023 inside the first block and the constant rises with it; a row put in elsewhere
    /// leaves it alone. The text cells are stored unparsed, so a misspelt word in them still
    /// compiles. The first number also sets the pace of the tail, except for whale, ray, horse and
    /// eel: Sprat with .86 is below .9 and beats in .6 seconds, Duchess with exactly .9 takes .9.
    /// </summary>
    public static readonly FishDesign[] All =
    [
        // bought with coins
        new(40001, "Pip",        "round",   1,     1,     "round",     "soft soft 1",      "bands:3",              "FF6A1A FF8F2B FFC15A FFFFFF 5B2A5E FF7A1F 3B7DD8", "happy smile 1.1"),
        new(40002, "Butter",     "high",    .95f,  .92f,  "fan:.85",   "low low 1.3",      "eyeband stripes:4!",   "FFD02E FFE45C FFF7C2 3A2C5C FFB01F FFC21F 3A2C5C", "happy o 1"),
        new(40003, "Sprat",      "torpedo", .86f,  1.05f, "fork:.9",   "tiny tiny 1.2",    "freckles:12",          "3FA8D8 A8E4F8 FFFFFF 1E6E9A FFFFFF 7FD0F0 1E5E8A", "happy open 1.45"),
        new(40004, "Lemon",      "round",   .92f,  .88f,  "fork:.9",   "low low 1.3",      "line",                 "FFE02E FFEE6A FFFCD8 FFFFFF FFB52E FFD42E 2E9E5A", "happy open 1.3", "leaf"),
        new(40005, "Toffee",     "round",   .96f,  1,     "fan:.9",    "soft soft 1",      "slash:2",              "B8682E E0944A FFE4B0 FFF0D0 7A3A1E D0823A 2E7E5A", "sleepy smile 1.15"),
        new(40006, "Dotty",      "round",   .95f,  1.02f, "fan:.9",    "soft soft 1.1",    "spots:5",              "FFFFFF FFFFFF F2ECFF E8364A FFB0B8 FF6A72 3A8FD8", "lash open 1.2"),
        new(40007, "Biscuit",    "puffer",  .92f,  .86f,  "round:.8",  "tiny tiny 1",      "saddle belly!",        "E8A85A F8C880 FFF0D0 B8683A FFF8E8 F0B46A 6A3A1E", "sleepy smile 1.25"),
        new(40008, "Sky",        "high",    .95f,  .8f,   "fork",      "low low 1.2",      "freckles:16",          "5FB8FF 8FD4FF F4FCFF FFFFFF FFFFFF 74C4FF 1E5EB0", "shy smile 1.2"),
        new(40009, "Zigzag",     "high",    .95f,  .95f,  "fan:.85",   "wing wing 1",      "zigzag",               "8FC82E B8E84A F4FFC0 1E6E7A FFC52E FF9A2E D8582E", "happy smile 1"),
        new(40010, "Rusty",      "drop",    .95f,  .92f,  "round",     "spiky soft 1",     "saddle freckles:14!",  "D86A3A F09A6A FFE8D0 A83A2E FFF0D8 E07A4A 3F7E9A", "sleepy open 1.15"),
        new(40011, "Coco",       "box",     .92f,  .95f,  "round:.85", "tiny tiny 1",      "spots:5",              "FFC21F FFD94A FFF09A 3E2E5A 2E7EC8 FFB02E 2E7EC8", "happy o 1.25"),
        new(40012, "Minty",      "puffer",  .92f,  .85f,  "heart:.75", "tiny tiny 1",      "belly spots:5!",       "4AD8A8 7FF0C8 FFFFFF F8FFFA 2EA88A 5FE0B8 D8488A", "happy smile 1.25"),
        new(40013, "Peaches",    "round",   .94f,  .96f,  "fan:.9",    "soft soft 1.1",    "rear:.72 heart!",      "FFA87A FFC49A FFF0E0 FF7A6A FF5A6A FF9A74 3F8F6A", "happy smile 1.25", "leaf"),
        new(40014, "Kelpie",     "long",    1,     1,     "fork",      "low soft 1.1",     "stripes:4",            "1F9E8A 4AD0A8 D0F8D8 F4FFD0 0E6E6A 2EB89A B85A1E", "happy smile 1.2"),
        new(40015, "Ringo",      "round",   1,     1,     "fan:.9",    "spiky soft 1",     "rings:4",              "C89A4A F0C87A FFF4D8 8A4E1E FFE0A0 E0A85A 2E8E8A", "shy smile 1.15"),
        new(40016, "Saffron",    "high",    .95f,  .9f,   "fan:.85",   "stream low 1.1",   "stripes:5",            "F08A1F FFAA3A FFE8A8 D84A1E FFFFFF FF9A2E 2E7E6A", "happy smile 1.1"),
        new(40017, "Neon",       "long",    .92f,  .95f,  "fork:.85",  "tiny tiny 1.1",    "line rear:.66!",       "1E3F8F 2E5FC0 DDEBFF 3FF0FF FF3F5A 7FD8FF 1E3F8F", "happy smile 1.4"),
        new(40018, "Pompom",     "puffer",  .95f,  .92f,  "round:.8",  "tiny tiny .9",     "belly freckles:16!",   "F6B53A FFCF5A FFF3D6 FFF6E4 B4661E FFC04A 2E9E8F", "happy o 1.2", "spikes"),
        new(40019, "Stripes",    "high",    1,     .86f,  "fork:.85",  "spiky low 1",      "bands:5",              "FFD83A FFE97A FFFFFF 27407A 27407A F2C22E B8441E", "happy smile 1.05"),
        new(40020, "Jasper",     "long",    1,     1.15f, "fan:.85",   "spiky soft 1.1",   "bands:5",              "C8482E F07A4A FFE0C0 7A1E2E 7A1E2E E8683A 2E8E7A", "grump smile 1.2"),
        new(40021, "Wiggles",    "eel",     .92f,  1.38f, "point:.4",  "low low .9",       "spots:9",              "2E9E5A 6FCF5A D8F08A 1E6E4E FFF3A0 4AB85A D88A1E", "happy open 1.15"),
        new(40022, "Cobalt",     "round",   1,     .84f,  "moon:.9",   "low low 1.2",      "chevron:5",            "1E5EE0 3F84FF B8E0FF 7FE8FF FFFFFF FFC22E D8581E", "happy smile 1.15", "hem:FFF0B0"),
        new(40023, "Ruby",       "drop",    .92f,  1,     "veil:.9",   "sail soft 1.1",    "scales",               "E8202E FF4B3A FF9A5A FFD08A 9A1030 FF5A4A 7A3A10", "lash lips 1.15", "hem:FFB84A glitter"),

        // bought with diamonds
        new(40101, "Azura",      "high",    1,     .82f,  "fan",       "low low 1.2",      "saddle rear:.9!",      "1E5BE0 2F8BFF 6FC4FF 3FD0E0 FF9FC4 FF8FB4 7A4A1E", "happy smile 1.05", "hem:FFC46A"),
        new(40102, "Sherbet",    "round",   .95f,  .95f,  "heart",     "soft soft 1",      "heart freckles:9!",    "FF7FB0 FFA3C8 FFE0EC FF3F78 FFFFFF FF8FBE 8A3FC0", "lash smile 1.2"),
        new(40103, "Lagoon",     "high",    .95f,  1,     "fan:.9",    "wing wing .9",     "chevron:4",            "12A8B8 3FD8D8 D0FFF4 0E5F8A FFFFFF 1FC0C8 F08A2E", "shy smile 1.05"),
        new(40104, "Mossy",      "long",    1,     1.1f,  "fan:.85",   "spiky soft 1",     "maze",                 "0E8F8A 18B8A2 8FE8C0 FF9A2E E86A1A FF8A2E C0392B", "shy smile 1.25"),
        new(40105, "Parrot",     "round",   1.02f, .9f,   "moon:.85",  "low low 1.2",      "scales rear:.8!",      "12B89A 2EE0B0 FFD86A FF6FA8 FF5F9A FF6FA8 7A3AB0", "happy beak 1.05"),
        new(40106, "Bandit",     "round",   .98f,  .88f,  "fork:.9",   "soft soft 1",      "eyeband rear:.8",      "E0E8F4 FFFFFF FFFFFF 2E3350 FF5A5A 5F6A8F E0A01E", "cool smile 1.1"),
        new(40107, "Cherry",     "long",    .95f,  1.2f,  "heart:.9",  "soft soft 1.2",    "rear:.55",             "A82E9A D04AC0 FFB0E8 FFC21F FFE45C E07A2E 2E9E5A", "lash smile 1.2", "cherries"),
        new(40108, "Star",       "round",   1,     .95f,  "fan",       "soft soft 1",      "star",                 "2E3F9A 4A6FE0 9FC0FF FFE04A FFFFFF FFC22E E07A1E", "happy open 1.15", "glitter"),
        new(40109, "Comet",      "drop",    .95f,  .88f,  "veil:1.05", "soft soft 1.1",    "saddle",               "FFFFFF FFFFFF FFF4E8 FF7A1F FF4A1F FFB07A 2E5E9A", "happy open 1.2"),
        new(40110, "Tango",      "high",    .96f,  .84f,  "fork:.95",  "low low 1.2",      "slash:2",              "FF7A1F FF9A3A FFE0A0 FFFFFF 2E2E5A FFB52E 2E6EB8", "cool smile 1.1"),
        new(40111, "Marble",     "round",   1,     .92f,  "fan",       "soft soft 1.1",    "maze",                 "E8ECF8 FFFFFF FFFFFF 3F4A78 FFFFFF 8FA0D0 3F8FD0", "cool smile 1.15"),
        new(40112, "Frost",      "round",   .95f,  .9f,   "veil:.8",   "spiky soft 1",     "scales freckles:12!",  "7FC8F8 B8E4FF FFFFFF FFFFFF F4FCFF A8D8FF 3F5FD0", "happy smile 1.25", "glitter"),
        new(40113, "Violet",     "horse",   .92f,  1.22f, "none",      "none none",        "ribs",                 "8A4FD8 B87FFF F0D0FF 6A2FB8 FFFFFF FF8FC8 E0901E", "lash smile 1.2"),
        new(40114, "Reef Ray",   "ray",     1,     .92f,  "whip",      "none none",        "rings:4",              "E89A3A FFC46A FFE9B8 2E8FD0 A8E8FF E89A3A 4E2E1E", "happy smile 1.1"),
        new(40115, "Finnegan",   "torpedo", 1,     1.12f, "moon:.95",  "shark tiny 1",     "belly",                "4E7FB0 7FB0D8 CFE8F6 F4FCFF 2E4E7A 5F92C2 2E6E4E", "cool teeth 1.05"),
        new(40116, "Ember",      "high",    .92f,  .9f,   "veil:.8",   "lion lion .95",    "bands:6",              "C8321E F0583A FFD0A8 FFF0DC 8A1E1E F07A4A 2E6E4E", "grump smile 1"),
        new(40117, "Lumi",       "puffer",  .95f,  .88f,  "fan:.8",    "spiky tiny .9",    "freckles:14",          "4A2E8F 6F4AC0 A87FE8 C8A8FF FFE56B 8F5FE0 2EB8C8", "grump teeth 1.15", "lantern"),
        new(40118, "Duchess",    "drop",    .9f,   .95f,  "veil",      "sail wing .8",     "scales",               "7A3FD0 A86FF0 E0C0FF F0DCFF 4E1F9A C07FFF E0A01E", "lash smile 1.15", "pearls hem:F0DCFF"),
        new(40119, "Opal",       "drop",    .92f,  .94f,  "veil:.85",  "stream soft 1",    "scales",               "A8E8E0 D0F8F0 FFF4FC FF9FD0 FFFFFF C0B0FF 5F5FD0", "lash smile 1.25", "glitter"),
        new(40120, "Twilight",   "high",    1,     .95f,  "veil:.75",  "wing wing .95",    "rear:.6 freckles:10!", "4A3FC0 7A6FF0 D0C0FF FF8FC0 F0E8FF FF9FCC E0A02E", "lash smile 1.1", "hem:E0B0FF glitter"),
        new(40121, "Rocket",     "torpedo", .98f,  1,     "moon",      "sail:.9 tiny 1",   "line",                 "1F6FE0 3F9FFF E8F8FF FF5A3A FFFFFF 2E5FC8 1E7E6E", "cool smile 1.15", "sword"),
        new(40122, "Queenie",    "high",    1,     1,     "fan:.95",   "wing wing 1.05",   "scales mask:.16!",     "2E5FD8 3F9FE8 FFE45C FFE98A FFD02E FFC82E E0601E", "lash lips 1", "crown pearls hem:FFF0A0"),

        // given as rewards
        new(40201, "Bonnie",     "round",   .95f,  .98f,  "heart:.95", "tiny soft 1",      "freckles:12!",         "FFC23A FFD86A FFF4C8 FF4F7F FFF8E0 FFB02E 3A7FD0", "lash smile 1.25", "bow"),
        new(40202, "Sir Reggie", "round",   .98f,  1,     "fan:.85",   "tiny soft 1",      "belly",                "4E8FA8 7FC0D0 E8F8F0 FFF8E8 FFFFFF 4FA0B8 8A5A1E", "sleepy smile 1.15", "hat"),
        new(40203, "Pixie",      "round",   .86f,  .9f,   "heart:1.05","soft soft 1.2",    "star",                 "B87FFF D0A8FF F8ECFF FFFFFF FFFFFF FF9FD8 2E9EA8", "lash smile 1.35", "flower glitter"),
        new(40204, "Unicorn",    "round",   .95f,  .96f,  "veil:.85",  "stream soft 1",    "belly freckles:10!",   "9FE0FF C8F0FF FFFFFF FFF0FA FF8FC8 FFA8D8 8A4FD8", "lash smile 1.25", "horn glitter"),
        new(40205, "Humphrey",   "whale",   1,     1,     "moon:.8",   "none none 1",      "belly freckles:8!",    "2F7FE0 4FA0F8 C8ECFF F4FCFF A8D8FF 3F8FEE 1E3E8A", "happy smile 1.05", "spout"),
        new(40206, "Dolly",      "dolphin", 1,     1.05f, "moon:.75",  "shark tiny 1",     "belly",                "4F9FD8 7FC4F0 E8F8FF F8FDFF FFFFFF 5FAEE4 2E5E9A", "lash smile 1.2", "flower"),
        new(40207, "Axel",       "long",    .92f,  1.3f,  "point:.9",  "none low 1.3",     "freckles:10",          "FF9FC4 FFB8D4 FFE6F0 FF5F94 FFFFFF FF8FBA 5A2E6A", "happy smile 1.3", "gills"),
        new(40208, "Captain",    "long",    1,     1.25f, "fan",       "spiky soft 1.1",   "mask:.3 freckles:18!", "E8542E FF7F4A FFD0A8 B8281E FFF0D8 F2602E 2E8E6A", "cool open 1.1", "cap"),
        new(40209, "Pearl",      "drop",    .95f,  1.05f, "heart:1.1", "soft soft 1.1",    "scales",               "FFD8C0 FFEDE0 FFFFFF FFB898 FF9A6A FFB08A 5A7AD8", "sleepy smile 1.15", "pearls"),
        new(40210, "Grumble",    "box",     1,     1.05f, "fan:.85",   "spiky soft 1",     "saddle",               "C8742E E8A04A FFE0A0 9A3E2E D8B86A D8643A 2E8E7A", "grump teeth 1.05"),
        new(40211, "Rosalind",   "drop",    .9f,   .92f,  "veil:1.05", "sail wing .8",     "mask:.24!",            "FF5F94 FF8FB4 FFD8E4 FFFFFF FFD0A0 FF9FC4 7A3FC0", "lash lips 1.15", "bow hem:FFF0F4"),
        new(40212, "Baron",      "drop",    .95f,  .98f,  "fan",       "spiky soft 1",     "scales",               "2E8E5A 4FB87A E0F4A0 A8E88F FFFFFF E8A82E C83A2E", "cool smile 1.15", "hat monocle"),
        new(40213, "Manta",      "ray",     1,     1,     "whip",      "none none",        "spots:4",              "3A4FB8 5F7FE8 A8C0FF 9FE0FF FFFFFF 3A4FB8 1E2E6E", "happy smile 1.1"),
        new(40214, "Bandana",    "dolphin", .96f,  1.1f,  "moon:.75",  "shark tiny 1",     "mask:.18",      "FF8FA8 FFB0C0 FFF0F4 FF5F84 3F6FD8 FF9FB4 4E3E9A", "happy open 1.25", "scarf"),
        new(40215, "Prince",     "horse",   .92f,  1.22f, "none",      "none none",        "ribs",                 "2E58C0 5A8AF0 D0E4FF 2444A0 FFFFFF FFC23A 2E7E5A", "happy smile 1.15", "crown"),
        new(40216, "Whisker",    "long",    1.02f, 1.2f,  "round:.95", "shark tiny .9",    "freckles:20",          "5A6E8F 8FA8C8 F0E8F0 3E4E6E FFFFFF 7F94B8 C88A1E", "sleepy smile 1.1", "whiskers"),
        new(40217, "Glimmer",    "long",    .9f,   1.1f,  "veil:.7",   "low low 1.4",      "line freckles:9!",     "1E8E7A 2EC8A0 D8FFF0 FFE86A FFFFFF 3FD8B0 C83A7A", "happy smile 1.4", "lantern"),
        new(40218, "Ninja",      "round",   .94f,  .86f,  "fork:.85",  "shark tiny 1",     "mask:.34"        ,     "3A4268 58648F B8C4E8 262A48 F0384A 4A547C E0A02E", "grump smile 1.15", "scarf"),
        new(40219, "Mola",       "round",   .84f,  1.12f, "round:.42", "wing wing 1.2",    "freckles:18!",         "7F9FD0 A8C4EC F0F6FF 5F7FB8 E8F4FF 8FACD8 2E4E7A", "shy o 1.1", "flower"),
        new(40220, "Plum",       "drop",    .92f,  .98f,  "fan",       "sail soft .8",     "scales belly!",        "8A2E9A B84AC8 F0A8E8 E88FE8 FFC0A0 C85FD8 E0A02E", "happy smile 1.2", "leaf"),
        new(40221, "Fizz",       "puffer",  .9f,   .86f,  "fan:.75",   "tiny tiny 1",      "spots:5",              "FF7FB8 FFA8D0 FFF0F8 FFE04A FFFFFF FF94C4 2E9EB8", "happy o 1.25", "spikes"),
        new(40222, "Tiki",       "box",     1,     1.05f, "fan:.85",   "lion tiny .8",     "chevron:3",            "E0782E F8A04A FFE8B0 8A2E2E FFFFFF F0C02E 2E8E8A", "happy teeth 1.15", "flower"),
        new(40223, "Honey",      "horse",   .92f,  1.2f,  "none",      "none none",        "ribs",                 "F29A1F FFC13A FFE99A D8741A FFFFFF FF9AB0 2E7E5A", "happy smile 1.15"),
        new(40224, "Dash",       "torpedo", .95f,  1.05f, "fork",      "shark tiny 1",     "chevron:5",            "1FB8A0 4FE0C0 E8FFF4 0E7A8A FFFFFF 2EC8B0 E0581E", "cool open 1.3"),
        new(40225, "Blossom",    "high",    .94f,  .92f,  "heart:.9",  "low wing 1",       "chevron:4",            "FF6F61 FF9484 FFE4D8 FFFFFF FFFFFF FF8474 2E8EA8", "lash smile 1.15", "flower"),
        new(40226, "Indigo",     "long",    .98f,  1.1f,  "moon:.8",   "sail tiny .8",     "spots:6",              "2E2E9A 4F54D0 C0C8FF 7FE8FF FFFFFF 5F64E4 E0A82E", "cool smile 1.2", "glitter"),
        new(40227, "Slippy",     "eel",     .92f,  1.38f, "point:.4",  "low low 1",        "stripes:2",            "3F5FD0 6F94F8 D8E8FF FFE04A FFFFFF 4F74E4 E0781E", "happy smile 1.2"),
        new(40228, "Eagle Ray",  "ray",     1.02f, 1.05f, "whip",      "none none",        "spots:5",              "2E7E8A 4FB8C0 C8F8F4 FFF4C8 FFFFFF 2E7E8A 1E4E5A", "happy smile 1.1"),
        new(40229, "Gus",        "whale",   .95f,  .9f,   "fan:.8",    "tiny tiny 1",      "saddle belly!",        "4E9E7A 7FCC9A F0FFD8 2E7E6A F8FFE0 5FB088 C86A1E", "grump open 1.2", "straw"),
        new(40230, "Muffin",     "puffer",  .9f,   .9f,   "heart:.75", "tiny tiny 1",      "scales heart!",        "C88FE8 E0B8F8 FFF4FF F4E0FF FF6F9A D0A0F0 3F7FD0", "sleepy smile 1.3", "bow"),
        new(40231, "Spike",      "puffer",  .95f,  .92f,  "fork:.75",  "spiky tiny .9",    "mask:.3",              "3FA85A 6FD07A F0F8B0 2E7E5A FFFFFF 4FB86A D84A1E", "grump teeth 1.15", "spikes"),
        new(40232, "Shade",      "torpedo", 1,     1.1f,  "moon:.85",  "shark tiny 1",     "eyeband belly!",       "6A6FA0 949ACC F0F0FF 2A2A4E F8F8FF 7A80B4 E0A01E", "cool teeth 1.15", "shades"),
        new(40233, "Sunny",      "high",    .9f,   .95f,  "fan:.8",    "stream wing .9",   "bands:2",              "FFF0B0 FFFFFF FFFFFF 2E2E4E FFD02E FFC82E 2E2E4E", "happy o 1"),
        new(40234, "Chili",      "eel",     .92f,  1.38f,  "point:.4",  "low low 1.1",      "bands:9",              "D82E2E FF5A3A FFC07A FFF0C0 8A1E2E FF8A2E 1E7E5A", "sleepy smile 1.15"),
        new(40235, "Tank",       "box",     1.05f, 1.1f,  "moon:.8",   "spiky tiny 1",     "slash:3",              "2E7E4E 4AB86A D8F4A0 F4E04A 1E5E3E 3E9A5E D8441E", "grump open 1"),
        new(40236, "Midnight",   "puffer",  .95f,  .9f,   "fan:.8",    "soft soft .9",     "eyespot saddle",       "243A7A 3A5FB8 8FC8FF 1E2E6A 7FF0FF 4A7FE0 F0B02E", "sleepy smile 1.2", "glitter"),
        new(40237, "Nori",       "eel",     .92f,  1.38f,  "point:.4",  "low low 1.1",      "maze",                 "5A3FA8 8A6FE0 E0D0FF C0A8FF FFFFFF FF8FB8 E0A82E", "shy smile 1.2"),
        new(40238, "Bongo",      "high",    1,     .95f,  "fan:.9",    "spiky low 1",      "rings:5",              "FFB02E FFCC5A FFF4C8 E0482E FFF0B0 FF9A2E 2E6EA8", "happy open 1.1", "flower"),
        new(40239, "Pebble",     "box",     .92f,  .92f,  "fan:.75",   "tiny tiny 1",      "rings:4",              "5FA8C8 8FCCE0 E8F8FF 3F6FA8 D8F4FF 6FB8D4 C8781E", "shy smile 1.25", "whiskers"),
        new(40240, "Flamenco",   "high",    .9f,   .95f,  "veil:.95",  "lion wing .9",     "stripes:5",            "E02E5A FF5A7A FFD0B8 FFC83A FFFFFF FF4A6A 2E7E6A", "lash lips 1.05", "flower hem:FFC83A"),
        new(40241, "Jade",       "long",    1,     1.2f,  "fan:.9",    "sail soft .8",     "scales rear:.8!",      "1E9E6A 3FC88A E8FFC8 B8F4A0 FFD03A FFC22E A83A8A", "cool smile 1.2", "pearls"),
        new(40242, "Goldie",     "drop",    .94f,  1,     "veil:1",    "sail soft .9",     "scales",               "FFA01F FFBE3A FFF0A0 FFE88A FFFFFF FFB43A 8A3A1E", "happy smile 1.2", "crown hem:FFF4C0 glitter"),
        new(40243, "Admiral",    "whale",   .98f,  .95f,  "moon:.8",   "shark none .9",    "saddle belly!",        "2E3E78 4A5EA8 F0F4FF 1E2A5A FFFFFF 3A4C90 E0A01E", "cool smile 1.1", "bicorne"),
        new(40244, "Emperor",    "drop",    1,     1,     "veil:1.02", "sail wing .9",     "stripes:7",   "1E4EB8 2E74E8 7FC8FF FFE04A 3FE0E8 FFB82E 2E7E6A", "happy smile 1.1", "crown hem:3FD0F0 glitter"),
        new(40245, "Jolly",      "round",   1,     .95f,  "fork:.9",   "spiky soft 1.1",   "bands:3",              "1F8F9A 3FC4C0 E0FFF0 FFFFFF E8364A 2EA8A8 C8581E", "cool teeth 1.15", "bicorne scarf"),
        new(40246, "Melody",     "drop",    .94f,  .98f,  "veil:1",    "sail wing .9",     "scales",               "E0489A FF7FBE FFE0F0 FFD0E8 FFE08A FF94C8 3F6FD0", "lash open 1.2", "flower pearls hem:FFE08A glitter"),
    ];

    /// <summary>
    /// Must stay below All, because static fields are initialised in the order in which they are
    /// written: above it, All would still be null and ToDictionary would throw. Ids have to be
    /// unique for the same reason, since a second row with the id 40001 makes ToDictionary throw,
    /// and a failed initialiser leaves the whole class unusable, not just that one fish. The index
    /// refers to the same FishDesign objects as the array, but it is filled only once, so an array
    /// element replaced later would not show up here.
    /// </summary>
    static readonly Dictionary<int, FishDesign> ById = All.ToDictionary(design => design.Id);

    /// <summary>
    /// Takes one hash lookup instead of a walk through the table. Ids have gaps between the blocks,
    /// so a number between two valid ones may still be unknown: 40023 gives Ruby, 40024 gives null
    /// and 40101 gives Azura. Callers have to handle the null, which makes this the method for ids
    /// that may not belong to a fish.
    /// </summary>
    public static FishDesign? Find(int id) => ById.GetValueOrDefault(id);

    /// <summary>
    /// Compares names exactly, including case and spaces, so "Sir Reggie" is found but "sir reggie"
    /// is not. Without a match, First throws an InvalidOperationException instead of returning
    /// null, so this suits names known to be in the table; renaming a row breaks such callers only
    /// when they run. Nothing enforces unique names as the index does for ids: with two equal ones,
    /// the row that stands higher wins. The search starts at the top on each call, so Pip is found
    /// at once and Melody only after all other rows.
    /// </summary>
    public static FishDesign GetByName(string name) => All.First(design => design.Name == name);
}
