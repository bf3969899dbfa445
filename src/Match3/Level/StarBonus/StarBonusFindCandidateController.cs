namespace MatchGame;

/// <summary>Chooses where a bonus star may land, and what it destroys when it is fired.</summary>
public static class StarBonusFindCandidateController
{
    /// <summary>Cells with a chip beside them, which the star could be swapped with; on request a chip that the level asks for.</summary>
    public static List<CellView> FindVictimWithColorNear(bool isFindTargetColor, ICollection<CellView>? execList) =>
        FindPlaces(execList, cell => cell.IsCellEmpty || cell.TakesStar())
            .FindAll(cell => FindChipsBeside(cell, isFindTargetColor).Any());

    /// <summary>The chips that a star in this cell could be swapped with; on request only those that the level asks for.</summary>
    public static IEnumerable<CellView> FindChipsBeside(CellView star, bool isFindTargetColor) =>
        star.Neighbours().Where(beside => beside.HasFreeElement() && beside.Holds(ElementType.Color6) && (!isFindTargetColor || beside.IsColorTarget())
            && !GameControllerBase.FenceController.CheckFence(star, beside));

    /// <summary>Chips if there are any, else stones, else empty cells.</summary>
    public static List<CellView>? FindVictim(ICollection<CellView>? execList)
    {
        foreach (Func<CellView, bool> isWanted in (Func<CellView, bool>[])
        [
            static cell => cell.TakesStar() && MatchColors.Of(cell) != GameElementColor.Color.None,
            static cell => cell.TakesStar(),
            static cell => cell.IsCellEmpty,
        ])
            if (FindPlaces(execList, isWanted) is { Count: > 0 } places)
                return places;
        return null;
    }

    public static List<CellView> FindRemoveElement(GameElementColor.Color color) =>
        GameControllerBase.GameFieldController.FindCells(cell => MatchColors.Of(cell) == color);

    private static List<CellView> FindPlaces(ICollection<CellView>? used, Func<CellView, bool> isWanted) =>
        GameControllerBase.GameFieldController.FindCells(cell => !cell.CellModel.IsHole() && used?.Contains(cell) != true
            && !GameControllerBase.BlockerController.IsCellUnderBlocker(cell)
            && GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(cell) && isWanted(cell));
}
