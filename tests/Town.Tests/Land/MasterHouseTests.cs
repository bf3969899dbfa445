using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Masters;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Tests.Land;

public sealed class MasterHouseTests : PlayedTown
{
    /// <summary>Each level of the house announces one look, once.</summary>
    [Fact]
    public void AMastersHouseOffersANewLookForItsColour()
    {
        MapObject house = Map.Instance!.AddObject("b_masterHouse_emerald")!;
        InformerMaster bubble = house.Popups.GetOrCreatePopup<InformerMaster>();
        Host.Run(1);

        // Whoever goes straight on to a level has the new look there, and only hears of it when the firework is over.
        Assert.Equal((1, false), (State.Player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Green), bubble.IsShown));
        Host.Run(8);
        Assert.True(bubble.IsShown);
        house.Upgrade.Upgrade();
        Host.Step();
        Assert.False(bubble.IsShown);
        house.Upgrade.Cancel();
        Host.Step();
        Assert.True(bubble.IsShown);
        ((IPointerClick)bubble).OnPointerClick(null!);
        Host.Run(1);
        Assert.True(DialogsManager.IsWindowActive(SelectElementSkinWindow.WindowName));
        Assert.Equal(1, State.Player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Green));
        Assert.False(bubble.IsShown);

        // An older one that the player prefers stays, also after a start.
        State.Player.ElementLevels.SetLevelByKey(ItemLevel.ElementKey.Green, 0);
        ComeBack();
        Host.Run(1);
        Assert.Equal(0, State.Player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Green));
        house = Map.Instance.MapObjectsController.FindExistingObject("b_masterHouse_emerald")!;
        bubble = house.Popups.GetOrCreatePopup<InformerMaster>();
        DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName).Hide();
        house.SetActiveLevel(2);
        Host.Run(3);
        Assert.True(bubble.IsShown);
    }

    /// <summary>The window shows the colours of all masters, whoever has led to it.</summary>
    [Fact]
    public void WhoeverChoosesALookInTheWindowKeepsIt()
    {
        Map.Instance!.AddObject("b_masterHouse_emerald");
        Map.Instance.AddObject("b_masterHouse_ruby");
        Host.Run(1);
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName);
        window.Show();
        Host.Run(1);
        ItemLevel looks = State.Player.ElementLevels;
        foreach (ItemLevel.ElementKey color in new[] { ItemLevel.ElementKey.Green, ItemLevel.ElementKey.Red })
        {
            Assert.Equal(1, looks.GetLevelByKey(color));
            window.Object.FindDeep("rows")!.Node.Children[color == ItemLevel.ElementKey.Red ? 0 : 1].Object.GetInChildren<ElementSkinItem>()!.OnClick();
            Host.Step();
        }
        window.Hide();
        ComeBack();
        Host.Run(1);
        Assert.Equal((0, 0), (looks.GetLevelByKey(ItemLevel.ElementKey.Green), looks.GetLevelByKey(ItemLevel.ElementKey.Red)));
    }

    /// <summary>Nobody works on a look for which the player has to make the house finer himself; once he has begun to, the master does.</summary>
    [Fact]
    public void ALockedLookSaysWhatItNeeds()
    {
        MapObject house = Map.Instance!.AddObject("b_masterHouse_emerald")!;
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName);
        window.Show();
        Host.Run(1);
        Assert.Equal("For this, the master needs a finer house.", Tap(row: 1));
        Assert.Equal("The master is still working on it.", Tap(row: 0));
        house.Upgrade.Upgrade();
        Assert.Equal("The master is still working on it.", Tap(row: 1));

        string Tap(int row)
        {
            window.Object.FindDeep("rows")!.Node.Children[row].Children[^1].Object.Get<ElementSkinItem>()!.OnClick();
            Host.Run(0.5);
            return Host.World.FindAll<AlertMessage>().Last().Object.GetInChildren<Label>()!.Text;
        }
    }
}
