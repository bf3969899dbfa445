/*
 * Searches a level for its first problem and describes it in a sentence. FindMissingPart goes
 * first and makes sure that the main lists exist and that those kept by cell have the right
 * length; the other checks rely on this when they use the lists without a test for null. Those
 * checks are lazy iterators chained in a fixed order, and FindProblem takes one message from them,
 * so nothing behind the first problem runs. What concerns an element by itself is asked of
 * ElementCheck, while places, amounts and settings are judged here.
 */
namespace MatchGame;

/// <summary>
/// Looks through a level before anything is built from it. Levels can come from a download, and a wrong one would fail in the middle of the game.
/// </summary>
public sealed class LevelCheck(GameFieldDescription level)
{
    private const int Rows = GameConfig.m_MaxFieldHeight, Columns = GameConfig.m_MaxFieldWidth, CellCount = Rows * Columns;

    /// <summary>More of one element than a level could ever use; a larger number is a mistake or an attack on the memory.</summary>
    private const int MaxQuantity = 1000;

    /// <summary>The weights of a table are added up.</summary>
    private const int MaxWeight = 1_000_000;

    /// <summary>
    /// A level without settings gets empty ones, whose targets are null, so CheckSettings passes it
    /// without a word.
    /// </summary>
    private readonly LevelSettingsDescription settings = level.m_levelSettings ?? new();

    /// <summary>
    /// Made together with this object, so before FindMissingPart has run: its constructor gets a
    /// level whose lists may still be null.
    /// </summary>
    private readonly ElementCheck elements = new(level);

    /// <summary>The first thing that is wrong; null for a good level.</summary>
    public string? FindProblem() => FindMissingPart() ?? FindProblems().FirstOrDefault();

    private string? FindMissingPart()
    {
        if (level.m_Cells is null || level.m_Elements is null || level.m_Generators is null || level.m_GlobalGeneratorsSettings is null)
            return "cells, elements, generators or global generator settings are missing";
        if (level.m_Cells.Length != CellCount || level.m_Elements.Length != CellCount)
            return $"there must be {CellCount} cells and elements, not {level.m_Cells.Length} and {level.m_Elements.Length}";
        // The pattern doesn't match null, so a level without catchers passes, while an empty list
        // is refused.
        return level.m_Catchers is { Length: not CellCount } ? $"there must be {CellCount} catchers or none" : null;
    }

    /// <summary>
    /// CheckCells has to stay in front: the later checks look a cell up by its index and trust that
    /// it is the cell of that row and column.
    /// </summary>
    private IEnumerable<string> FindProblems() =>
        CheckCells().Concat(CheckElements()).Concat(CheckOpenElements()).Concat(CheckGenerators()).Concat(CheckFurniture()).Concat(CheckSettings());

    private IEnumerable<string> CheckCells()
    {
        // The index alone decides the place: with 12 columns, cell 14 must say row 1 (14 / 12) and
        // column 2 (14 % 12).
        for (int i = 0; i < CellCount; i++)
            if (level.m_Cells![i].m_row != i / Columns || level.m_Cells[i].m_column != i % Columns)
                yield return $"cell {i} says that it lies at {At(level.m_Cells[i].m_row, level.m_Cells[i].m_column)}";
    }

    private IEnumerable<string> CheckElements()
    {
        // Water is each conveyor cell that has no lily on it; an element may stand on a conveyor
        // only where a lily carries it.
        HashSet<(int, int)> taken = [], water = [.. (level.m_Conveyors ?? []).Select(static cell => (cell.Row, cell.Column))];
        water.ExceptWith((level.m_WaterLilies ?? []).Select(static lily => (lily.Row, lily.Column)));
        foreach (ElementDescription element in level.m_Elements!)
        {
            string what = $"the {element.m_type} at {At(element.m_Row, element.m_Column)}";
            // These two claim no cell: they skip the tests for sharing and water and aren't shown
            // to ElementCheck.
            if (element.m_type is ElementType.Empty or ElementType.Ice)
            {
                // A hole will do, since nothing is put there.
                if (!IsOnBoard(element.m_Row, element.m_Column))
                    yield return $"{what} lies outside the board";
                continue;
            }
            // The order counts, since Add also claims the cell: an element outside the playable
            // cells claims none, and the second one in a cell is the one reported.
            if (!IsPlayable(element.m_Row, element.m_Column))
                yield return $"{what} stands in no cell";
            else if (!taken.Add((element.m_Row, element.m_Column)))
                yield return $"{what} shares its cell with another element";
            else if (water.Contains((element.m_Row, element.m_Column)))
                yield return $"{what} lies in the water without a lily";
            if (elements.FindProblem(element) is { } problem)
                yield return $"{what} {problem}";
        }
    }

