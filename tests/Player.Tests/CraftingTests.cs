/*
 * Follows crafting orders through time that passes in play and time that passes while the game is
 * closed. Orders are added to a queue with their seconds; run.Play and run.Leave move the time on,
 * and a finished order shows up as a bonus of the player. After Leave the tests play on for a
 * moment before they look at the results.
 */
using Game;

namespace Quarrowfall.Player.Tests;

public sealed class CraftingTests : IDisposable
{
    private const int StepPlus = (int)BonusType.StepPlus1, Bomb = (int)BonusType.BombCross;

    private readonly GameRun run = new();

    /// <summary>
    /// Looked up anew at every use, so that a test never holds on to a queue from before run.Leave.
    /// </summary>
    private BonusesCrafting Queue => run.Player.Bonuses.Craftings[0];

    public void Dispose() => run.Dispose();

    [Fact]
    public void OrdersAreMadeOneAfterTheOtherAlsoWhileTheGameIsClosed()
    {
        Queue.Add(StepPlus, 600);
        Queue.Add(Bomb, 300);
        Assert.False(Queue.CanCraft);
        run.Play(500);
        // 900 seconds were ordered and 500 have passed. The range leaves room for the length of
        // the steps in which time is played.
        Assert.InRange(Queue.GetCraftTotalTime(), 400, 405);
        run.Leave(200);
        run.Play(1);
        Assert.Equal((1, 0), (run.Player.Bonuses[BonusType.StepPlus1], run.Player.Bonuses[BonusType.BombCross]));
        // After some 700 seconds the first order is done and its surplus of 100 has gone into the
        // second, which leaves about 200 of 300.
        Assert.InRange(Queue.Craftings[0].CurentLeftTime, 190, 205);
        run.Leave(1000);
        run.Play(1);
        Assert.Equal((1, 1, 0), (run.Player.Bonuses[BonusType.StepPlus1], run.Player.Bonuses[BonusType.BombCross], Queue.Craftings.Count));
    }

    [Fact]
    public void APausedOrderKeepsWhatIsDoneOfIt()
    {
        Queue.Add(StepPlus, 600);
        run.Play(300);
        Queue.PauseCraft();
        run.Leave(5000);
        run.Play(100);
        float left = Queue.Craftings[0].CurentLeftTime;
        // About 300 were left at the pause; neither the 5000 seconds away nor the 100 in play may
        // shorten that.
        Assert.InRange(left, 295, 306);
        Queue.ResuseCarft();
        run.Play(100);
        Assert.Equal(left - 100, Queue.Craftings[0].CurentLeftTime, 0.1);
        run.Play(210);
        Assert.Equal(1, run.Player.Bonuses[BonusType.StepPlus1]);
    }

    [Fact]
    public void ResumingWhatWasNeverPausedChangesNothing()
    {
        // The queue is still empty, so this pause has nothing to hold and must not affect the
        // order added next.
        Queue.PauseCraft();
        Queue.Add(StepPlus, 600);
        run.Play(5);
        Queue.ResuseCarft();
        run.Play(610);
        Assert.Equal(1, run.Player.Bonuses[BonusType.StepPlus1]);
    }

    [Fact]
    public void AdvantagesEndAtLevel3()
    {
        run.Player.PassiveBonuses[PassiveBonusType.Mining] = 3;
        run.Player.PassiveBonuses.Craftings[0].Add((int)PassiveBonusType.Mining, 1000);
        // The order is finished although the level is already 3; the reward must not lift it to 4.
        run.Player.PassiveBonuses.Craftings[0].FinishAll();
        Assert.Equal(3, run.Player.PassiveBonuses[PassiveBonusType.Mining]);
    }
}
