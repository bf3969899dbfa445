/*
 * Follows the bubble over a master's house through two levels: it shows, a click opens the window
 * for the look and hides it, and a higher level brings it back.
 */
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Game.Foundation.Storage;
using Quarrowfall.Game.Foundation.Windows;
using Quarrowfall.Game.Tests.Foundation;
using Quarrowfall.Game.Town;
using Quarrowfall.Game.Town.Masters;

namespace Quarrowfall.Game.Tests.Town;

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
        // The emerald house stands for the green element, whose level has to be 1 by now.
        Assert.Equal(1, State.Player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Green));
        Assert.False(bubble.IsShown);
        DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName).Hide();
        // Level 2 has not been announced yet, so the bubble that was used up for level 1 must
        // return.
        house.SetActiveLevel(2);
        Host.Run(3);
        Assert.True(bubble.IsShown);
    }
}
