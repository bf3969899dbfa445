using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.Reminders;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>What the player hears of the game while he doesn't look at it.</summary>
public sealed class ReminderTests : PlayedTown
{
    private static GamePushState Wishes => State.Player.GamePush;

    /// <summary>The window is minimised, and time passes without frames.</summary>
    private void StayAway(double seconds)
    {
        Host.World.Pause(true);
        Host.World.Clock.Rest(seconds);
        Host.World.Idle();
    }

    [Fact]
    public void WhoLeavesHearsWhatHeWishesAndNothingElse()
    {
        State.Player.Energy.ChangeEnergy(3);
        int full = State.Player.Energy.TimeLeftForFullEnergy;
        StayAway(full + 1);
        Assert.Equal("", DesktopNotice.Shown);
        Host.World.Pause(false);
        Host.Run(1);

        State.Player.Energy.ChangeEnergy(3);
        Wishes.IsLifePushOn = true;
        StayAway(full - 5);
        Assert.Equal("", DesktopNotice.Shown);

        // Lives come back when their time has passed, whatever the device's clock says.
        Host.World.Clock.MoveDeviceClock(TimeSpan.FromDays(1));
        Host.World.Idle();
        Assert.Equal("", DesktopNotice.Shown);
        Host.World.Clock.Rest(10);
        Host.World.Idle();
        Assert.Equal(Localization.Translate("reminder_lives_text"), DesktopNotice.Shown);

        // Back in the game there is nothing more to be told.
        Host.World.Pause(false);
        Host.Run(2);
        Assert.Equal("", DesktopNotice.Shown);
        Assert.Null(Host.World.Find<AlertMessage>());
    }

    /// <summary>Nobody has asked for the story yet, and it stands there all the same.</summary>
    [Fact]
    public void WhoLeavesBeforeTheTownIsThereLeavesInPeace()
    {
        Wishes.IsEventPushOn = true;
        State.Player.Save(force: true);
        Start();
        while (!State.Player.Synchronized)
            Host.Step();
        Assert.Null(Host.World.Find("Town"));
        Host.World.Quit();
        Assert.Empty(Failures);
    }

    [Theory]
    [InlineData(4, 12, 0)]
    [InlineData(5, 12, 1)]
    [InlineData(259_200, 12, 1)]
    [InlineData(259_201, 12, 0)]
    [InlineData(3600, 5, -1)]
    [InlineData(3600, 6, 1)]
    public void NobodyIsDisturbedTooSoonTooLateOrAtNight(int delay, int hour, int expected)
    {
        Asked asked = new();
        Services.Notifications = asked;
        DateTime now = Host.World.Clock.LocalNow;
        Host.World.Clock.MoveDeviceClock(now.Date.AddDays(1).AddHours(hour) - now);
        GameClock.Current.FollowDevice();
        LocalPushNotificationController reminders = Host.World.Find<LocalPushNotificationController>()!;
        for (int i = 0; i < 20; i++)
            reminders.SendLocalPush(delay, "title", "text");
        Assert.Equal(expected == 0 ? 0 : 11, asked.Sent.Count);
        Assert.All(asked.Sent, isSilent => Assert.Equal(expected < 0, isSilent));
    }

    /// <summary>The bonus itself comes before the line about it. Who wants to hear only of his lives hears nothing of it.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void OnlyWhoeverWishesAndHasntTakenTodaysGiftIsToldOfIt(bool wishes, bool takes)
    {
        Tutorial.CompleteAllTutorials();
        (Wishes.IsLifePushOn, Wishes.IsGiftPushOn) = (true, wishes);
        new DailyController(State.Player).TakeReward();
        Host.World.Quit();
        Start(TimeSpan.FromHours(30));
        while (!DialogsManager.IsWindowActive(DailyBonusWindow.WindowName))
            Host.Run(0.5);
        if (takes)
            Host.World.Find<DailyBonusWindow>()!.Take();
        else
            DialogsManager.GetActiveWindow()!.Hide();
        bool isTold = false;
        for (int half = 0; half < 20; half++)
        {
            Host.Run(0.5);
            isTold |= Host.World.FindAll<AlertMessage>().Any(static line => line.Object.GetInChildren<Label>()!.Text == Localization.Translate("reminder_gift_text"));
        }
        Assert.Equal(wishes && !takes, isTold);
    }

    private sealed class Asked : INotifications
    {
        /// <summary>For each, whether it is silent.</summary>
        public List<bool> Sent { get; } = [];

        public IReadOnlyList<string> Delivered => [];

        public void Send(string id, int seconds, string title, string message, bool isSilent) => Sent.Add(isSilent);

        public void Clear() => Sent.Clear();
    }

    /// <summary>Buildings at work, the next feast, the gift and one general word, each at its time.</summary>
    [Fact]
    public void ThePlanHoldsWhatWillComeToPass()
    {
        Wishes.IsResourcePushOn = Wishes.IsEventPushOn = Wishes.IsGiftPushOn = true;
        double now = State.Player.RealTime;
        State.Player.Map = new(State.Player.Map)
        {
            ["gardens"] = (List<object?>)[new Table { ["identifier"] = "b_bakery", ["craft_end"] = now + 600 }],
            ["objects"] = (List<object?>)[new Table { ["identifier"] = "d_well", ["upgrading"] = true, ["upgradeEndTime"] = now + 900 }],
        };
        Reminder[] plan = [.. ReminderPlan.Of(State.Player)];
        Assert.Contains(new Reminder(600, Localization.Translate("reminder_garden"), "Bakery: there's something to collect!"), plan);
        Assert.Contains(plan, static reminder => reminder.Delay == 900);
        Assert.All(plan, static reminder => Assert.DoesNotContain("reminder_", reminder.Title + reminder.Message));
        Assert.Equal(2 * 86400, plan[^1].Delay);
    }
}
