using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Particles;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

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

    /// <summary>Between two houses lie many minutes. Each level on the way shall be seen in the town, whether a ruin is restored, a house rises or a new one comes.</summary>
    [Theory]
    [InlineData("b_playerHouse", 39, 52, 0)]
    [InlineData("b_playerHouse", 39, 52, 1)]
    [InlineData("b_masterHouse_emerald", 63, 58, -1)]
    public void EachLevelThatIsWonForAHouseBringsSomeColourBackToIt(string id, int x, int y, int standing)
    {
        ComeBack(standing < 0 ? [Record("d_well", Far.X, Far.Y)] : [Record(id, x, y, standing)]);
        BuildingDescription promised = new(id) { Position = new(x, y), Level = Math.Max(standing + 1, 1), IsUpgrade = standing >= 0 };
        Vector2 middle = promised.Position.Position + MapObjectsController.FindObject(id)!.Middle;
        List<int> reaches = [];
        foreach (float won in (float[])[0, 0.5f, 1])
        {
            Place.Colours.Kindle(promised, won);
            Measure();
        }
        Place.BuildReward(id, promised.Position, promised.Level);
        Measure();
        Assert.True(reaches.Zip(reaches.Skip(1)).All(static pair => pair.First < pair.Second), string.Join(", ", reaches));

        void Measure()
        {
            Host.Run(5);
            reaches.Add(Enumerable.Range(0, 80).Count(step => Place.Colours.At(middle + new Vector2(Cell.HalfWidth, Cell.HalfHeight) * step / 4, 0.1f) > 0.5f));
        }
    }

    /// <summary>People stop and look where colour sets out, so it mustn't where they would look at nothing.</summary>
    [Theory]
    [InlineData(43, 56, 0)]
    [InlineData(63, 58, 1)]
    public void ColourSetsOutOnlyWhereTheGroundHasNoneYet(int x, int y, int expected)
    {
        ComeBack([Record("b_playerHouse", 39, 52, 3)]);
        int times = 0;
        Place.Colours.Spreading += _ => times++;
        Place.Colours.Kindle(new("b_masterHouse_emerald") { Position = new(x, y), Level = 1 }, 0.5f);
        Host.Run(5);
        Assert.Equal(expected, times);
    }

    /// <summary>Whoever comes back from a lost level finds the colour that the last won one has brought, and nobody makes a fuss about it again.</summary>
    [Fact]
    public void ColourThatHasComeBackIsThereAfterTheNextLevel()
    {
        ComeBack([Record("d_well", Far.X, Far.Y)]);
        BuildingDescription promised = new("b_masterHouse_emerald") { Position = new(63, 58), Level = 1 };
        Vector2 middle = promised.Position.Position + MapObjectsController.FindObject(promised.Id)!.Middle;
        int times = 0;
        Place.Colours.Spreading += _ => times++;
        foreach ((float won, int expected) in ((float, int)[])[(0.5f, 1), (0.5f, 1), (1, 2)])
        {
            Place.Colours.Kindle(promised, won);
            Host.Run(5);
            Assert.Equal(expected, times);
            ComeBack();
            Assert.Equal(1, Place.Colours.At(middle, 0.1f));
        }
    }

    /// <summary>Whatever lies on a thing also lies on what is left of it for a moment: the player would see a flash of other colours.</summary>
    [Theory]
    [InlineData("d_well", 43, false)]
    [InlineData("d_well", 43, true)]
    [InlineData("road_path", 47, false)]
    [InlineData("road_path", 47, true)]
    [InlineData("tree_leaf", 47, false)]
    public void WhatIsLeftOfAThingLooksAsTheThingDid(string identifier, int y, bool isWinter)
    {
        // The well is far from all colour, and the road just where that ends.
        ComeBack([Record("b_playerHouse", 39, 52), Record(identifier, Far.X, y)]);
        Place.Colours.IsWinter = isWinter;
        MapObject thing = Place.MapObjectsController.FindExistingObject(identifier)!;
        View.ZoomTo(1, thing.Cell.Position, 0.1f);
        Host.Run(2);
        thing.CurrentLevel.Picture.Color = new(0.7f, 0.6f, 0.9f, 0.8f);
        byte[] before = Look();

        Afterimage left = Afterimage.Of(Place, thing.Node, thing.Object.GetAllInChildren<SpriteRenderer>());
        thing.Object.SetActive(false);
        Assert.Equal(before, Look());
        left.Object.SetActive(false);
        Assert.NotEqual(before, Look());
    }

    private byte[] Look()
    {
        using Texture picture = Host.Draw();
        return picture.EncodePng();
    }

    /// <summary>Green leaves would look wrong under one that is grey or snowy.</summary>
    [Fact]
    public void ATappedTreeDropsLeavesWhileItIsGreen()
    {
        ComeBack([Record("tree_apple", 32, 65), Record("tree_blossom", Own.X, Own.Y)]);
        Assert.Equal((false, true), (DropsLeaves("tree_apple"), DropsLeaves("tree_blossom")));
        Place.Colours.IsWinter = true;
        Assert.False(DropsLeaves("tree_blossom"));

        bool DropsLeaves(string tree)
        {
            Host.Run(1);
            MapObject tapped = Place.MapObjectsController.FindExistingObject(tree)!;
            tapped.Object.GetInChildren<ParticleSystem>()!.Clear();
            ((IPointerClick)tapped.Object.Get<MapObjectTouch>()!).OnPointerClick(null!);
            return tapped.Object.GetInChildren<ParticleSystem>()!.IsPlaying;
        }
    }

    private static (float Near, float Far, float Own) Colours() => (ColourAt(Near), ColourAt(Far), ColourAt(Own));

    private static float ColourAt(Cell cell) => Place.Colours.ColourOf(Place.MapCellsController.GetObject(cell)!);
}
