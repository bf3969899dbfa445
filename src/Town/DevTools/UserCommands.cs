using Quarrowfall.Player.Users;

namespace Quarrowfall.Town.DevTools;

/// <summary>Who has signed in on this device, for developers to try out.</summary>
internal static class UserCommands
{
    private static string Current => KavriUsers.GetCurrentUser()?.UserId ?? "";

    public static ConsoleCommand All => new("Users")
    {
        Choices =
        [
            new("Register", static () => ConsoleCommands.AskForName("The user's id", "player", ConsoleCommands.IsName, static id => KavriUsers.RegisterUserWithId(id))),
            new("Sign Out", static () => KavriUsers.LogoutCurrentUser()),
            new("Remove All", KavriUsers.RemoveAllUsers),
            .. KavriUsers.GetAllUsers().SelectMany(static user => (ConsoleCommand[])
            [
                new($"{(user.UserId == Current ? "> " : "")}{user.Slot}: {user.UserId}", () => KavriUsers.AuthorizeUserWithId(user.UserId)),
                new($"Remove {user.Slot}", () => KavriUsers.RemoveUserAtSlot(user.Slot)),
            ]),
        ],
    };
}
