using ElementKey = Game.ItemLevel.ElementKey;

namespace Quarrowfall.Town.Land.Masters;

/// <summary>The house of a master who works on the charms of one colour: with each of its levels the player can choose another look for them.</summary>
public sealed class MasterHouse : BuildingBubble<InformerMaster>
{
    [Setting] public ElementKey _masterColor;

    /// <summary>The level whose look the bubble announces; 0 for none.</summary>
    private int announced;

    /// <summary>The player has seen the newest look; from now on he may choose an older one.</summary>
    public void SetNewElement()
    {
        int level = Building.CurrentLevel.level;
        ItemLevel looks = State.Player.ElementLevels;
        if (looks.IsShowElementReminder(_masterColor, level))
            return;
        Withdraw();
        looks.AddShowElementReminder(_masterColor, level);
        State.Player.Save();
    }

    protected override void OnUpdate()
    {
        UpdateAfterWork();
        int level = Building.CurrentLevel.level;
        if (level == announced || level == 0 || State.Current.IsAlien || Building.Upgrade.Upgrading)
            return;
        announced = level;
        if (State.Player.ElementLevels.IsShowElementReminder(_masterColor, level))
            return;

        // Used at once: whoever goes straight on to the next level has it there.
        State.Player.ElementLevels.SetLevelByKey(_masterColor, level);
        State.Player.Save();
        Bubble.SetLook(_masterColor, level);
        Prepare(() =>
        {
            SetNewElement();
            DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName).Show();
        });
    }
}
