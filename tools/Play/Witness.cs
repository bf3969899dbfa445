using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Play;

/// <summary>Watches a player in each frame of a chapter: what the story gives him, while he spends and wins whatever he likes; and whether he gets on in it.</summary>
internal sealed class Witness(string chapter)
{
    /// <summary>Seconds of game time in which the town's screen may follow what happens.</summary>
    private const double Grace = 0.5;

    private int pieces, earned, coins;
    private World? run;
    private StoryPhase phase;
    private string place = "";
    private double disorder;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static IEnumerable<MapObject> Things => Map.Instance!.MapObjectsController.Objects;

    /// <summary>Seconds of game time in which the story hasn't got on.</summary>
    public double Quiet { get; private set; }

    /// <summary>Null until the chapter is over.</summary>
    public Takings? Takings { get; private set; }

    /// <summary>Where the player is in the story; empty while the game starts.</summary>
    public static string Place => Story.CurrentPuzzle is { } chapter ? $"{chapter.ID}, {Story.CurrentQuest?.ID} with {Story.CurrentQuest?.DoneLevelsCount} levels, {Story.Phase}" : "";

    public void Look()
    {
        // Coins of the story come in the same moment as the note that they were given. Whoever starts the game again has what was saved.
        if (run == World.Current && phase != Story.Phase && Story.Phase is StoryPhase.Rewarded or StoryPhase.ChestTaken)
            earned += State.Player.PremiumCurrency - coins;
        (run, phase, coins) = (World.Current, Story.Phase, State.Player.PremiumCurrency);

        if (Story.CurrentPuzzle?.ID == chapter)
            pieces = Math.Max(pieces, Story.GetCompleteQuestPieces(withPuzzle: true));
        else if (Takings is null && Story.IsPuzzleComplete(chapter))
            Takings = new(Houses, Things.Count(static thing => thing.broken && !thing.isAppearing), State.Player.LastOpenLocationId, Finds, pieces, earned);

        (Quiet, place) = Place is not "" and var now && now != place ? (0, now) : (Quiet + Clock.FixedStep, place);

        disorder = IsInOrder ? 0 : disorder + Clock.FixedStep;
        if (disorder > Grace)
            throw new PlayException($"at {place} people speak over a window, or the town's screen is there or away at the wrong time");
    }

    /// <summary>The screen is there exactly when nobody wants it away, and people speak alone.</summary>
    private static bool IsInOrder
    {
        get
        {
            Stage stage = Stage.Current;
            if (!stage.IsOpen || LguiHud.Current is not { } screen)
                return true;
            bool isAway = stage.IsSpeaking || stage.IsWindowOpen || stage.Present is { ClearsScreen: true };
            return isAway ? !screen.IsHudShown && !(stage.IsSpeaking && stage.IsWindowOpen) : screen.IsHudShown || !stage.IsFree;
        }
    }

    /// <summary>All that the story builds. Decorations are the player's to put elsewhere, or to keep for later.</summary>
    private static string Houses => string.Join(", ", Story.Config.Quests.Select(static quest => quest.Reward.BuildingInfo.Id).Concat(Story.Config.Puzzles.Select(static puzzle => puzzle.Reward.BuildingInfo.Id))
        .Distinct().Order().Select(static id => (Id: id, Standing: Things.Where(thing => thing.identifier == id).ToArray()))
        .Select(static house => house.Id.StartsWith("d_", StringComparison.Ordinal)
            ? $"{house.Standing.Length + Enum.GetValues<DecorationsInStore.StoreType>().Sum(store => State.Player.DecorationsInStore.GetDecorations(store).GetValueOrDefault(house.Id))} {house.Id}"
            : string.Join(", ", house.Standing.Select(static thing => $"{thing.identifier} {thing.CurrentLevel.level}")))
        .Where(static text => text != "" && !text.StartsWith("0 ", StringComparison.Ordinal)));

    private static string Finds => string.Join(", ", new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.Where(static item => item.Count > 0).Select(static item => $"{item.Id} {item.Count}"));
}
