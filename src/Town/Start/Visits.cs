/*
 * Picks by game id between staying, going home and visiting, and hands the change of state to the
 * synchronizer, which runs it once the screen is covered.
 */
using Quarrowfall.Player.Friends;

namespace Game;

/// <summary>The ways to the towns of others and back, behind the clouds.</summary>
public static class Visits
{
    public static void SwitchToAlien(string gameId) => Go(gameId, () => new(gameId));

    public static void SwitchToFriend(Friend friend) => Go(friend.GameId, () => new(friend));

    public static void SwitchToPlayer() => Show(State.SwitchToPlayer);

    /// <summary>
    /// The factory runs only under the cover, so a call that leads nowhere or home makes no state.
    /// </summary>
    private static void Go(string gameId, Func<GameState> state)
    {
        // A switch still waiting for its cover doesn't count here yet.
        if (gameId == State.Current.GameId)
            return;
        if (gameId == State.Player.GameId)
            SwitchToPlayer();
        else
            Show(() => State.Visit(state()));
    }

    private static void Show(Action change) => Main.Instance.synchronizer.ShowSync(change);
}
