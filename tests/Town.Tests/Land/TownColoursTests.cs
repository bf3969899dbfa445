using System.Numerics;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Tests.Land;

public sealed class TownColoursTests : PlayedTown
{
    /// <summary>Where the plan had a mailbox beside the player's house and has a well far from it; and where only a player can have put a lantern.</summary>
    private static readonly Cell Near = new(43, 52), Far = new(43, 43), Own = new(60, 60);

    [Fact]
    public void ARestoredHouseBringsColourToWhatStandsAroundIt()
    {
        List<object?> things = [Record("b_playerHouse", 39, 52, 0), Record("d_mailbox", Near.X, Near.Y), Record("d_well", Far.X, Far.Y), Record("d_lantern", Own.X, Own.Y)];
        ComeBack(things);
        Assert.Equal((0, 0, 1), Colours());

        Place.BuildReward("b_playerHouse", new(39, 52), 1);
        Host.Run(5);
        Assert.Equal((1, 0, 1), Colours());

        // It isn't saved, but follows from the house: old players have what they have earned.
        ComeBack();
        Assert.Equal((1, 0, 1), Colours());
    }

    /// <summary>Between two restored houses lie many minutes. Each level on the way shall be seen in the town.</summary>
    [Fact]
    public void EachLevelThatIsWonForAHouseBringsSomeColourBackToIt()
    {
        List<object?> things = [Record("b_playerHouse", 39, 52, 0), Record("d_mailbox", Near.X, Near.Y), Record("d_well", Far.X, Far.Y), Record("d_lantern", Own.X, Own.Y)];
        ComeBack(things);
        MapObject house = Place.MapObjectsController.FindExistingObject("b_playerHouse")!;
        int[] reaches = [.. new[] { 0, 0.5f, 1 }.Select(won =>
        {
            Place.Colours.Kindle(house, won);
            Host.Run(5);
            return Enumerable.Range(0, 20).Count(cells => Place.Colours.At(house.Cell.Position + house.Middle + new Vector2(Cell.HalfWidth, Cell.HalfHeight) * cells / 2, 0.1f) > 0.5f);
        })];
        Assert.True(reaches[0] < reaches[1] && reaches[1] < reaches[2], string.Join(", ", reaches));
        Place.BuildReward("b_playerHouse", new(39, 52), 1);
        Host.Run(5);
        Assert.Equal((1, 0, 1), Colours());
    }

    private static (float Near, float Far, float Own) Colours() => (ColourAt(Near), ColourAt(Far), ColourAt(Own));

    private static float ColourAt(Cell cell) => Place.Colours.ColourOf(Place.MapCellsController.GetObject(cell)!);
}
