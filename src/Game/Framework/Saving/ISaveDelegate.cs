namespace Coralby.Game.Framework;

/// <summary>A part of the game whose state is saved.</summary>
public interface ISaveDelegate
{
    /// <summary>One of the keys of <see cref="SaveModleName"/>, always the same.</summary>
    string SaveContentKey { get; }

    /// <summary>The state as text. Reading this counts as saving: the state is unchanged from then on.</summary>
    string SaveContent { get; }

    /// <summary>Whether something has changed since it was last saved or restored.</summary>
    bool IsNeedSave { get; }

    /// <summary>
    /// Restores a stored state; an empty text means a fresh start. Returns false if the text can't be read. It is then called again with the
    /// version saved before, and at last with an empty text.
    /// </summary>
    bool RecoverSaveData(string recordContent);
}
