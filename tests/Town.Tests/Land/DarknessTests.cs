using System.Numerics;
using Citizens;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Controls;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Locations;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Tutorials;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>A tap on the darkness gives a short look into the district under it.</summary>
public sealed class DarknessTests : PlayedTown
{
    public DarknessTests()
    {
        Tutorial.CancelTutorial();
        Tutorial.CompleteAllTutorials();
        OpenTown.WaitFor(Host);
    }

    private static GameLocationsManager Districts => Place.LocationsManager;

    private static byte NextDistrict => (byte)(Districts.CurrentLocationId + GameLocationsManager.LocationStep);

    private void TapAtDarkness()
    {
        Vector2 place = Districts.GetCameraPoint(NextDistrict).Position;
        View.ZoomTo(View.pinchMin, place, 0.1f);
        Host.Run(1);
        Tap(OnScreen(place));
    }

    [Fact]
    public void ALookEndsByItselfAndBringsTheQuestsBubbleBack()
    {
        DarknessPart district = Districts.GetDarknessPart(NextDistrict);
        district.Quest.PrepareQuestTouchActivation(static () => { }, false, 0, 2);
        Host.Run(1);
        Assert.True(district.Quest.PopupQuestTouchInstance.IsShown);

        // Beside the bubble, which would answer the tap itself.
        district.Quest.PopupQuestTouchInstance.Hide();
        TapAtDarkness();
        Assert.Equal(district, Districts.SelectedLocation);
        Host.Run(5);
        Assert.Null(Districts.SelectedLocation);
        Assert.False(district.IsInInfoMode);

        district.Quest.PopupQuestTouchInstance.Show();
        Districts.OnDarknessClick(NextDistrict, View.Position);
        Assert.False(district.Quest.PopupQuestTouchInstance.IsShown);
        Host.Run(5);
        Assert.True(district.Quest.PopupQuestTouchInstance.IsShown);

        // The player has fetched the quest's reward meanwhile.
        Districts.OnDarknessClick(NextDistrict, View.Position);
        LguiHud.StopMapInteractions();
        Assert.Null(Districts.SelectedLocation);
        Host.Run(1);
        Districts.OnDarknessClick(NextDistrict, View.Position);
        district.Quest.Withdraw();
        Host.Run(5);
        Assert.False(district.Quest.PopupQuestTouchInstance.IsShown);
    }

    /// <summary>Most districts are larger than the window, and a curious player taps them at its edges.</summary>
    [Fact]
    public void TheNameOfADistrictStandsWhereItWasTappedAndCanBeRead()
    {
        Vector2 place = Districts.GetCameraPoint(NextDistrict).Position;
        View.SetPinch(View.pinchMin);
        foreach (Vector2 side in (Vector2[])[new(0.01f, 0.3f), new(0.99f, 0.3f), new(0.4f, 0.99f), new(0.5f, 0.05f)])
        {
            View.ZoomTo(View.pinchMin, place - View.mapCamera.WorldArea.Size * (side - new Vector2(0.5f)), 0.1f);
            Host.Run(1);
            Tap(OnScreen(place));
            Host.Run(0.1);
            Label name = Districts.SelectedLocation!.Object.GetInChildren<Label>()!;
            Rect words = name.TextBounds.Transform(name.Node.WorldMatrix), seen = Rect.FromCorners(OnScreen(words.Min), OnScreen(words.Max));
            Assert.True(seen.X >= 0 && seen.Right <= Screen.Width && seen.Top <= Screen.Height, $"The name lies at {seen}.");
            Assert.DoesNotContain(LguiHud.Current!.Object.GetAllInChildren<LumoUISimpleButton>(), button => Engine.Ui.OnScreen.PlaceOf(button.Node).Overlaps(seen));
            Assert.True(Vector2.Distance(seen.Center, OnScreen(place)) < seen.Width, $"The name lies at {seen}, far from {OnScreen(place)}.");
            Districts.UnselectLocation();
            Host.Run(1);
        }
    }

    [Fact]
    public void WhoLooksForAPlaceDoesntLookIntoTheDark()
    {
        MapObject bought = Place.MapBuildingProcessController.Start("d_bench")!;
        Host.Run(1);
        TapAtDarkness();
        Assert.Equal((bought, null), (Place.MapObjectsController.MovingObject, Districts.SelectedLocation));
    }

    [Fact]
    public void WhoeverLooksIntoADistrictCanReadAboutIt()
    {
        MapObject tree = Place.MapObjectsController.Objects.First(static thing => thing.LocationId == NextDistrict);
        float dark = tree.CurrentLevel.Picture.Color.R;
        TapAtDarkness();
        Host.Run(1);
        Assert.True(tree.CurrentLevel.Picture.Color.R > dark);
        Host.World.Find("info")!.Get<Button>()!.Press();
        Host.Run(1);
        string[] words = [.. DialogsManager.GetWindowFSMLumoUI(LocationInfoLUI.WindowName).Object.GetAllInChildren<Label>().Select(static label => label.Text)];
        Assert.Equal([Localization.Translate("loc07_name"), Localization.Translate("loc07_description")], words);
        Host.Run(5);
        Assert.Equal(dark, tree.CurrentLevel.Picture.Color.R);
    }

