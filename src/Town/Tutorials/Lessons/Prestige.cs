using Quarrowfall.Town.Ui.Leaderboards;

namespace Tutorials;

/// <summary>What the town gains from all that is built and planted in it and, where there are others, how it stands beside them.</summary>
public sealed class Prestige : Suggestion
{
    public const string Invitation = "tutorial_prestige_1", BoardInvitation = "tutorial_prestige_board";

    /// <summary>Seconds in which the board of towns opens, and the longest that it may take to come.</summary>
    private const float WindowTime = 0.5f, LongestWait = 6;

    private const float SwellingTime = 2;
    private static readonly Vector3 Swelling = new(0.35f, 0.35f, 0);

    private static bool IsBoardOpen => DialogsManager.IsWindowActive(LeaderboardWindow.WindowName);

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.For(Suggest(Invitation, TellOfBar));
        if (!Services.Server.IsThere)
            yield break;
        yield return Wait.For(Suggest(BoardInvitation, () => Tell(BoardInvitation, PartOf(HudPart.Boards)), static () => IsBoardOpen));
        if (!IsBoardOpen)
            yield break;

        // Without an answer from the server there is nothing to explain.
        LeaderboardPrestigeTab board = DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName).Object.GetInChildren<LeaderboardPrestigeTab>()!;
        yield return Wait.Seconds(WindowTime);
        yield return Wait.Until(() => board.HasTowns || !IsBoardOpen, LongestWait);
        if (!board.HasTowns || !IsBoardOpen)
            yield break;
        Tell("tutorial_prestige_2");
        yield return Wait.For(WaitForTap(TutorialMessage.AppearTime, static () => IsBoardOpen));
        if (IsBoardOpen)
        {
            board.ScrollToTop();
            Tell("tutorial_prestige_3");
            yield return Wait.For(WaitForTap(LeaderboardPrestigeTab.ScrollTime, static () => IsBoardOpen));
        }
        HideHint();
    }

    /// <summary>A tap on the bar leads elsewhere, so no arrow points at it: it swells as the words come.</summary>
    private void TellOfBar()
    {
        Node bar = PartOf(HudPart.Prestige);
        Tween.PunchScale(bar, Swelling, SwellingTime).Start();
        Explain(CitizenName.Councillor, Invitation, about: bar);
    }

    private void Tell(string term, Node? toTap = null) => Explain(CitizenName.Councillor, term, toTap);
}
