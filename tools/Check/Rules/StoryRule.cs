using Game.Cutscenes;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>The levels, buildings, people, pictures and texts that quests name are there, and no quest is in another's way.</summary>
internal sealed class StoryRule(ResourceFiles files) : IRule
{
    private const string Story = "configs/default_quests.json";

    public IEnumerable<string> Check()
    {
        GameQuestsConfig story = new();
        story.LoadInGame();
        return story.Quests.SelectMany(InQuest).Concat(Twins(story.Quests)).Concat(story.Puzzles.SelectMany(InPicture)).Concat(LostPrizes(story.Quests));
    }

    private IEnumerable<string> InQuest(PuzzleQuest quest)
    {
        string Missing(string what, string name) => $"{files.PlaceOf(Story, name, below: quest.ID)}: {quest.ID} names the {what} \"{name}\", which isn't there";

        foreach (QuestLevel level in quest.Levels)
            if (!Resources.Has<string>($"SarvikMatch3Levels/{level.ID}"))
                yield return Missing("level", level.ID);
        foreach (string building in (string[])[quest.InitBuilding, quest.Reward.BuildingInfo.Id])
            if (!IsBuilding(CutsceneCaller.ThingOf(building)))
                yield return Missing("building", building);
        MapObject? house = MapObjectsController.FindObject(quest.InitBuilding);
        if (house != null && house.Object.Get<MapObjectQuest>() == null)
            yield return $"{files.PlaceOf(Story, quest.InitBuilding, below: quest.ID)}: {quest.InitBuilding} can't wear the bubble of {quest.ID}";
        foreach (string fault in Dialogues.FindFaults(files, Story, quest.ID, quest.StartDialog.Dialog.Concat(quest.FinishDialog.Dialog), [quest.TitleID, quest.InfoID]))
            yield return fault;
    }

    /// <summary>The story finds its quests by their ids.</summary>
    private IEnumerable<string> Twins(IEnumerable<PuzzleQuest> quests) => quests.GroupBy(static quest => quest.ID, StringComparer.OrdinalIgnoreCase).Where(static same => same.Count() > 1)
        .Select(same => $"{files.PlaceOf(Story, same.Key)}: {same.Count()} quests are called {same.Key}");

    /// <summary>Each piece of the chapter's picture is paid by one quest. When the picture is whole, the chapter ends, whatever quests are left.</summary>
    private IEnumerable<string> InPicture(Puzzle chapter)
    {
        PuzzleQuest[] paying = [.. chapter.Quests.Where(static quest => quest.RewardPuzzlePiece)];
        foreach (PuzzleQuest quest in paying)
            if (quest.Piece.Column >= chapter.Columns || quest.Piece.Row >= chapter.Rows)
                yield return $"{files.PlaceOf(Story, "rc", below: quest.ID)}: the piece of {quest.ID} lies beside the picture of {chapter.ID}";
            else if (chapter.GetQuest(quest.Piece.Column, quest.Piece.Row) is { } first && !ReferenceEquals(first, quest))
                yield return $"{files.PlaceOf(Story, "rc", below: quest.ID)}: {quest.ID} pays the same piece of the picture as {first.ID}";
        if (paying.Length < chapter.Columns * chapter.Rows)
            yield return $"{files.PlaceOf(Story, chapter.ID)}: the picture of {chapter.ID} has {chapter.Columns * chapter.Rows} pieces, and its quests pay only {paying.Length}";
        if (paying.Length > 0 && !chapter.Quests[^1].RewardPuzzlePiece)
            yield return $"{files.PlaceOf(Story, chapter.Quests[^1].ID)}: nobody comes to {chapter.Quests[^1].ID}, because the picture is whole before";
    }

    /// <summary>What lies where a reward clears or takes the ground goes into the player's stock without a word: nothing that an earlier quest has given may.</summary>
    private IEnumerable<string> LostPrizes(IEnumerable<PuzzleQuest> quests)
    {
        Dictionary<Cell, string> given = [];
        foreach (PuzzleQuest quest in quests)
        {
            BuildingDescription building = quest.Reward.BuildingInfo;
            MapObject? template = building.HasPlace ? MapObjectsController.FindObject(building.Id) : null;
            Cell[] ground = template == null ? [] : [.. building.Row.Prepend(building.Position).SelectMany(template.CellsAt)];
            foreach (string lost in quest.Reward.Territory.Cells.Concat(ground).Select(cell => given.GetValueOrDefault(cell, building.Id)).Where(lost => lost != building.Id).Distinct())
                yield return $"{files.PlaceOf(Story, quest.ID)}: {quest.ID} takes the place of \"{lost}\", which an earlier quest gives";
            if (template != null && template.storable)
                foreach (Cell cell in ground)
                    given[cell] = building.Id;
        }
    }

    private static bool IsBuilding(string name) => name == "" || MapObjectsController.Exists(name);
}
