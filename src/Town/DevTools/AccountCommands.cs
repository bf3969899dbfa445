/*
 * Builds the console commands for friends, achievements, the device and the account. All puts the
 * list together whenever it is read, so the commands that depend on the bot state, the social
 * login or the server fit that moment. What has to wait for an answer goes through Ask, which
 * starts it and logs a ServerException.
 */
using Game.Debugging;
using Game.Social;
using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.DevTools;

/// <summary>What developers can do with the player's account, his friends and what he is known for.</summary>
internal static class AccountCommands
{
    private const string BotDevice = "[BOT][0]";

    public static IEnumerable<ConsoleCommand> All =>
    [
        new("Reset Friends Timers", static () =>
        {
            // A friend with the id 42 has his timer under "friend-42".
            foreach (Friend friend in FriendList.Get())
                State.Player.Days.ResetEventTime($"friend-{friend.GameId}");
        }),
        new("Achievement Counts", static () =>
            CustomDebug.Current!.Show(Achievements.Instance.All.Select(static known => $"{known.Key}: {known.EarnedCount} of {known.Count}"))),
        (State.IsBot ? new ConsoleCommand("Make Me Human", static () => ChangeDevice("")) : new("Make Me BOT", static () => ChangeDevice(BotDevice))).InTown(),
        .. SocialService.IsThere && SocialService.CurrentSocial.IsLoggedIn ? (ReadOnlySpan<ConsoleCommand>)[new("Release Account", () => Ask(ReleaseAccount))] : [],
        .. ServerIO.Current is { } server ? (ReadOnlySpan<ConsoleCommand>)
        [
            new("Add Win Counter", () => Ask(server.Activities.AddEventConfig)),
            new("Pay Channel", () => Ask(async () => Log.Info($"Players pay by \"{await server.Activities.GetPayChannel(Services.Publisher.Channel)}\"."))),
        ] : [],
    ];

    /// <summary>The device begins anew as another one.</summary>
    private static void ChangeDevice(string id) => ConsoleCommands.Replace(() =>
    {
        State.Player.Reset();
        State.DeviceId = id;
    });

    /// <summary>The account has no progress any more, and may be tied to another player's.</summary>
    private static async Task ReleaseAccount()
    {
        // The server goes first: if it throws, Disconnect isn't reached, and the device doesn't
        // drop a login that the server still ties to the account.
        await ServerIO.Current!.Social.TryDisconnectFromSocial(SocialService.CurrentSocial);
        await SocialService.Disconnect();
    }

    /// <summary>
    /// Commands start this as a plain action and can't await it, so a ServerException has to be
    /// caught in here to end up in the log.
    /// </summary>
    private static async void Ask(Func<Task> ask)
    {
        try
        {
            await ask();
        }
        catch (ServerException error)
        {
            Log.Error(error.Message);
        }
    }
}
