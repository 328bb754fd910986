namespace Coralby.Game.Framework;

/// <summary>A part of the game that is there again tomorrow.</summary>
public interface ISaveDelegate
{
    /// <summary>One of the keys of <see cref="SaveModleName"/>, always the same.</summary>
    string SaveContentKey { get; }

    /// <summary>The state as text. Reading it means saving it: it counts as unchanged from then on.</summary>
    string SaveContent { get; }

    /// <summary>Whether something has changed since it was last saved or restored.</summary>
    bool IsNeedSave { get; }

    /// <summary>
    /// Takes over a stored state; an empty text means a fresh start. False says that the text cannot be read:
    /// then the version before it comes, and after that an empty text.
    /// </summary>
    bool RecoverSaveData(string recordContent);
}
