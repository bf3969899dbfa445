using Game;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prizes;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>Buildings that make coins and dust.</summary>
public sealed class GardenTests : PlayedGame
{
    public GardenTests()
    {
        Tutorial.CompleteAllTutorials();
        OpenTown.WaitFor(Host);
    }

    private static MapObject Mill => Map.Instance!.MapObjectsController.FindExistingObject("b_windPower")!;
    private static bool HasDust => Map.Instance!.Prizes.HasPrizeOnMap("dust");

    [Fact]
    public void APrizeIsFetchedLiesThereOverAnEndOfTheGameAndPaysOnce()
    {
        Mill.SetActiveLevel(1);
        Host.Run(5);
        InformerGarden bubble = Mill.Popups.GetOrCreatePopup<InformerGarden>();
        Assert.True(bubble.IsShown);

        // It makes room for the name at once.
        MapObjectsController town = Map.Instance!.MapObjectsController;
        town.Select(Mill);
        Host.Step();
        Assert.False(bubble.IsShown);
        town.UnselectCurrent();
        Host.Run(1);
        Assert.True(bubble.IsShown);

        // Nor does it come beside the quest's star while a window hides both.
        Mill.Popups.GetOrCreatePopup<PopupQuestTouch>().Show();
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        Host.Run(2);
        Assert.False(bubble.Object.IsActive);
        DialogsManager.GetActiveWindow()!.Hide();
        Mill.Popups.HidePopup<PopupQuestTouch>();
        Host.Run(2);
        Assert.True(bubble.IsShown);

        // A tap on the building means its bubble, too.
        int dust = State.Player.GameCurrency;
        Mill.Selectable.OnClick();
        Assert.True(HasDust && !Mill.Popups.IsPopupVisible<InformerGarden>() && town.SelectedObject == null);
        Assert.Equal(dust, State.Player.GameCurrency);

        Start();
        Host.Run(4);
        Assert.True(HasDust);
        Prize prize = Map.Instance!.Prizes.FindPrizeOnMap("dust")!;
        prize.Collect();
        prize.Collect();
        Assert.Equal((dust + 50, false), ((int)State.Player.GameCurrency, HasDust));

        Start();
        OpenTown.WaitFor(Host);
        Assert.Equal((dust + 50, false), ((int)State.Player.GameCurrency, HasDust));
        Assert.False(Mill.Object.Get<PrizeBuilding>()!.IsReadyToDrop);
        Mill.Selectable.OnClick();
        Assert.Same(Mill, Map.Instance!.MapObjectsController.SelectedObject);
    }
}
