using MatchGame;

namespace Quarrowfall.Match3.Tests.Level;

public class TargetTests
{
    /// <summary>Sand that spreads raises the goal, but can't take a reached one back.</summary>
    [Fact]
    public void ATargetIsReachedByWhatTheRulesCountAndShownWhenThatHasLanded()
    {
        TargetBase target = new(TargetBase.Type.Sand, 2, "Sand");
        List<string> told = [];
        target.OnUpdateCount += () => told.Add(target.Progress);
        target.OnTargetComplete += () => told.Add("done");
        target.UpdateLogicTargetState();
        target.UpdatePenaltyTargetState();
        target.UpdateLogicTargetState();
        Assert.False(target.IsLogicStateComplete);
        target.UpdateLogicTargetState();
        target.UpdatePenaltyTargetState();
        target.UpdateLogicTargetState();
        Assert.Equal((true, false, true, 1, 1), (target.IsLogicStateComplete, target.IsViewStateComplete, target.IsFlyTargetElements, target.OverflowCount, target.Penalty));
        for (int landed = 0; landed < 4; landed++)
            target.UpdateViewTargetBase();
        Assert.Equal(["3", "2", "1", "done"], told);
        Assert.False(target.IsFlyTargetElements);
    }
}
