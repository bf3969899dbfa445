namespace MatchGame;

/// <summary>
/// What has to be collected to win a level. The level is decided by what the board's rules have counted;
/// the player sees a second count, which follows when the collected things have landed in it.
/// </summary>
public class TargetBase(TargetBase.Type type, int quantity, string key)
{
    public enum Type
    {
        None = 0,
        Balloon = 1,
        Box = 2,
        Carpet = 3,
        Color6 = 4,
        Stone = 5,
        Unicorn = 6,
        Weight = 7,
        LightStar = 8,
        Diamond = 9,
        Sand = 10,
        CrystalBall = 11,
        PearlBank = 12,
        Bear = 13,
        MultilevelStone = 14,
        Flower = 15,
        Gift = 16,
        Chest = 17,
    }

    /// <summary>The shown count or the goal has changed.</summary>
    public Action? OnUpdateCount { get; set; }

    public Action? OnTargetComplete { get; set; }

    public Type TargetType => type;

    /// <summary>The statistics key of what counts for the target.</summary>
    public string Key => key;

    public int Quantity => quantity;
    public int CountLogic { get; private set; }
    public int CountView { get; private set; }

    /// <summary>Collected after the goal was reached.</summary>
    public int OverflowCount { get; private set; }

    /// <summary>What spreading sand has added to the goal.</summary>
    public int Penalty { get; private set; }

    public int Goal => Quantity + Penalty;

    public bool IsLogicStateComplete => CountLogic >= Goal;
    public bool IsViewStateComplete => CountView >= Goal;

    /// <summary>Something is still on its way to the counter.</summary>
    public bool IsFlyTargetElements => CountLogic != CountView;

    /// <summary>What the player sees of the target.</summary>
    public virtual Sprite? Icon => TargetLooks.Of(type).Icon;

    /// <summary>The term that says in a few words what to do.</summary>
    public string SmallDescription => TargetLooks.Of(type) is var look && quantity == 1 && look.TermForOne != "" ? look.TermForOne : look.Term;

    /// <summary>What is still missing, as the player sees it.</summary>
    public string Progress => (Goal - CountView).ToString();

    public void UpdateLogicTargetState()
    {
        if (IsLogicStateComplete)
            OverflowCount++;
        else
            CountLogic++;
    }

    public void UpdateViewTargetBase()
    {
        if (IsViewStateComplete)
            return;
        CountView++;
        if (!IsViewStateComplete)
        {
            OnUpdateCount?.Invoke();
            return;
        }
        CountLogic = CountView;
        OnTargetComplete?.Invoke();
    }

    /// <summary>Raises the goal, unless it was reached already. At twice its number it stops, so that whoever falls behind can catch up.</summary>
    public void UpdatePenaltyTargetState()
    {
        if (IsLogicStateComplete || Penalty == Quantity)
            return;
        Penalty++;
        OnUpdateCount?.Invoke();
    }

    public void ForceComplete()
    {
        Penalty = 0;
        CountLogic = CountView = Quantity;
        OnTargetComplete?.Invoke();
    }
}
