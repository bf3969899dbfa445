namespace MatchGame;

/// <summary>Teaches what is new in a level, on its board.</summary>
public sealed class TutorialController : Component
{
    /// <summary>A step is being shown; the player can only do what it asks for.</summary>
    public bool IsActivate => false;

    public void Prepare(TutorialDescription? tutorial) => PatternsDescription.PreparePatterns(tutorial?.m_GlobalSettings?.m_BonusesActivity);

    public bool IsClickAllowedForCell(CellView cell) => true;

    /// <summary>The player has done what the step asked for.</summary>
    public void FinishTutorialStep()
    {
    }

    /// <summary>The board rests: the next step may begin.</summary>
    public void TryUpdate()
    {
    }
}
