using Citizens;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.LiveOps.Daily;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>The device's clock was ahead while the player played, and then somebody has put it right.</summary>
public sealed class WrongClockTests : PlayedGame
{
    private static readonly TimeSpan Year = TimeSpan.FromDays(365), Longest = TimeSpan.FromDays(10);

    private static MapObject The(string identifier) => Map.Instance!.MapObjectsController.FindExistingObject(identifier)!;

    private static DailyController Daily => new(State.Player);

    [Fact]
    public void NothingInTheTownWaitsForTheWrongDate()
    {
        StartAfterStory();
        Tutorial.CompleteAllTutorials();
        State.Player.Save(force: true);
        StartInTown(Year);
        CharacterDesiresManager.IsOn = true;
        The("b_windPower").SetActiveLevel(1);
        Host.Run(5);
        The("b_windPower").Object.Get<PrizeBuilding>()!.DropPrize();
        Map.Instance!.AddObject("b_cottage")!.SetActiveLevel(2);
        The("b_cottage").Upgrade.Upgrade();
        The("stone1").Destroyable.DestroyObject();
        State.Player.Bonuses.Craftings[0].Add((int)BonusType.BombCross, 1200);
        State.Player.Energy.ChangeEnergy(2);
        Daily.TakeReward();
        Host.Run(2);
        float work = GardenCraft.Of(The("b_windPower"))!.TimeLeft;
        double site = The("b_cottage").Upgrade.EndTime - State.Player.RealTime;
        Assert.False(Daily.IsDue);
        Host.World.Quit();

        StartInTown(TimeSpan.FromDays(2));
        Assert.True(Daily.IsDue);
        Assert.Equal(1, Daily.CurrentDay);
        Assert.InRange(GardenCraft.Of(The("b_windPower"))!.TimeLeft, 0, work);
        Assert.InRange(The("b_cottage").Upgrade.EndTime - State.Player.RealTime, 0, site);
        Host.Run(20);
        Assert.False(The("stone1") is { Destroyable.Destroying: true });

        // Whatever notes a time has to be put right as well; the bonus does it when the next one is taken.
        Daily.TakeReward();
        double now = State.Player.RealTime;
        Assert.DoesNotContain(Numbers(State.Player.TakeSnapshot(), ""), note => note.Value > now + Longest.TotalSeconds && note.Value < now + 2 * Year.TotalSeconds);
    }

    private static IEnumerable<KeyValuePair<string, double>> Numbers(object? value, string path) => value switch
    {
        double number => [new(path, number)],
        Table table => table.SelectMany(entry => Numbers(entry.Value, $"{path}/{entry.Key}")),
        List<object?> list => list.SelectMany(entry => Numbers(entry, path)),
        _ => [],
    };
}