    private IEnumerable<string> CheckOpenElements()
    {
        // Kept apart from the random pool because only what clocks make must be a single thing;
        // amounts and the elements themselves are checked for both below.
        ElementQuantity[] made = [.. level.m_WhiteClock ?? [], .. level.m_BlackClock ?? []];
        foreach (ElementQuantity entry in made)
            if (!ElementCheck.IsSingleThing(entry.Description))
                yield return $"clocks can't put a {entry.Description.m_type} on the board";
        foreach (ElementQuantity entry in (ElementQuantity[])[.. level.m_RandomElements ?? [], .. made])
            if (entry.Quantity is < 0 or > MaxQuantity)
                yield return $"{entry.Quantity} of {entry.Description.m_type} is no sensible number";
            else if (elements.FindProblem(entry.Description) is { } problem)
                yield return $"the random {entry.Description.m_type} {problem}";

        int open = level.m_Elements!.Count(static element => element.m_type == ElementType.RandomElement);
        // Sum throws on overflow, but whoever gets this far has seen no bad quantity, so each is
        // from 0 to 1000. Quantities of 2 and 1 serve three open cells; a fourth would be
        // reported. Without a pool the sum is 0.
        int inPool = (level.m_RandomElements ?? []).Sum(static entry => entry.Quantity);
        if (open > inPool)
            yield return $"{open} cells draw from a pool of {inPool} random elements";

        RandomColorDescription[] colors = level.m_RandomColors ?? [];
        // A bad entry is reported even if no cell draws a colour. The total matters only when an
        // element, or what is stored in one, has an open colour: it must then lie between 1 and
        // int.MaxValue. It is added up as long, so two weights of 1,500,000,000 give 3,000,000,000
        // and are refused instead of wrapping round.
        if (Array.Exists(colors, static color => color.m_weight < 0 || color.m_color == GameElementColor.Color.None))
            yield return "a random colour has no colour or a negative weight";
        else if (colors.Sum(static color => (long)color.m_weight) is 0 or > int.MaxValue && Array.Exists(level.m_Elements!, static element =>
            element.m_type is ElementType.RandomColor or ElementType.RandomColorAndBear
            || element.m_storedType is ElementType.RandomColor or ElementType.RandomColorAndBear))
            yield return "there are no weights for the random colours";
    }

    private IEnumerable<string> CheckGenerators()
    {
        foreach (GeneratorDescription generator in level.m_Generators!)
        {
            string what = $"the generator at {At(generator.m_Row, generator.m_Column)}";
            if (!IsPlayable(generator.m_Row, generator.m_Column))
                yield return $"{what} stands in no cell";
            // Steps of 0 to 0 pass, as they set no rhythm; 3 to 2 fails. ToElement puts the drop
            // into its secrets box first, so ElementCheck judges what really falls.
            foreach (GeneratorDropElementDescription drop in generator.m_StepElements.SelectMany(static step => step.m_DropElements))
                if (drop.m_Weight is < 0 or > MaxWeight)
                    yield return $"{what} has a weight of {drop.m_Weight}";
                else if (drop.MinDropSteps < 0 || drop.MinDropSteps > drop.MaxDropSteps || drop.MaxDropSteps > MaxQuantity)
                    yield return $"{what} drops a {drop.m_ElementType} every {drop.MinDropSteps} to {drop.MaxDropSteps} steps";
                else if (elements.FindProblem(drop.ToElement()) is { } problem)
                    yield return $"{what} drops a {drop.m_ElementType} that {problem}";
        }
    }

