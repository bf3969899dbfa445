namespace MatchGame;

/// <summary>Pictures that exist once for each colour of the board, as "board/paw_red".</summary>
public static class ColorPictures
{
    /// <param name="thing">The file's name up to the colour.</param>
    /// <param name="color">None for the plain one.</param>
    /// <param name="part">What follows the colour: a level, or a part of the thing.</param>
    public static Sprite Of(string thing, GameElementColor.Color color, object? part = null)
    {
        string path = $"board/{thing}";
        if (color != GameElementColor.Color.None)
            path += $"_{color.ToString().ToLowerInvariant()}";
        if (part is not null)
            path += $"_{part}";
        return Resources.Load<Sprite>(path) ?? throw new FileNotFoundException("A picture of the board is missing.", path);
    }
}