    [Fact]
    public void AnOpenDistrictIsGroundLikeAnyOther()
    {
        Cell free = Place.MapCellsController.Cells.First(static cell => cell.LocationId == NextDistrict && cell.CanBeCovered).Cell;
        Assert.False(IsOffered(free));
        TapAtDarkness();
        Assert.NotNull(Districts.SelectedLocation);
        Districts.OpenLocation(NextDistrict);
        Assert.Null(Districts.SelectedLocation);
        Host.Run(1);

        // A tap beside everything that stands there lets go of what was selected.
        Vector2 middle = View.Position;
        Vector2 ground = Place.MapCellsController.Cells.Where(static cell => cell.LocationId == Districts.CurrentLocationId && People.Ground.IsInSight(NavCell.Of(cell.Cell)))
            .Select(static cell => cell.Cell.Position).MinBy(place => Vector2.Distance(place, middle));
        Place.MapObjectsController.Select(Place.MapObjectsController.FindExistingObject("b_townHall")!);
        Tap(OnScreen(ground));
        Assert.Equal((null, null), (Place.MapObjectsController.SelectedObject, Districts.SelectedLocation));
        Assert.True(IsOffered(free));

        // Whether somebody who looks for a place can put something there.
        static bool IsOffered(Cell place)
        {
            bool isOffered = Place.MapBuildingProcessController.Start("d_lantern", at: place)!.Moveable.Placeable;
            Place.MapObjectsController.CancelMovingAndSelection();
            return isOffered;
        }
    }

    /// <summary>The lane to the misty shore begins in the light, where an older town has trees, perhaps a house, and no lane.</summary>
    [Fact]
    public void ADistrictOpensWithItsLaneAndWhoeverLivesThere()
    {
        const byte before = 90, shore = 100;
        State.Player.LastOpenLocationId = before;
        ComeBack([Record("tree_pine", 50, 29), Record("b_cottage", 49, 30), Record("road", 50, 27), Record("water", 46, 26)]);
        Host.Run(1);
        Assert.Null(People.GetCitizen(CitizenName.Fisher));
        Districts.OpenLocation(shore);
        Assert.Equal((true, true, false), (HasRoad(28), HasRoad(29), HasRoad(30)));
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock)["tree_pine"]);
        Assert.NotNull(People.GetCitizen(CitizenName.Fisher));

        static bool HasRoad(int y) => Place.MapCellsController.GetRoad(new(50, y)) != null;
    }

    /// <summary>The clouds cover what stands in the dark, but nothing from behind stands on its treetops.</summary>
    [Fact]
    public void ThingsStandBeforeEachOtherAcrossTheEdgeOfTheDarkness()
    {
        ComeBack([Record("tree_leaf", 60, 26), Record("stone3", 61, 27), Record("tree_leaf", 62, 20), Record("tree_leaf", 55, 26), Record("b_playerHouse", 39, 66, 0)]);
        MapObject edge = At(60, 26), deep = At(62, 20), other = At(55, 26);
        byte district = edge.LocationId;
        Assert.All([edge, deep, other], thing => Assert.Equal((district, true), (thing.LocationId, district > Districts.CurrentLocationId)));
        Assert.True(DepthOf(edge) < DepthOf(At(61, 27)));
        Assert.True(DepthOf(deep) > Cell.LayerAt(deep.Cell.Position + new Vector2(0, deep.CurrentLevel.Picture.LocalBounds.Height)));

        // The same with a house that comes later, and with its scaffold.
        MapObject house = Place.BuildReward("b_cottage", new(55, 28), 1)!;
        house.Upgrade.Upgrade();
        Host.Run(0.1);
        Assert.True(DepthOf(other) < house.CurrentLevel.Object.Find("scaffold")!.Node.WorldPosition.Z);

        // In the light each is where it stands.
        Districts.OpenLocation(district);
        Host.Run(3);
        Assert.All([edge, deep, other], static thing => Assert.Equal(Cell.LayerAt(thing.Cell.Position), DepthOf(thing), 0.0001f));

    }

    /// <summary>Or a whole tree would stand before closed clouds from one frame to the next.</summary>
    [Fact]
    public void WhatComesForwardOutOfTheCloudsFadesInOverWhatCouldBeSeenOfIt()
    {
        ComeBack([Record("tree_leaf", 55, 26), Record("b_playerHouse", 39, 66, 0)]);
        Host.Run(1);
        MapObject tree = At(55, 26);
        float before = DepthOf(tree);
        SpriteRenderer picture = tree.CurrentLevel.Picture;
        Place.BuildReward("b_cottage", new(55, 28), 1);
        Host.Run(0.1);
        Assert.True(DepthOf(tree) < before && picture.Alpha < 0.5f);
        SpriteRenderer seen = Assert.Single(tree.Object.GetAllInChildren<SpriteRenderer>(), other => other != picture);
        Assert.Equal((picture.Mesh, 1f), (seen.Mesh, seen.Alpha));
        Assert.Equal(before, seen.Node.WorldPosition.Z, 0.00001f);
        Host.Run(2);
        Assert.Equal((picture, 1f), (Assert.Single(tree.Object.GetAllInChildren<SpriteRenderer>()), picture.Alpha));
    }

    private static MapObject At(int x, int y) => Place.MapCellsController.GetObject(new(x, y))!;

    private static float DepthOf(MapObject thing) => thing.Node.WorldPosition.Z;

    private static CitizensSpawner People => Place.Get<SpecialCitizensController>()!.Citizens;
}
