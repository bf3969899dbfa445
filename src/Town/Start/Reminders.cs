/*
 * Pausing and quitting both run the same scheduling, which hands the notification service the
 * come-back reminder and the times left for energy and crafting, then saves.
 */
namespace Game;

/// <summary>When the player leaves, asks the system to tell of what will be ready meanwhile.</summary>
public sealed class Reminders : Component
{
    private const float ShortestPause = 60;

    /// <summary>In the real seconds of this run.</summary>
    private float? comeBackNotificationTime;

    protected override void OnPaused(bool paused)
    {
        if (paused)
            Schedule();
    }

    protected override void OnQuit() => Schedule();

    private void Schedule()
    {
        INotifications notifications = Services.Notifications;
        // Null lets the first request through; a quit within a minute of a pause doesn't ask
        // again, though the times below are handed over anew.
        if (comeBackNotificationTime is not { } last || Time.RealNow - last > ShortestPause)
        {
            // Rounding down shortens the gap by up to a second: asked at 100.9, it counts from 100
            // and may be repeated just after 160.
            comeBackNotificationTime = MathF.Floor(Time.RealNow);
            notifications.ComeBackNotification();
        }
        GameState player = State.Player;
        if (player.Synchronized)
        {
            notifications.LocalNotification("energy-is-full", player.Energy.TimeLeftForFullEnergy, Localization.Translate("notification_energy_is_full"));
            Announce(player.Bonuses.Craftings, "bonus_lab_", "notification_active_bonus_crafted");
            Announce(player.PassiveBonuses.Craftings, "bonus_lab_passive_", "notification_passive_bonus_crafted");
        }
        notifications.Save();
    }

    private static void Announce(IReadOnlyList<BonusesCrafting> queues, string key, string term)
    {
        // The index keeps the queues' keys apart, as in bonus_lab_0 and bonus_lab_1.
        for (int i = 0; i < queues.Count; i++)
            Services.Notifications.LocalNotification($"{key}{i}", queues[i].GetCraftTotalTime(), Localization.Translate(term));
    }
}
