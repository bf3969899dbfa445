using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.Reminders;

/// <summary>Something to tell the player after so many seconds.</summary>
public readonly record struct Reminder(int Delay, string Title, string Message)
{
    /// <param name="term">Of the title; its message is named after it.</param>
    public static Reminder Of(string term, double delay, string about = "") =>
        new((int)Math.Clamp(delay, int.MinValue, int.MaxValue), Localization.Translate(term), string.Format(Localization.Translate($"{term}_text"), about));
}

/// <summary>What will come to pass while the player is away, as far as he wants to hear of it.</summary>
public static class ReminderPlan
{
    /// <summary>Seconds after its start in which an event is sure to be there.</summary>
    private const int EventDelay = 60;

    /// <summary>Who hasn't come back by then is missed by somebody.</summary>
    private const int GeneralDelay = 2 * 86400;

    private const int GeneralReminders = 6;

    public static IEnumerable<Reminder> Of(GameState player)
    {
        GamePushState wishes = player.GamePush;
        if (wishes.IsLifePushOn && player.Energy.TimeLeftForFullEnergy > 0)
            yield return Reminder.Of("reminder_lives", player.Energy.TimeLeftForFullEnergy);
        if (wishes.IsResourcePushOn)
            foreach (Reminder work in WorkOf(player))
                yield return work;
        if (wishes.IsEventPushOn)
            foreach (GameEventModel model in GameQuestsSingleton.Instance.QuestsManager.Events.GetPossibleEventsInFuture())
                yield return Reminder.Of("reminder_event", model.StartDate - EventClock.Now + EventDelay, Localization.TranslateOrShow(model.Texts.Title));
        if (wishes.IsGiftPushOn)
            yield return Reminder.Of("reminder_gift", new DailyController(player).SecondsToReminder);
        if (wishes.IsLifePushOn || wishes.IsResourcePushOn || wishes.IsEventPushOn || wishes.IsGiftPushOn)
            yield return Reminder.Of($"reminder_general_{Chance.Range(1, GeneralReminders + 1)}", GeneralDelay);
    }

    /// <summary>Buildings that make something, and those that are built. Their times stand in the save, also while the player is on the board.</summary>
    private static IEnumerable<Reminder> WorkOf(GameState player)
    {
        foreach (GardenCraft craft in GardenCraft.AllOf(player.Map))
            yield return Reminder.Of("reminder_garden", craft.Time.End - player.RealTime, NameOf(craft.Building));
        foreach (SavedThing thing in SavedThing.AllOf(player.Map))
            if (thing.Upgrade is { } upgrade)
                yield return Reminder.Of("reminder_site", upgrade.End - player.RealTime, NameOf(thing.Identifier));
        foreach (BonusesCrafting queue in player.Bonuses.Craftings.Concat(player.PassiveBonuses.Craftings))
            yield return Reminder.Of("reminder_bonus", queue.GetCraftTotalTime());
    }

    private static string NameOf(string building) => Localization.Translate($"obj_{building}_name");
}
