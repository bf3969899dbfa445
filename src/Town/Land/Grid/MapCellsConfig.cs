using System.Globalization;
using Quarrowfall.Town.Land.Locations;

namespace Quarrowfall.Town.Land.Grid;

/// <summary>
/// Reads the town's land from a drawing, resources/town/cells.txt, in which it lies as on the screen. It is a letter for each cell:
/// its district, the first one being a; a capital is water there. The drawing begins after the line "corner", which gives x - y of its first column
/// and x + y of its first line.
/// </summary>
public static class MapCellsConfig
{
    private const string Path = "town/cells";

    public static List<MapCellInfo> Load() => Read(Resources.Load<string>(Path) ?? throw new FileNotFoundException($"There is no {Path}."));

    public static List<MapCellInfo> Read(string drawing)
    {
        List<MapCellInfo> cells = [];
        int left = 0;
        int? sum = null;
        foreach (string line in drawing.Split('\n'))
        {
            if (sum is null)
            {
                if (line.Split(' ') is ["corner", var difference, var first])
                    (left, sum) = (int.Parse(difference, CultureInfo.InvariantCulture), int.Parse(first, CultureInfo.InvariantCulture));
                continue;
            }
            for (int i = 0; i < line.Length; i++)
                if (char.IsAsciiLetter(line[i]))
                    cells.Add(Read(line[i], left + i, sum.Value));
            sum--;
        }
        return cells;
    }

    private static MapCellInfo Read(char letter, int difference, int sum)
    {
        if ((difference + sum) % 2 != 0)
            throw new FormatException($"{Path}.txt: The \"{letter}\" at x - y = {difference}, x + y = {sum} lies between the cells of the town.");
        int location = char.ToLowerInvariant(letter) - 'a' + 1;
        return new(new((sum + difference) / 2, (sum - difference) / 2), (byte)(location * GameLocationsManager.LocationStep), char.IsAsciiLetterUpper(letter));
    }
}
