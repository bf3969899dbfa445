/*
 * Shows one group of a to-do list and whether it is complete. Init fills a fresh clone; FindBroken
 * looks up what is left of the group in the town, both to decide if the button is there and to
 * find a target when it is pressed.
 */
namespace Citizens;

/// <summary>A line of the to-do list, with a way to the next thing that it is about.</summary>
public sealed class CharacterLocationDesireTaskItem : Component
{
    [Setting] private Image m_Background = null!;
    [Setting] private Color m_CompletedTaskBackgroundColor;
    [Setting] private Image m_Icon = null!;
    [Setting] private Label m_TaskLabel = null!;
    [Setting] private Label m_DecorNumberLabel = null!;
    [Setting] private SceneObject m_InProgressGO = null!;
    [Setting] private SceneObject m_SatisfiedGO = null!;
    [Setting] private LumoUISimpleButton m_ShowDecorationButton = null!;

    /// <param name="window">Makes way for what the player is shown.</param>
    internal void Init(CharacterLocationDesire.BuildingsGroupToRestorateDescription group, string window)
    {
        // The first building stands for the whole group, so a group needs at least one.
        m_Icon.Sprite = Resources.Load<Sprite>(Services.Town.PictureOf(group.PossibleBuildings[0].BuildingId));
        m_TaskLabel.Term = group.Phrase;
        m_DecorNumberLabel.Text = $"{group.Progress}/{group.Total}";
        // The colour is never set back, which works because the window clones a new item for each
        // group.
        if (group.IsComplete)
            m_Background.Color = m_CompletedTaskBackgroundColor;
        m_InProgressGO.SetActive(!group.IsComplete);
        m_SatisfiedGO.SetActive(group.IsComplete);
        // Only the first incomplete building counts: with A done and B and C not, the button needs
        // a B on open land that isn't being destroyed.
        m_ShowDecorationButton.Object.SetActive(FindBroken(group).Any());
        m_ShowDecorationButton.NotFsmAction = () =>
        {
            // Searched again on each press, as the town may have changed since Init; when nothing
            // is found, nothing happens.
            MapObject? next = WayToWish.ChooseToShow(Map.Instance!, FindBroken(group));
            if (next != null)
                WayToWish.ShowInTown(window, next);
        };
    }

    /// <summary>What the line is about and the player can get at.</summary>
    private static IEnumerable<MapObject> FindBroken(CharacterLocationDesire.BuildingsGroupToRestorateDescription group) =>
        group.PossibleBuildings.FirstOrDefault(static building => !building.IsComplete) is not { } missing ? []
        : Map.Instance!.MapObjectsController.Objects.Where(thing => thing.identifier == missing.BuildingId && !thing.Destroyable.Destroying && thing.Map.MapCellsController.IsOpen(thing.Cell));
}
