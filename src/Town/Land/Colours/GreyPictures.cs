namespace Quarrowfall.Town.Land.Colours;

/// <summary>How things look under the curse: pictures of the same names and sizes in a folder of their own. What has none there keeps its colours.</summary>
internal static class GreyPictures
{
    private const string Town = "town/", Folder = "town/hush/";

    private static readonly Dictionary<Sprite, Sprite?> Known = [];

    public static Sprite? Of(Sprite picture)
    {
        if (Known.TryGetValue(picture, out Sprite? grey))
            return grey;
        string path = picture.Path.StartsWith(Town, StringComparison.Ordinal) ? Folder + picture.Path[Town.Length..] : "";
        return Known[picture] = Resources.Has<Sprite>(path) ? Resources.Load<Sprite>(path) : null;
    }
}
