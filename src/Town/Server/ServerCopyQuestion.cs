using Quarrowfall.Town.Ui.Accounts;

namespace Quarrowfall.Town.Server;

/// <summary>The server has a game of the player's that is further than this device's: he decides which one he goes on with.</summary>
internal static class ServerCopyQuestion
{
    private const string FromServer = "replaced_of_server", FromDevice = "replaced_by_server";

    /// <summary>Before the town is there. A player who has nothing yet, or has lost it, gets the copy without being asked.</summary>
    /// <returns>False when neither could make way for the other.</returns>
    public static async Task<bool> AskAtStart(Table copy) =>
        !State.Player.HasProgress || await IsWanted(copy) ? TwoTowns.Take(copy, FromDevice) : TwoTowns.Leave(copy, FromServer);

    /// <summary>As soon as nothing else has the player's attention in his town.</summary>
    /// <param name="settled">It is decided which game goes on.</param>
    public static void AskInTown(Table copy, Action settled) => Main.Instance.Run(LetChoose(copy, settled));

    /// <summary>Until he has answered nobody else has his attention, also between two windows. If the town is left before that, he is asked in the next stay.</summary>
    private static IEnumerator<Wait> LetChoose(Table copy, Action settled)
    {
        Task<bool>? answer = null;
        while (answer is not { IsCompleted: true })
        {
            using Turn turn = Stage.Current.Ask(Act.Account, static () => !State.Current.IsAlien);
            yield return turn.Begin;
            if (turn.IsOver)
                continue;

            // He may have come as far by now.
            if (!ServerCopy.IsFurther(copy))
            {
                settled();
                yield break;
            }
            answer = IsWanted(copy);
            yield return Wait.Until(() => answer.IsCompleted || turn.IsOver);
        }
        if (answer.Result)
            Main.Instance.synchronizer.ShowSync(() => Settle(TwoTowns.Take(copy, FromDevice)));
        else
            Settle(TwoTowns.Leave(copy, FromServer));

        void Settle(bool isSaved)
        {
            if (isSaved)
                settled();
        }
    }

    /// <summary>Nobody gives up a game in which there is something to lose by one tap: it may have been meant for what was there before the question.</summary>
    private static Task<bool> IsWanted(Table copy)
    {
        TaskCompletionSource<bool> answer = new();
        Ask();
        return answer.Task;

        void Ask() => MessageBox.Show(new("server_copy_title", ServerCopy.IsAfterStory(copy) ? "server_copy_finished" : "server_copy_text")
        {
            Values = [State.Player.Level, copy.Int(SaveKeys.Level)],
            Answers =
            [
                new("server_copy_keep", () => Confirm("server_copy_confirm", "server_copy_keep", false)),
                new("server_copy_take", State.Player.HasProgress ? () => Confirm("profile_confirm_text", "server_copy_take", true) : () => answer.TrySetResult(true)),
            ],
        });

        void Confirm(string text, string button, bool isWanted) =>
            ReplaceProfileConfirmWindow.ShowWindow(text, button, () => answer.TrySetResult(isWanted), onCloseClick: Ask);
    }
}
