namespace MatchGame;

/// <summary>Shows the player how to use a bonus star, as soon as one lies next to a chip.</summary>
public static class StarMonitor
{
    /// <summary>The step for the first star that can be swapped with a chip, best with one that the level asks for; null when there is none.</summary>
    public static TutorialStepDescription? FindStep(StarMonitorSettingsDescription monitor)
    {
        List<CellView> stars = GameControllerBase.GameFieldController.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.StarBonus));
        foreach (bool isTarget in (bool[])[true, false])
            foreach (CellView star in stars)
                foreach (CellView chip in StarBonusFindCandidateController.FindChipsBeside(star, isTarget))
                    return StepFor(monitor, star, chip);
        return null;
    }

    private static TutorialStepDescription StepFor(StarMonitorSettingsDescription monitor, CellView star, CellView chip) => new()
    {
        m_CreateFade = monitor.m_CreateFade,
        m_PressToContinue = monitor.m_PressToContinue,
        m_Dialog = new()
        {
            m_LocalizationId = monitor.m_Dialog?.m_LocalizationId ?? "",
            m_PreviewText = monitor.m_Dialog?.m_PreviewText ?? "",
            m_PercentX = 0.5f,
            m_PercentY = 0.2f,
        },
        m_HighlightedCells = [Open(star), Open(chip)],
        m_DoubleArrows =
        [
            new()
            {
                m_FirstElementX = star.CellModel.m_column,
                m_FirstElementY = star.CellModel.m_row,
                m_SecondElementX = chip.CellModel.m_column,
                m_SecondElementY = chip.CellModel.m_row,
            },
        ],
    };

    private static TutorialHighlightedCellDescription Open(CellView cell) => new() { m_CellRow = cell.CellModel.m_row, m_CellColumn = cell.CellModel.m_column };
}
