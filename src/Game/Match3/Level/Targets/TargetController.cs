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

    /// <summary>Where things fly that count for a target, one counter for each.</summary>
    [Setting] public SceneObject[] m_Counters = [];

    public List<TargetBase> Targets { get; } = [];

    public void InitializeController(TargetDescription[] targets)
    {
        Targets.Clear();
        foreach (TargetDescription target in targets)
            Targets.Add(target.m_type == TargetBase.Type.Color6
                ? new Color6Target(target.m_color, target.m_quantity)
                : new TargetBase(target.m_type, target.m_quantity, GameFieldControllerStatsKeyGenerator.GenerateKey(target)));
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
    public Node GetTargetTransform(TargetType slot) => m_Counters[(int)slot].Node;

    /// <summary>The board's rules have destroyed something of this key.</summary>
    public void UpdateLogicStateTargets(string key) => Update(key, static target => target.UpdateLogicTargetState());

    /// <summary>Something of this key has landed in its counter.</summary>
    public void UpdateViewStateTargets(string key) => Update(key, static target => target.UpdateViewTargetBase());

    public bool IsLogicStatesTargetsCompleted() => Targets.TrueForAll(static target => target.IsLogicStateComplete);

    public bool IsTargetElementsFly => Targets.Exists(static target => target.IsFlyTargetElements);

    private void Update(string key, Action<TargetBase> update)
    {
        if (GameControllerBase.Instance.State == GameController.GameState.FinishGame)
            return;
        foreach (TargetBase target in Targets)
            if (target.Key == key)
                update(target);
    }
}
