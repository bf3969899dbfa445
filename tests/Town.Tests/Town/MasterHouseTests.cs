using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Masters;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Tests.Town;

public sealed class MasterHouseTests : PlayedTown
{
    /// <summary>Each level of the house announces one look, once.</summary>
    [Fact]
    public void AMastersHouseOffersANewLookForItsColour()
    {
        MapObject house = Map.Instance!.AddObject("b_masterHouse_emerald")!;
        InformerMaster bubble = house.Popups.GetOrCreatePopup<InformerMaster>();
        Host.Run(1);
        Assert.True(bubble.IsShown);
        ((IPointerClick)bubble).OnPointerClick(null!);
        Host.Run(1);
        Assert.True(DialogsManager.IsWindowActive(SelectElementSkinWindow.WindowName));
        Assert.Equal(1, State.Player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Green));
        Assert.False(bubble.IsShown);
        DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName).Hide();
        house.SetActiveLevel(2);
        Host.Run(3);
        Assert.True(bubble.IsShown);
    }
}
