using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Play;

/// <summary>What the story has given a player in a chapter: the town's houses with their levels, the newest district, the finds in the album, the pieces of the picture, and the coins.</summary>
internal sealed record Takings(string Houses, int District, string Finds, int Pieces, int Coins);

/// <summary>Counts what a chapter gives, while others spend and win whatever they like. It looks at each frame.</summary>
internal sealed class Purse(string chapter)
{
    private int pieces, earned, coins;
    private World? run;
    private StoryPhase phase;
    private Takings? takings;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    public Takings Takings => takings!;

    public void Look()
    {
        // Coins of the story come in the same moment as the note that they were given. Whoever starts the game again has what was saved.
        if (run == World.Current && phase != Story.Phase && Story.Phase is StoryPhase.Rewarded or StoryPhase.ChestTaken)
            earned += State.Player.PremiumCurrency - coins;
        (run, phase, coins) = (World.Current, Story.Phase, State.Player.PremiumCurrency);
        if (Story.CurrentPuzzle?.ID == chapter)
            pieces = Math.Max(pieces, Story.GetCompleteQuestPieces(withPuzzle: true));
        else if (takings is null && Story.IsPuzzleComplete(chapter))
            takings = new(Houses, State.Player.LastOpenLocationId, Finds, pieces, earned);
    }

    /// <summary>Those that the story builds. Decorations are the player's to put elsewhere.</summary>
    private static string Houses => string.Join(", ", Story.Config.Quests.Select(static quest => quest.Reward.BuildingInfo.Id).Concat(Story.Config.Puzzles.Select(static puzzle => puzzle.Reward.BuildingInfo.Id))
        .Where(static id => !id.StartsWith("d_", StringComparison.Ordinal)).Distinct().Order().SelectMany(static id => Map.Instance!.MapObjectsController.Objects.Where(thing => thing.identifier == id)).Select(static thing => $"{thing.identifier} {thing.CurrentLevel.level}"));

    private static string Finds => string.Join(", ", new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.Where(static item => item.Count > 0).Select(static item => $"{item.Id} {item.Count}"));
}
