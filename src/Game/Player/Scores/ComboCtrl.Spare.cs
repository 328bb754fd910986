/*
 * Counts and reads the streak that GetCombo picks for the given mode and replay flag.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

partial class ComboCtrl
{
    public void OnAnswerResult(AnswerResult answerResult, SolitaireMode curPlayMode, bool curIsReplay)
    {
        if (answerResult != AnswerResult.Correct) return;
        var streak = GetCombo(curPlayMode, curIsReplay);
        // The first correct answer just starts the streak, so three in a row give a comboCount of
        // 2.
        if (streak.isTriggered) streak.comboCount++;
        streak.isTriggered = true;
    }

    public bool IsComboTriggered(SolitaireMode playMode, bool isReplay) => GetCombo(playMode, isReplay).isTriggered;

    public int ComboCount(SolitaireMode playMode, bool isReplay) => GetCombo(playMode, isReplay).comboCount;
}
