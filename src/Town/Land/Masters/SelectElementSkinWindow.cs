using ElementKey = Game.ItemLevel.ElementKey;

namespace Quarrowfall.Town.Land.Masters;

/// <summary>Lets the player choose how the charms of each colour look, among what the masters have made.</summary>
public sealed class SelectElementSkinWindow : Component
{
    public const string WindowName = "SelectElementsWindow";

    /// <summary>A row for each colour, and its master's house.</summary>
    private static readonly (ElementKey Color, string House)[] Masters =
    [
        (ElementKey.Red, "b_masterHouse_ruby"), (ElementKey.Green, "b_masterHouse_emerald"), (ElementKey.Blue, "b_masterHouse_sapphire"), (ElementKey.Yellow, "b_masterHouse_gold"),
    ];

    /// <summary>A piece of a board, each charm as its row's number.</summary>
    private static readonly string[] Sample = ["30123", "21031", "02310", "13202", "30131"];

    private static readonly Vector3 Swelling = new(0.25f, 0.25f, 0);

    [Setting] private Node rows = null!;
    [Setting] private SceneObject rowTemplate = null!;
    [Setting] private ElementSkinItem itemTemplate = null!;

    /// <summary>Shows how the chosen looks go together.</summary>
    [Setting] private Node elementsOnField = null!;
    [Setting] private SceneObject elementTemplate = null!;

    protected override void OnEnabled()
    {
        rows.DestroyChildren();
        foreach ((ElementKey color, string house) in Masters)
        {
            Node row = rowTemplate.Clone(rows).Node;
            int open = Map.Instance!.HighestLevelOf(house), last = MapObjectsController.FindObject(house)!.Levels.Max(static level => level.level);
            for (int level = 0; level <= last; level++)
                Add(row, color, level, level <= open, house);
        }
        ShowOnField();
    }

    private void ShowOnField(ElementKey? changed = null)
    {
        elementsOnField.DestroyChildren();
        foreach (char charm in string.Concat(Sample))
        {
            ElementKey color = Masters[charm - '0'].Color;
            Image picture = elementTemplate.Clone(elementsOnField).FindDeep("charm")!.Get<Image>()!;
            picture.Sprite = InformerMaster.PictureOf(color, State.Player.ElementLevels.GetLevelByKey(color));
            if (color == changed)
                Tween.PunchScale(picture.Object, Swelling).Start();
        }
    }

    /// <param name="isOpen">The master has made that look.</param>
    private void Add(Node row, ElementKey color, int level, bool isOpen, string house) => itemTemplate.Object.Clone(row).Get<ElementSkinItem>()!
        .Init(InformerMaster.PictureOf(color, level), isOpen, State.Player.ElementLevels.GetLevelByKey(color) == level, isOpen ? () => Choose(color, level, house) : () => SayWhen(house, level));

    private void Choose(ElementKey color, int level, string house)
    {
        // Who chooses here has seen the newest look, and it doesn't come back by itself.
        MapObject? master = Map.Instance!.MapObjectsController.FindExistingObject(house);
        if (master != null)
            master.Get<MasterHouse>()!.SetNewElement();
        State.Player.ElementLevels.SetLevelByKey(color, level);
        State.Player.Save();
        OnEnabled();
        ShowOnField(changed: color);
    }

    /// <summary>The story builds some of the masters' houses, and the player makes them finer.</summary>
    private static void SayWhen(string house, int level)
    {
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        if (story.Config.Quests.FirstOrDefault(quest => quest.Reward.BuildingInfo.Id == house && quest.Reward.BuildingInfo.Level == level) is { Levels: [var first, ..] levels })
            GameScreen.Current.Say("level_new_element_skin_will_open", $"{story.GetLevelNumber(first.ID)}", $"{story.GetLevelNumber(levels[^1].ID)}");
        else if (Map.Instance!.MapObjectsController.FindExistingObject(house) is var master && master != null && !master.Upgrade.Upgrading)
            GameScreen.Current.Say("level_new_element_skin_finer_house");
        else
            GameScreen.Current.Say("level_new_element_skin_will_open_default");
    }
}
