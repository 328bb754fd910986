namespace Coralby.Game.Sounds;

/// <summary>
/// Loudness classes: the more often a sound is heard, the quieter it is. The values are the levels of the loudest 0.1 s in dB, weighted like
/// human hearing.
/// </summary>
enum Loudness { Touch = -27, Card = -25, MusicalNote = -20, Cue = -21, Event = -18, Reward = -15, GrandReward = -15, Music = -25 }
