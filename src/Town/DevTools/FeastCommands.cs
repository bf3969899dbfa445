/*
 * Offers commands that hold events, count wins and open loot boxes whenever a developer asks. The
 * choices come from the event types and the configured boxes, and all but the counting of wins
 * demand the player's own open town.
 */
using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.LutBoxes;

namespace Quarrowfall.Town.DevTools;

/// <summary>Lets developers have feasts out of season.</summary>
internal static class FeastCommands
{
    public static IEnumerable<ConsoleCommand> All =>
    [
        new ConsoleCommand("Hold Events") { Choices = [.. Enum.GetValues<GameEventType>().Select(static type => new ConsoleCommand($"{type}", () => GameQuestsSingleton.Instance.QuestsManager.Events.HoldNow(type)))] }.InTown(),
        new ConsoleCommand("Begin Event", static () => GameQuestsSingleton.Instance.QuestsManager.Events.CheckStartEvent()).InTown(),
        new("Count Wins", CfgWinCounterEvent.Instance.HoldNow),
        new ConsoleCommand("Open Loot Box") { Choices = [.. LUTBoxConfig.Instance.Boxes.Select(static box => new ConsoleCommand(box.Name, () => Open(box)))] }.InTown(),
    ];

    private static void Open(LutBox box)
    {
        // The object is drawn once, given and then shown, so the window presents the very reward
        // that the player got.
        Reward reward = box.RandomObject(Chance.Range(0f, 1f));
        reward.Give();
        LutBoxWindow.Show(reward);
    }
}
