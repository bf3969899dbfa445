using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Land.Shop;

namespace Citizens;

/// <summary>Leads the player to where he can get what somebody wishes for: to a thing of the town that can become it, or into the shop.</summary>
internal static class WayToWish
{
    private const int FirstLevel = 1;
    private const float Zoom = 4, FlightTime = 0.5f;

    /// <summary>So many things are compared, and with what is no farther away than this.</summary>
    private const int Choice = 8;
    private const float FarthestCover = 3;

    private static readonly Vector2[] Parts = [new(0.25f, 0.25f), new(0.75f, 0.25f), new(0.5f, 0.5f), new(0.25f, 0.75f), new(0.75f, 0.75f)];

    /// <summary>From the corner of a thing to what the camera looks at.</summary>
    private const int Beside = 2;

    /// <summary>What stands in the town and can be rebuilt into it.</summary>
    public static IEnumerable<MapObject> InTown(Map map, string identifier) => map.MapObjectsController.Objects.Where(thing =>
        !thing.newCreated && !thing.Destroyable.Destroying && map.MapCellsController.IsOpen(thing.Cell)
        && (BottomPanelController.AreFormsOffered && thing.possibleUpgrades.Contains(identifier) || thing.possibleSkins.Contains(identifier)));

    /// <summary>Of the nearest things the one that the player can see best. Null when there is none.</summary>
    public static MapObject? ChooseToShow(Map map, IEnumerable<MapObject> things) =>
        things.OrderBy(thing => Vector2.DistanceSquared(thing.Cell.Position, map.mapPanZoom.Position)).Take(Choice).OrderBy(CoveredParts).FirstOrDefault();

    /// <summary>How many of some points of its picture lie behind something else.</summary>
    private static int CoveredParts(MapObject thing)
    {
        Rect picture = thing.CurrentLevel.Picture.LocalBounds;
        Vector2[] points = [.. Parts.Select(part => thing.Cell.Position + picture.Min + picture.Size * part)];
        return thing.Map.MapObjectsController.Objects
            .Where(other => other != thing && other.Node.LocalPosition.Z < thing.Node.LocalPosition.Z && Vector2.Distance(other.Cell.Position, thing.Cell.Position) < FarthestCover)
            .Sum(other => other.Object.Get<MapObjectTouch>() is { } shape ? points.Count(point => shape.Contains(point - other.Cell.Position)) : 0);
    }

    public static Cost? PriceOf(string identifier) => GameMapObjectsConfig.Instance.GetCost(identifier, FirstLevel, CostType.Build);

    public static bool IsSold(MapObject template) =>
        template.isDecoration && !template.isAppearing && !template.isGroundObject && PriceOf(template.identifier) is { ShowInStore: true };

    /// <summary>Closes a window and shows something of the town, selected.</summary>
    public static void ShowInTown(string window, MapObject thing)
    {
        Map map = thing.Map;
        DialogsManager.GetWindowFSMLumoUI(window).Hide();
        map.Run(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(map.mapPanZoom.Visit(Zoom, thing.Cell.Plus(Beside, Beside).Position, FlightTime));

            // Somebody may have come meanwhile, or the player may have the next thing in his hand.
            if (thing != null && !Stage.Current.IsTaken && !map.IsPlacing)
                map.MapObjectsController.Select(thing);
        }
    }

    /// <summary>Closes a window and opens the shop where it sells something.</summary>
    public static void ShowInShop(string window, string identifier)
    {
        DialogsManager.GetWindowFSMLumoUI(window).Hide();
        Map.Instance!.Run(Stage.Current.Show(Act.Wanted, () => DecorationsWindow.ScrollToDecoration(identifier, PriceOf(identifier)?.Currency.ShopType switch
        {
            ShopGroup.Lanterns_Benches => ShopTab.Lanterns,
            ShopGroup.Statues_Fountains => ShopTab.Statues,
            _ => ShopTab.Trees,
        })));
    }
}
