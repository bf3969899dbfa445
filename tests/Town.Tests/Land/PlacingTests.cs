using System.Numerics;
using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>The player has bought something and looks for its place.</summary>
public sealed class PlacingTests : PlayedTown
{
    private static MapObjectsController Objects => Place.MapObjectsController;

    /// <summary>Wherever the camera is, and however near: the thing and its buttons can be seen, and a tap beside them loses nothing.</summary>
    [Theory]
    [InlineData("d_fountain", 49, 60)]
    [InlineData("d_fountain", 62, 62)]
    [InlineData("d_lantern", 40, 42)]
    [InlineData("d_lantern", 20, 20)]
    public void WhatIsBoughtCantBeLost(string identifier, int x, int y)
    {
        State.Player.GameCurrency = 5000;
        View.ZoomTo(View.pinchMin, new Cell(x, y).Position, 0.1f);
        Host.Run(0.5);
        MapObject bought = Place.MapBuildingProcessController.Start(identifier)!;
        Host.Run(1.5);
        Assert.True(bought.Moveable.Placeable && Place.Sight.ShareInSight(bought, bought.Cell) > 0.7f, $"{bought.Cell} {Place.Sight.ShareInSight(bought, bought.Cell)}");
        AssertButtonsAreOnScreen(bought);

        Tap(OnPanel(LguiHud.Current!.m_LifeAreaButton.Node));
        Tap(OnPanel(LguiHud.Current.m_QuestsButton.Node));
        Host.Run(1);
        Assert.Equal((bought, false), (Objects.MovingObject, Stage.Current.IsWindowOpen));

        // Also when the thing was carried away from the middle.
        View.ZoomTo(View.pinchMin, View.Position - new Vector2(0, 1.9f), 0.1f);
        Host.Run(0.5);
        AssertButtonsAreOnScreen(bought);
        Tap(OnScreen(ButtonOf(bought, "yes")));
        Host.Run(1);
        Assert.False(bought.newCreated);
        Assert.True(LguiHud.Current.m_QuestsButton.AttachedButton.Enabled);
    }

    /// <summary>Yes and no, the arrows and what is given back fade out where they were. Nobody can press them meanwhile, and nothing stays of them.</summary>
    [Theory]
    [InlineData("yes", 1, false)]
    [InlineData("yes", 1, true)]
    [InlineData("no", 0, false)]
    [InlineData("no", 0, true)]
    public void AnAnswerIsHeardOnceAndNothingIsLeftOfTheQuestion(string answer, int built, bool isTownLeft)
    {
        State.Player.GameCurrency = 5000;
        int lanterns = Place.GetBuildingCount("d_lantern");
        MapObject lantern = Place.MapBuildingProcessController.Start("d_lantern")!;
        Host.Run(1.5);
        Vector2 button = OnScreen(ButtonOf(lantern, answer));
        Tap(button);
        int money = State.Player.GameCurrency;
        Assert.Equal((1, 2 - built), (CountLeft<OpacityGroup>(), CountLeft<Afterimage>()));
        if (isTownLeft)
            ComeBack();
        else
            Tap(button);
        Host.Run(0.5);
        Assert.Equal((0, 0), (CountLeft<OpacityGroup>(), CountLeft<Afterimage>()));
        Assert.Equal((lanterns + built, money, null), (Place.GetBuildingCount("d_lantern"), State.Player.GameCurrency, Objects.MovingObject));

        static int CountLeft<T>() where T : Component => Place.ObjectsRoot.Children.Count(static left => left.Object.Get<T>() != null);
    }

