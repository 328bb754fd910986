namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>New players are left alone with their first wins.</summary>
    partial void OfferVideo(BaseCompleteData complete) => complete.NeedShowRvBtn = IsSummaryUIRVUnlock();
}
