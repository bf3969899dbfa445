namespace MatchGame;

/// <summary>The level's targets: counts what reaches them and says when the level is won.</summary>
public sealed class TargetController : Component
{
    /// <summary>A level shows up to two targets.</summary>
    public enum TargetType
    {
        Target1,
        Target2,
        TargetNone,
    }

    /// <summary>The counters of the board's panel, one for each target.</summary>
    [Setting] public TargetUIFormatter[] m_Formatters = [];

    /// <summary>The turn counter, to which won turns fly.</summary>
    [Setting] public Node chipMovesTransform = null!;

    /// <summary>Won turns on their way.</summary>
    private readonly List<Component> m_chipMovesFly = [];

    public List<TargetBase> Targets { get; } = [];

    /// <summary>Something is still on its way to its counter.</summary>
    public bool IsTargetElementsFly => Targets.Exists(static target => target.IsFlyTargetElements);

    /// <summary>The level is loaded.</summary>
    public void InitializeController(TargetDescription[] targets)
    {
        Targets.Clear();
        foreach (TargetDescription target in targets)
            Targets.Add(target.m_type switch
            {
                TargetBase.Type.Color6 => new Color6Target(target.m_color, target.m_quantity),
                _ when TargetLooks.Of(target.m_type).Layers.Length > 0 => new LayeredTarget(target.m_type, target.m_quantity, GameFieldControllerStatsKeyGenerator.GenerateKey(target)),
                _ => new TargetBase(target.m_type, target.m_quantity, GameFieldControllerStatsKeyGenerator.GenerateKey(target)),
            });
        ShowTargets(m_Formatters);
    }

    /// <summary>Gives each target one of some counters, and hides those left over.</summary>
    public void ShowTargets(TargetUIFormatter[] counters)
    {
        for (int i = 0; i < counters.Length; i++)
        {
            TargetBase? target = GetTarget((TargetType)i);
            counters[i].Object.SetActive(target is not null);
            if (target is not null)
                counters[i].Init(target);
        }
    }

    /// <summary>A single thing is missing, or at most a tenth of all that was asked for.</summary>
    public bool IsAlmostWon
    {
        get
        {
            int missing = Targets.Sum(static target => target.Goal - target.CountLogic);
            return missing <= Math.Max(1, Targets.Sum(static target => target.Goal) / 10);
        }
    }

    public TargetBase? GetTarget(TargetType slot) => (int)slot < Targets.Count ? Targets[(int)slot] : null;

    /// <summary>The first target that counts a key and still wants more.</summary>
    public bool TryFindOpenTarget(string key, out TargetType slot)
    {
        int index = Targets.FindIndex(target => target.Key == key);
        slot = index < 0 ? TargetType.TargetNone : (TargetType)index;
        return index >= 0 && !Targets[index].IsLogicStateComplete;
    }

    /// <summary>The counter that shows a target.</summary>
    public Node GetTargetTransform(TargetType slot) => m_Formatters[(int)slot].m_root;

    /// <summary>The board's rules have destroyed something of this key.</summary>
    public void UpdateLogicStateTargets(string key) => Update(key, static target => target.UpdateLogicTargetState());

    /// <summary>Something of this key has landed in its counter.</summary>
    public void UpdateViewStateTargets(string key) => Update(key, static target => target.UpdateViewTargetBase());

    public bool IsLogicStatesTargetsCompleted() => Targets.TrueForAll(static target => target.IsLogicStateComplete);

    /// <summary>Nothing flies to the panel any more.</summary>
    public bool AreVisualStatesUpdated()
    {
        m_chipMovesFly.RemoveAll(static chip => chip == null);
        return !IsTargetElementsFly && m_chipMovesFly.Count == 0;
    }

    public Node GetChipTarget() => chipMovesTransform;

    public void AddChip(Component view) => m_chipMovesFly.Add(view);

    public void RemoveChip(Component view) => m_chipMovesFly.Remove(view);

    public void ForceCompleteTargets() => Targets.ForEach(static target => target.ForceComplete());

    public void Clear()
    {
        foreach (TargetUIFormatter counter in m_Formatters)
            counter.Clear();
        Targets.Clear();
        m_chipMovesFly.Clear();
    }

    private void Update(string key, Action<TargetBase> update)
    {
        if (GameControllerBase.Instance.State == GameController.GameState.FinishGame)
            return;
        foreach (TargetBase target in Targets)
            if (target.Key == key)
                update(target);
    }
}
