namespace Coralby.Game.Sounds;

/// <summary>How often a sound is heard decides how loud it is. Values: dB of the loudest 0.1 s, as the ear weighs it.</summary>
enum Role { Touch = -27, Card = -25, Note = -20, Cue = -21, Event = -18, Reward = -15, Grand = -15, Music = -25 }
