using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Ui.Accounts;

namespace Quarrowfall.Town.Server.Social;

/// <summary>The player's account has other progress than this device. He decides which one he goes on with.</summary>
public static class SynchronizeGameStates
{
    private const string FromAccount = "replaced_of_account", FromDevice = "replaced_by_account";

    /// <param name="chosen">From now on the account is to have what this device plays.</param>
    public static void OpenSelectStateWindow(GameStateSocial account, Action chosen) => Main.Instance.Run(Stage.Current.Show(Act.Account, () =>
    {
        // He may have signed out before it was the window's turn.
        if (SocialService.CurrentSocial.IsLoggedIn)
            LetChoose(account, chosen);
    }, static () => !State.Current.IsAlien));

    /// <summary>Nobody gives up a town by one tap, unless it is the account's and no further than this one.</summary>
    private static void LetChoose(GameStateSocial account, Action chosen)
    {
        ReplaceProfileWindow.ShowWindow(State.Player.Level, account.Level,
            leaveCurrent: ServerCopy.IsFurther(account.GameState) ? () => Confirm("profile_confirm_keep", "profile_keep", () => Keep(account, chosen)) : () => Keep(account, chosen),
            loadNew: () => Confirm("profile_confirm_text", "profile_load", () => Replace(account, chosen)));

        void Confirm(string text, string button, Action confirmed) =>
            ReplaceProfileConfirmWindow.ShowWindow(text, button, confirmed, onCloseClick: () => LetChoose(account, chosen));
    }

    private static void Keep(GameStateSocial account, Action chosen)
    {
        if (!TwoTowns.Leave(account.GameState, FromAccount))
            return;
        State.Player.Save(force: true);
        chosen();
    }

    private static void Replace(GameStateSocial account, Action chosen) => Main.Instance.synchronizer.ShowSync(() =>
    {
        if (!TwoTowns.Take(account.GameState, FromDevice))
            return;
        FriendList.ClearCache();
        chosen();
    });
}
