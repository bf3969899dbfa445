/*
 * Checks how lives come back, one in 1500 seconds up to 5, and how a time of unlimited lives runs
 * out. ChangeEnergy sets the number of lives and does not add to it. run.Play lets time pass in
 * the game, run.Leave while it is closed, and a negative Leave is a clock that was set back. The
 * times are compared exactly in most places, so the order of changes and waiting matters.
 */
namespace Quarrowfall.Player.Tests;

public sealed class EnergyTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void AMissingLifeComesBackInItsTime()
    {
        Assert.True(run.Player.Energy.IsEnergyFull);
        run.Play(1000);
        run.Player.Energy.ChangeEnergy(4);
        run.Play(600);
        run.Player.Energy.ChangeEnergy(3);
        // The 1000 seconds with full lives don't count. 600 of 1500 have passed since the first
        // loss, and losing another life doesn't restart the wait: 900 for the next one, and 900 +
        // 1500 until all are there.
        Assert.Equal((900, 2400), (run.Player.Energy.TimeLeftToZero(), run.Player.Energy.TimeLeftForFullEnergy));
        run.Play(905);
        Assert.Equal(4, run.Player.Energy.GetCurrentEnergy());
        // Numbers outside the range are taken as none and as full.
        run.Player.Energy.ChangeEnergy(-2);
        Assert.True(run.Player.Energy.IsEnergyOver);
        run.Player.Energy.ChangeEnergy(9);
        Assert.True(run.Player.Energy.IsEnergyFull);
    }

    [Fact]
    public void LivesComeBackWhileTheGameIsClosedAndNoWaitingIsLost()
    {
        run.Player.Energy.ChangeEnergy(1);
        run.Leave(1500 + 1400);
        // 2900 seconds give one life and 1400 towards the next. The following 110 complete that
        // one, and the 10 left over count for the third.
        Assert.Equal((2, 100), (run.Player.Energy.GetCurrentEnergy(), run.Player.Energy.TimeLeftToZero()));
        run.Leave(110);
        Assert.Equal((3, 1490), (run.Player.Energy.GetCurrentEnergy(), run.Player.Energy.TimeLeftToZero()));
        run.Leave(100_000);
        Assert.True(run.Player.Energy.IsEnergyFull);
        run.Player.Energy.ChangeEnergy(4);
        // What was left of the long absence isn't saved up once the lives are full: a new loss
        // waits its whole time.
        Assert.Equal(1500, run.Player.Energy.TimeLeftToZero());
    }

    [Fact]
    public void AClockThatWasSetBackCostsNoMoreThanOneLifesTime()
    {
        run.Player.Energy.ChangeEnergy(4);
        run.Leave(-86400);
        // The day backwards takes no life and doesn't lengthen the wait beyond 1500.
        Assert.Equal((4, 1500), (run.Player.Energy.GetCurrentEnergy(), run.Player.Energy.TimeLeftToZero()));
    }

    [Fact]
    public void UnlimitedLivesAddUpAndPassWhileTheGameIsClosed()
    {
        run.Player.Energy.ChangeEnergy(2);
        run.Player.Energy.OnEnergyInfinity(3600);
        run.Play(600);
        run.Player.Energy.OnEnergyInfinity(3600);
        // 3000 are left of the first hour, and the second is added to them.
        Assert.Equal(6600, run.Player.Energy.TimeLeftToZero());
        run.Player.Energy.ChangeEnergy(4);
        // While lives are unlimited the number reads 5, whatever is set.
        Assert.Equal(5, run.Player.Energy.GetCurrentEnergy());
        run.Leave(6000);
        Assert.Equal(600, run.Player.Energy.TimeLeftToZero());
        run.Leave(-86400);
        // Setting the clock back must not prolong the unlimited time.
        Assert.Equal(600, run.Player.Energy.TimeLeftToZero());
        run.Leave(700);
        Assert.False(run.Player.Energy.IsEnergyInfinity);
        // The player began with 2 lives; when the unlimited time ends they are full.
        Assert.True(run.Player.Energy.IsEnergyFull);
    }

    [Fact]
    public void UnlimitedLivesEndWhileThePlayerPlays()
    {
        run.Player.Energy.OnEnergyInfinity(600);
        run.Play(590);
        Assert.True(run.Player.Energy.IsEnergyInfinity);
        run.Play(20);
        Assert.False(run.Player.Energy.IsEnergyInfinity);
    }
}