    private IEnumerable<string> CheckFurniture()
    {
        // Chains may also run across a corner; fences may not, as they stand between two cells
        // that share a side. Neither asks whether the cells are holes, but both ends of a portal
        // must be playable.
        foreach (ChainDescription chain in level.m_Chains ?? [])
            if (!AreNeighbours(chain.m_FirstElementRow, chain.m_FirstElementColumn, chain.m_SecondElementRow, chain.m_SecondElementColumn, acrossCorners: true))
                yield return $"the chain at {At(chain.m_FirstElementRow, chain.m_FirstElementColumn)} joins no neighbours";
        foreach (FenceDescription fence in level.m_Fences ?? [])
            if (!AreNeighbours(fence.m_FirstElementRow, fence.m_FirstElementColumn, fence.m_SecondElementRow, fence.m_SecondElementColumn))
                yield return $"the fence at {At(fence.m_FirstElementRow, fence.m_FirstElementColumn)} parts no neighbours";
        foreach (PortalDescription portal in level.m_Portals ?? [])
            if (!IsPlayable(portal.m_EntryRow, portal.m_EntryColumn) || !IsPlayable(portal.m_ExitRow, portal.m_ExitColumn))
                yield return $"the portal at {At(portal.m_EntryRow, portal.m_EntryColumn)} misses one of its cells";

        (string What, IEnumerable<(int Row, int Column)> Places)[] cells =
        [
            ("ice", (level.m_Ice ?? []).Select(static ice => (ice.m_row, ice.m_column))),
            ("conveyor", (level.m_Conveyors ?? []).Select(static cell => (cell.Row, cell.Column))),
            ("water lily", (level.m_WaterLilies ?? []).Select(static cell => (cell.Row, cell.Column))),
            ("fox carpet", (level.m_FoxCarpets ?? []).Select(static cell => (cell.Row, cell.Column))),
            ("catcher", (level.m_Catchers ?? []).Select(static catcher => (catcher.m_Row, catcher.m_Column))),
        ];
        // These may lie over holes, so being on the board is enough. Only ice and conveyors are
        // also kept off the cells of a gift.
        foreach ((string what, IEnumerable<(int Row, int Column)> places) in cells)
            foreach ((int row, int column) in places)
                if (!IsOnBoard(row, column))
                    yield return $"there is {what} at {At(row, column)}, outside the board";
                else if (what is "ice" or "conveyor" && elements.IsGiftAt(row, column))
                    yield return $"there is {what} at {At(row, column)}, where a gift lies";
        if ((level.m_WaterLilies ?? []).Distinct().Count() != (level.m_WaterLilies ?? []).Length)
            yield return "two water lilies float in one cell";
    }

    private IEnumerable<string> CheckSettings()
    {
        // A level without targets is no problem here; LevelSource.FindPlayable turns it down
        // itself and goes on to the next source.
        if (settings.m_targets is null)
            yield break;
        // The number is an index into the tiers, so the last good one is their count less one.
        if (settings.m_IndexOfTier < 0 || settings.m_IndexOfTier >= GameConfig.m_BonusStarTiers.Length)
            yield return $"there is no star energy number {settings.m_IndexOfTier}";
        if (settings is not { m_Type: LevelSettingsDescription.LevelType.TurnsLimit, m_Turns: > 0 })
            yield return "the player gets no turns";
        if (settings.m_targets.Length is 0 or > (int)TargetController.TargetType.TargetNone)
            yield return $"there are {settings.m_targets.Length} targets";
        foreach (TargetDescription target in settings.m_targets)
            if (target.m_type is TargetBase.Type.None or TargetBase.Type.Unicorn or TargetBase.Type.Gift)
                yield return $"nothing on the board counts for the target {target.m_type}";
            else if (target.m_quantity <= 0)
                yield return $"the target {target.m_type} asks for {target.m_quantity}";
    }

    /// <summary>
    /// The board test must come first: row 1, column -1 would give index 11, which is a real cell
    /// at the end of row 0.
    /// </summary>
    private bool IsPlayable(int row, int column) => IsOnBoard(row, column) && !BoardBuilder.IsHole(level.m_Cells![row * Columns + column]);

    private static bool AreNeighbours(int row, int column, int otherRow, int otherColumn, bool acrossCorners = false)
    {
        // From (2, 3) to (3, 4) both steps are 1 and their sum is 2: good for a chain, not for a
        // fence. A cell is no neighbour of itself, as the sum is 0.
        int up = Math.Abs(row - otherRow), right = Math.Abs(column - otherColumn);
        return IsOnBoard(row, column) && IsOnBoard(otherRow, otherColumn) && (up + right == 1 || acrossCorners && up == 1 && right == 1);
    }

    private static bool IsOnBoard(int row, int column) => row is >= 0 and < Rows && column is >= 0 and < Columns;

    private static string At(int row, int column) => $"row {row}, column {column}";
}
