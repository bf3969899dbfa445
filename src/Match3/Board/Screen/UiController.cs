namespace MatchGame;

/// <summary>Names the objects of the board's scene under which everything on the board is placed; they are drawn in the order of the scene.</summary>
public sealed class UiController : Component
{
    /// <summary>The whole board.</summary>
    [Setting] public SceneObject m_GameFieldView = null!;

    [Setting] public SceneObject m_cellViewRoot = null!;
    [Setting] public SceneObject m_BordersView = null!;
    [Setting] public SceneObject m_TutorialBordersView = null!;

    /// <summary>Sand, and the rims around it, around conveyors and around the foxes' carpets.</summary>
    [Setting] public SceneObject m_sandFillView = null!;
    [Setting] public SceneObject m_sandBorders = null!;
    [Setting] public SceneObject m_transporterBorders = null!;
    [Setting] public SceneObject m_foxCarpetBorders = null!;

    /// <summary>Carpets and water lilies.</summary>
    [Setting] public SceneObject m_CarpetsView = null!;

    /// <summary>Elements that fall, and those that stay where they are.</summary>
    [Setting] public SceneObject m_GameObjectsView = null!;
    [Setting] public SceneObject m_staticGameObjects = null!;
    [Setting] public SceneObject m_lampObjectsView = null!;
    [Setting] public SceneObject m_giftObjectsView = null!;
    [Setting] public SceneObject m_gunObjectsView = null!;
    [Setting] public SceneObject m_FoxObjectsRoot = null!;

    [Setting] public SceneObject m_GeneratorsView = null!;
    [Setting] public SceneObject m_TopCatchersView = null!;
    [Setting] public SceneObject m_BottomCatchersView = null!;
    [Setting] public SceneObject m_EntryPortalsView = null!;
    [Setting] public SceneObject m_ExitPortalsView = null!;
    [Setting] public SceneObject m_ChainsView = null!;
    [Setting] public SceneObject m_FenceView = null!;

    /// <summary>The marks of what a blast would reach, and its flashes.</summary>
    [Setting] public SceneObject m_ExplosionArea = null!;

    [Setting] public Label m_currentLevel = null!;
    [Setting] public MagicDustUIFormatter m_points = null!;

    public static UiController Instance
    {
        get
        {
            UiController? known = Remembered<UiController>.Value;
            if (known != null)
                return known;
            known = Remembered<UiController>.Value = World.Current.FindAll<UiController>(includeInactive: true).FirstOrDefault();
            if (known == null)
                Log.Error("Can't get 'UiController' component");
            return known!;
        }
    }

    public void SetLevelTitle(LoadMatch3Game level)
    {
        // The title has its own words; the term only has it written anew in another language.
        m_currentLevel.OnTranslating = _ => level.Title;
        m_currentLevel.Term = "match3.level.title";
    }

    /// <summary>The level has paid magic dust.</summary>
    public void UpdatePoints(int oldValue, int newValue) => m_points.UpdatePoints(oldValue, newValue);
}
