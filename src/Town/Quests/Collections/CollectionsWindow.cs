using Game.Cutscenes;

namespace Quests;

/// <summary>The album: everything that was found, and the wonders that can be put together from it, one after the other.</summary>
public sealed class CollectionsWindow : Component
{
    public const string WindowName = "CollectionsWindow";

    private const int m_MaxSingleItemsOnPage = 12;

    /// <summary>Seconds until the album turns to the page of something that was just found.</summary>
    private const float TurnDelay = 0.5f;

    /// <summary>Seconds for which a new find has the player's eyes: nobody leafs past it meanwhile.</summary>
    private const float RestTime = 2;

    [Setting] private SceneObject m_singleItem = null!;
    [Setting] private SceneObject m_part = null!;
    [Setting] private SceneObject m_page = null!;
    [Setting] private ContentPaging m_pages = null!;

    /// <summary>All that was found, with the dots of its pages.</summary>
    [Setting] private OpacityGroup m_found = null!;
    [Setting] private Node m_SingleItemsContent = null!;
    [Setting] private Node m_CompositeItemPartsContent = null!;

    // The chosen wonder.
    [Setting] private Label m_SelectedCompositeItemTitle = null!;
    [Setting] private Image m_picture = null!;
    [Setting] private Label m_RewardDecorationPrestigeAmount = null!;
    [Setting] private LumoUISimpleButton m_AssembleButtonEnabled = null!;
    [Setting] private LumoUISimpleButton m_AssembleButtonDisabled = null!;
    [Setting] private SceneObject m_ItemIsAssembled = null!;
    [Setting] private LumoUISimpleButton m_previous = null!;
    [Setting] private LumoUISimpleButton m_next = null!;

    /// <summary>What stands before and after the chosen wonder.</summary>
    [Setting] private Image m_TopCompositeItem = null!;
    [Setting] private Image m_BottomCompositeItem = null!;

    private IReadOnlyList<CollectionCompositeItemDescription> composites = [];
    private int selected;

    private static GameCollectionsManager Collections => new(State.Player);
    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>Opens the album at one of its things.</summary>
    /// <param name="isNew">It was just found.</param>
    public static void ShowItem(string id, bool isNew = false)
    {
        Window.Show();
        CollectionsWindow album = Window.Object.GetInChildren<CollectionsWindow>()!;
        album.Select(Math.Max(album.composites.ToList().FindLastIndex(wonder => wonder.Parts.Contains(id)), 0));
        Tween.Delay(TurnDelay, () => album.HighlightSingleItem(id)).Target(album).Start();
        album.m_found.TakesTouches = !isNew;
        Tween.Delay(RestTime, () => album.m_found.TakesTouches = true).Target(album).Start();
    }

    /// <summary>Turns to something's page and draws the eye to it.</summary>
    private void HighlightSingleItem(string id)
    {
        int place = Collections.CurrentCollectionSingleItems.ToList().FindIndex(item => item.Id == id);
        float turning = m_pages.OpenPage(place / m_MaxSingleItemsOnPage);
        Tween.Delay(turning, () =>
        {
            foreach (CollectionSingleItem item in m_SingleItemsContent.Object.GetAllInChildren<CollectionSingleItem>().Where(item => item.Description.Id == id))
                item.Highlight();
        }).Target(this).Start();
    }

    private static void Tell(CollectionItemDescription item)
    {
        if (item.Count > 0)
            CollectionItemInfoWindow.Show(item);
        else
            GameScreen.Current.Say("alert_collection_item_is_not_found");
    }

    protected override void OnCreated()
    {
        m_previous.NotFsmAction = () => Select(selected - 1);
        m_next.NotFsmAction = () => Select(selected + 1);
        m_AssembleButtonEnabled.NotFsmAction = AssembleCompositeItem;
        m_AssembleButtonDisabled.NotFsmAction = () =>
            GameScreen.Current.Say("alert_collection_assemble_is_not_complete", $"{composites[selected].Parts.Count}");
    }

    protected override void OnEnabled()
    {
        composites = Collections.CurrentCollectionCompositeItems;
        m_pages.Clear();
        foreach (CollectionItemDescription[] items in Collections.CurrentCollectionSingleItems.Chunk(m_MaxSingleItemsOnPage))
        {
            SceneObject page = m_page.Clone(m_SingleItemsContent);
            Fill(page.Node, m_singleItem, items, Tell);
            m_pages.AddPage(page);
        }

        // With nothing to put together the player sees that there are wonders before and after.
        Select(composites.ToList().FindIndex(Collections.CanAssembleComposite) is >= 0 and int ready ? ready : 1);
    }

    private static void Fill(Node content, SceneObject template, IEnumerable<CollectionItemDescription> items, Action<CollectionItemDescription> tapped)
    {
        content.DestroyChildren();
        foreach (CollectionItemDescription item in items)
            template.Clone(content).Get<CollectionSingleItem>()!.Init(item, tapped);
    }

    private void Select(int index)
    {
        // An album may have only finds.
        m_picture.Node.Parent!.Object.SetActive(composites.Count > 0);
        if (composites.Count == 0)
            return;
        selected = Math.Clamp(index, 0, composites.Count - 1);
        m_previous.Object.SetActive(selected > 0);
        m_next.Object.SetActive(selected < composites.Count - 1);
        ShowNeighbour(m_TopCompositeItem, selected - 1);
        ShowNeighbour(m_BottomCompositeItem, selected + 1);

        CollectionCompositeItemDescription wonder = composites[selected];
        MapObject building = MapObjectsController.FindObject(wonder.BuildingReward.Id)!;
        m_SelectedCompositeItemTitle.Term = $"obj_{wonder.BuildingReward.Id}_name";
        MapObjectIcon.Show(m_picture, building);
        m_RewardDecorationPrestigeAmount.Text = $"+{building.FirstLevel.Prestige}";
        Fill(m_CompositeItemPartsContent, m_part, Collections.CurrentCollectionSingleItems.Where(item => wonder.Parts.Contains(item.Id)), part => HighlightSingleItem(part.Id));

        bool canAssemble = Collections.CanAssembleComposite(wonder);
        m_AssembleButtonEnabled.Object.SetActive(canAssemble);
        m_AssembleButtonDisabled.Object.SetActive(wonder.Count == 0 && !canAssemble);
        m_ItemIsAssembled.SetActive(wonder.Count > 0);
    }

    private void ShowNeighbour(Image picture, int wonder)
    {
        if (wonder >= 0 && wonder < composites.Count)
            MapObjectIcon.Show(picture, MapObjectsController.FindObject(composites[wonder].BuildingReward.Id)!);
    }

    /// <summary>The wonder and the note of it are saved together.</summary>
    private void AssembleCompositeItem()
    {
        CollectionCompositeItemDescription wonder = composites[selected];
        BuildingDescription building = wonder.BuildingReward;
        Map map = Map.Instance!;
        Window.Hide();
        map.MapObjectsController.CancelMovingAndSelection();
        if (wonder.BuildingRewardType == CollectionCompositeItemDescription.CollectionBuildingReward.Manual)
            map.MapBuildingProcessController.StartGift(building.Id, Note);
        else
            CutsceneCaller.RunInSight(map, building, wonder.Territory, Note);

        void Note()
        {
            Collections.AssembleCompositeItem(wonder);
            QuestRewardsManager.PayCoins(building, map.MapObjectsController.FindExistingObject(building.Id));
            State.Player.Save();
        }
    }
}