    /// <summary>Left where the game has offered its place, wherever the story goes on.</summary>
    [Fact]
    public void NothingThatThePlayerBuysHasToLeaveForTheStory()
    {
        Choose("StoryAfter", "loc04q08");
        OpenTown.WaitFor(Host);
        PuzzleQuest[] later = [.. GameQuestsSingleton.Instance.QuestsManager.Config.Quests.SkipWhile(static quest => quest.ID != "loc05q01")];
        Cell[] places = [.. later.Select(static quest => quest.Reward.BuildingInfo.Position).Where(Place.MapCellsController.IsOpen)];
        Assert.True(places.Length > 20);
        foreach (Cell place in places)
        {
            View.ZoomTo(View.pinchMin, place.Position, 0.01f);
            Host.Run(0.05);
            State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Stock, "d_flowervase");
            Objects.Build(Place.MapBuildingProcessController.Start("d_flowervase", DecorationsInStore.StoreType.Stock)!);
        }
        int vases = Place.GetBuildingCount("d_flowervase");
        Assert.True(vases >= places.Length);
        foreach (PuzzleQuest quest in later)
            QuestRewardsManager.GiveUnseen(Place, quest);
        Assert.Equal(vases, Place.GetBuildingCount("d_flowervase"));
    }

    /// <summary>It is there early, when little ground is free. The library came where the carousel had been offered, and sent it into the stock.</summary>
    [Theory]
    [InlineData("loc01q03")]
    [InlineData("loc01q05")]
    public void TheAlbumsFirstWonderStaysWhereItIsOffered(string lastQuest)
    {
        Choose("StoryAfter", lastQuest);
        OpenTown.WaitFor(Host);
        Place.MapBuildingProcessController.StartGift("d_carousel", static () => { });
        Objects.Build(Objects.MovingObject!);

        // It may stand on the market, but the streets still lead there.
        Cell[] mouths = [new(44, 49), new(55, 49), new(49, 44), new(49, 55)];
        Assert.All(mouths, static mouth => Assert.True(Place.MapCellsController.IsWalkable(mouth)));
        foreach (PuzzleQuest quest in GameQuestsSingleton.Instance.QuestsManager.Config.Quests.SkipWhile(quest => quest.ID != lastQuest).Skip(1))
            QuestRewardsManager.GiveUnseen(Place, quest);
        Assert.Equal(1, Place.GetBuildingCount("d_carousel"));
    }

    /// <summary>One that he had before stands just where a quest puts more of the same.</summary>
    [Fact]
    public void AQuestGivesOneMoreOfWhatThePlayerHas()
    {
        Choose("StoryAfter", "loc01q09");
        OpenTown.WaitFor(Host);
        PuzzleQuest quest = GameQuestsSingleton.Instance.QuestsManager.Config.Quests.Single(static quest => quest.ID == "loc01q10");
        BuildingDescription lanterns = quest.Reward.BuildingInfo;
        Objects.AddObject(lanterns.Id, lanterns.Position, 1);
        Objects.AddObject(lanterns.Id, lanterns.Row[0], 1);
        QuestRewardsManager.GiveUnseen(Place, quest);
        Assert.Equal((5, 2), (Place.GetBuildingCount(lanterns.Id), State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock).GetValueOrDefault(lanterns.Id)));
    }

    /// <summary>Flowers stand everywhere, so that there is no free place for anything large. A reward sends some of them into the stock; what is bought waits before the player's eyes.</summary>
    [Fact]
    public void InAFullTownARewardSparesTheStorysGroundAndAPurchaseStaysInSight()
    {
        ComeBack([]);
        MapCellsController cells = Place.MapCellsController;
        foreach (Cell corner in cells.Cells.Select(static known => known.Cell))
            if (cells.CanPlaceBuildInCell(corner, MapObjectsController.FindObject("d_carousel")!))
                Objects.AddObject("d_flowervase", corner.Plus(1, 1), 1);
        View.ZoomTo(View.pinchMin, new Cell(63, 58).Position, 0.1f);
        Host.Run(0.5);
        MapObject won = Place.AddObject("d_carousel")!;
        Assert.DoesNotContain(won.Footprint, StoryGround.Find(Place, GameQuestsSingleton.Instance.QuestsManager).Contains);
        Cell seen = Cell.At(View.Position);
        Assert.Equal(seen, Place.MapBuildingProcessController.Start("d_carousel")!.Cell);
    }

    /// <summary>There is no other free ground near the one who makes it.</summary>
    [Fact]
    public void WhatIsBoughtLeavesRoomForTheMoon()
    {
        Choose("StoryAfter", "loc05q05");
        OpenTown.WaitFor(Host);
        View.ZoomTo(View.pinchMin, new Cell(69, 56).Position, 0.1f);
        Host.Run(0.5);
        MapObject vase = Place.MapBuildingProcessController.Start("d_flowervase")!;
        Assert.DoesNotContain(vase.Cell, new Cell(68, 55).To(new(70, 57)));
    }

    /// <summary>It is older than the plan's lanes, which come as the districts open.</summary>
    [Fact]
    public void NothingIsOfferedWhereATownWillGetItsLanes()
    {
        ComeBack([]);
        Cell lane = TownPlan.First.Streets[0].From;
        Assert.True(Place.MapCellsController.CanBuildOn(lane));
        Cell offered = Place.MapCellsController.FindFreeSpaceAround(lane.Position, MapObjectsController.FindObject("d_lantern")!);
        Assert.DoesNotContain(TownPlan.First.Streets, street => street.From.To(street.To).Contains(offered));
    }

    [Fact]
    public void ARoundThingLeavesRoomAtItsCorners()
    {
        ComeBack([Record("d_fountain", 45, 57)]);
        MapObject lantern = Objects.AddObject("d_lantern", new(45, 57), 1)!, fountain = Objects.FindExistingObject("d_fountain")!;
        Assert.Equal((lantern, fountain), (Place.MapCellsController.GetObject(new(45, 57)), Place.MapCellsController.GetObject(new(46, 57))));
        Assert.Equal((true, false), (Place.MapCellsController.CanBuildOn(new(47, 59)), Place.MapCellsController.CanBuildOn(new(47, 58))));
        Objects.Remove(fountain);
        Assert.Equal(lantern, Place.MapCellsController.GetObject(new(45, 57)));
        Assert.True(Place.MapCellsController.IsEmpty(new(46, 57)));
    }

    /// <summary>A wonder from the album once appeared in the wood, beside the picture.</summary>
    [Fact]
    public void TheCameraShowsWhatComesByItself()
    {
        View.ZoomTo(View.pinchMin, new Cell(30, 68).Position, 0.1f);
        Host.Run(0.5);
        bool stands = false;
        CutsceneCaller.RunInSight(Place, new("d_carousel"), TerritoryDescription.None, () => stands = true);
        Host.Run(2);
        MapObject wonder = Objects.FindExistingObject("d_carousel")!;
        Vector2 middle = OnScreen(wonder.Cell.Position + wonder.Middle), screen = Engine.Graphics.Screen.Size;
        Assert.True(stands && middle.X > 0 && middle.X < screen.X && middle.Y > 0 && middle.Y < screen.Y && Place.Sight.ShareInSight(wonder, wonder.Cell) > 0.7f, $"{wonder.Cell} at {middle}");
    }

    /// <summary>Stalls, flowerbeds and lanterns stand on the paved square from the start. Streets stay free.</summary>
    [Fact]
    public void WhatStoodOnTheSquareCanGoBackThere()
    {
        MapObject stall = Objects.FindExistingObject("d_stall_fruit")!;
        Cell place = stall.Cell;
        stall.Destroyable.StoreObject();
        stall = Place.MapBuildingProcessController.Start("d_stall_fruit", DecorationsInStore.StoreType.Stock, place)!;
        Assert.True(stall.Moveable.Placeable);
        Objects.Build(stall);
        ComeBack();
        stall = Objects.FindExistingObject("d_stall_fruit")!;
        Assert.Equal((place, stall), (stall.Cell, Place.MapCellsController.GetObject(place)));
        Assert.False(Place.MapCellsController.IsWalkable(place));

        // The road lies under it as before.
        Objects.Remove(stall);
        Assert.True(Place.MapCellsController.GetObject(place)!.IsFlat);
        Assert.False(Place.MapBuildingProcessController.Start("d_lantern", at: new(35, 49))!.Moveable.Placeable);
    }

    /// <summary>Who places a gift pays its price. Players of earlier versions have lanterns from the shop among theirs.</summary>
    [Fact]
    public void NobodyPaysForWhatHeHasWon()
    {
        IEnumerable<string> won = GameQuestsSingleton.Instance.QuestsManager.Config.Quests.Select(static quest => quest.Reward)
            .Where(static reward => reward.Type == PuzzleQuestRewardDescription.RewardType.Decoration || reward.BuildingInfo.DropScroll).Select(static reward => reward.BuildingInfo.Id);
        Assert.All(won, static id => Assert.Equal(0, GameMapObjectsConfig.Instance.GetCost(id, 1, CostType.Build)!.Currency.Cost.Val));

        State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, "d_lantern", 8);
        State.Player.Save(force: true);
        StartInTown();
        DecorationDescription gift = Assert.Single(DecorationDescription.Owned(DecorationsInStore.StoreType.Gift));
        Assert.Equal(("d_lantern_feast", 8, 0), (gift.Id, gift.Count, gift.Price.Cost.Val));
    }

    private static void AssertButtonsAreOnScreen(MapObject bought)
    {
        float top = Engine.Graphics.Screen.Size.Y * (1 - LguiHud.Current!.CountersShare);
        foreach (string button in (string[])["yes", "no"])
        {
            Vector2 place = OnScreen(ButtonOf(bought, button));
            Assert.True(place.X > 20 && place.X < Engine.Graphics.Screen.Size.X - 20 && place.Y > 20 && place.Y < top - 20, $"{button} at {place}");
        }
    }

    private static Vector2 ButtonOf(MapObject bought, string name)
    {
        Vector3 place = bought.Popups.GetOrCreatePopup<BuildPopup>().Object.FindDeep(name)!.Node.WorldPosition;
        return new(place.X, place.Y);
    }

    private static Vector2 OnPanel(Engine.Scenes.Node button) => Main.Instance.cameraLGUI.ToScreen(button.WorldPosition);
}
