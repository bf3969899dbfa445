namespace Quarrowfall.Town.Land.Colours;

/// <summary>How the town's things look at other times: pictures of the same names and sizes in a folder of their own. What has none there stays as it is.</summary>
internal sealed class OtherPictures(string folder)
{
    private const string Town = "town/";

    public static readonly OtherPictures UnderTheCurse = new("town/hush/"), InWinter = new("town/winter/");

    private readonly Dictionary<Sprite, Sprite?> known = [];

    public Sprite? Of(Sprite picture)
    {
        if (known.TryGetValue(picture, out Sprite? other))
            return other;
        string path = picture.Path.StartsWith(Town, StringComparison.Ordinal) ? folder + picture.Path[Town.Length..] : "";
        return known[picture] = Resources.Has<Sprite>(path) ? Resources.Load<Sprite>(path) : null;
    }
}
