namespace Coralby.Game.Framework;

/// <summary>A part of the game whose state is saved.</summary>
public interface ISaveDelegate
{
    /// <summary>One of the keys of <see cref="SaveModleName"/>. It must never change.</summary>
    string SaveContentKey { get; }

    /// <summary>The state as text. Reading this counts as saving: <see cref="IsNeedSave"/> is false until the next change.</summary>
    string SaveContent { get; }

    /// <summary>Whether something has changed since it was last saved or restored.</summary>
    bool IsNeedSave { get; }

    /// <summary>
    /// Restores a stored state; an empty string means a fresh start. Returns false if the text can't be read. The method is then called again with
    /// the previously saved version, and finally with an empty string.
    /// </summary>
    bool RecoverSaveData(string recordContent);
}
