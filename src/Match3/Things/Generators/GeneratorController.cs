namespace MatchGame;

/// <summary>Has the level's generators refill the board while elements fall.</summary>
public sealed class GeneratorController : Component
{
    private readonly List<GeneratorView> m_slots = [];
    private GeneratorLimits limits = new([], new());

    public bool IsCellIsGeneratorCell(CellView cell) => m_slots.Exists(slot => slot.Cell == cell);

    /// <summary>Begins a level without generators.</summary>
    public void Init(IReadOnlyList<GlobalGeneratorSlotSettings> globalSettings, GameFieldControllerStats onBoard)
    {
        m_slots.Clear();
        limits = new(globalSettings, onBoard);
    }

    public void AddSlot(GeneratorView slot) => m_slots.Add(slot);

    /// <summary>Begins a fall: the generators take turns anew and draw when their rarer elements may come.</summary>
    public void Regenerate()
    {
        ShuffleGenerators();
        foreach (GeneratorView slot in m_slots)
            slot.Regenerate();
    }

    /// <summary>Lets every generator whose cell is free drop one element.</summary>
    /// <param name="excluded">Cells that take no further part in this step of the fall.</param>
    /// <param name="generated">Cells that have received an element.</param>
    public void GenerateForOneStep(HashSet<CellView> excluded, HashSet<CellView> generated)
    {
        int turn = GameControllerBase.Instance.CurrentTurn;
        limits.StartTurn(turn);
        foreach (GeneratorView slot in m_slots)
            if (!excluded.Contains(slot.Cell) && slot.GenerateOneElement(turn, limits))
            {
                excluded.Add(slot.Cell);
                generated.Add(slot.Cell);
            }
    }

    private void ShuffleGenerators()
    {
        for (int i = m_slots.Count - 1; i > 0; i--)
        {
            int other = Rand.Logic.Next(0, i);
            (m_slots[i], m_slots[other]) = (m_slots[other], m_slots[i]);
        }
    }
}
