namespace MatchGame;

/// <summary>Works out the magic dust that a level pays: its points, and a bonus for what is left at its end.</summary>
public static class GameCurrencyController
{
    /// <summary>Stands for the dust of a level that pays none.</summary>
    public const int NoDust = -1;

    public static int GetGameCurrencyCount(bool addedTurns, bool addedSuperCells, bool addedStarCells)
    {
        if (!GameControllerBase.TutorialController.IsCalculatePoints)
            return NoDust;
        int dust = GameControllerBase.ScoreController.Points;
        if (GameControllerBase.ScoreController.IsSettled)
            return dust;

        // Magic time will turn each turn left into one of these. An estimate mustn't draw from the board's own stream, or replays would go astray.
        for (int turn = addedTurns ? GameControllerBase.Instance.TurnsLeftLogic : 0; turn > 0; turn--)
            dust += GetSuperCellCost(GameConfig.SuperCellsTypes[Rand.Range(0, GameConfig.SuperCellsTypes.Length)]);

        GameFieldController board = GameControllerBase.GameFieldController;
        if (addedSuperCells)
            foreach (CellView cell in board.FindCells(static cell => cell.Holds(ElementType.Super)))
                dust += cell.ElementView!.ElementModel is GameElementSuper super ? GetSuperCellCost(super.m_SuperElementType) : 0;
        if (addedStarCells)
            dust += GameConfig.MagicDustStar * board.FindCells(static cell => cell.Holds(ElementType.StarBonus)).Count;
        return dust;
    }

    public static int GetSuperCellCost(SuperElementType type) => type switch
    {
        SuperElementType.SmallLightning_h or SuperElementType.SmallLightning_v => GameConfig.MagicDustSmallLightning,
        SuperElementType.FireSpark => GameConfig.MagicDustFireSpark,
        SuperElementType.FireRing => GameConfig.MagicDustFireRing,
        SuperElementType.BigLightning_h or SuperElementType.BigLightning_v => GameConfig.MagicDustBigLightning,
        SuperElementType.SphereOfFire => GameConfig.MagicDustSphereOfFire,
        _ => 0,
    };
}
