using Game.Social;
using MatchGame;
using Quarrowfall.Player.Reports;

namespace Quests;

/// <summary>From the town to a level, and back with what it has paid.</summary>
public sealed partial class GameQuestsManager
{
    /// <summary>Nothing is left to play.</summary>
    public bool IsLevelsComplete => IsMainGameComplete || FindFirstPossibleMatch3Level() is null;

    /// <summary>Hands a level of the story to the board and leaves the town.</summary>
    public void StartMatch3(QuestLevel level)
    {
        if (!level.IsDone)
            LeaveFor(CreateMatchParam(level));
    }

    /// <summary>Leaves the town for a level, of the story or not.</summary>
    internal void LeaveFor(LoadMatch3Game level)
    {
        GameController.InitFromTown(level);
        Main.Instance.synchronizer.SwitchToMatch3();
        CityReports.LevelBegins(Analytics.CityEventCategory.StartGame, level.LevelPath);
    }

    /// <summary>What the board has to know of a level and of the town.</summary>
    internal LoadMatch3Game CreateMatchParam(QuestLevel level)
    {
        ItemLevel looks = State.Player.ElementLevels;
        GameElementColor.Level Look(ItemLevel.ElementKey color) => (GameElementColor.Level)looks.GetLevelByKey(color);
        return new(level.ID)
        {
            Number = GetLevelNumber(level.ID),
            m_BlueElementLevel = Look(ItemLevel.ElementKey.Blue),
            m_GreenElementLevel = Look(ItemLevel.ElementKey.Green),
            m_RedElementLevel = Look(ItemLevel.ElementKey.Red),
            m_YellowElementLevel = Look(ItemLevel.ElementKey.Yellow),
            m_BlackElementLevel = Look(ItemLevel.ElementKey.Black),
            m_WhiteElementLevel = Look(ItemLevel.ElementKey.White),
            QuestType = QuestType.PlayLine,
            Stars = level.Stars,
            ShowExitToTownButton = level.ExitToTownButton,
            ShowPlayNextLevelButton = level.PlayNextLevelButton,
        };
    }

    /// <summary>The next level after another one that is still to be won, ready to be played; null at the story's end.</summary>
    public LoadMatch3Game? GetNextLevel(LoadMatch3Game after) =>
        Config.Levels.SkipWhile(level => level.ID != after.LevelPath).Skip(1).FirstOrDefault(level => !IsWon(level.ID)) is { } next ? CreateMatchParam(next) : null;

    /// <summary>The story doesn't ask for the level any more, or never has.</summary>
    internal bool IsWon(string levelId) => progress.IsDone(levelId) || progress.IsWonAhead(levelId) || GetLevelFromConfig(levelId) is null;

    /// <summary>After the story's last level the rounds begin that follow it.</summary>
    public void StartFirstPossibleMatch3Level()
    {
        if (!IsMainGameComplete && FindFirstPossibleMatch3Level() is { } level)
            StartMatch3(level);
        else
            Finisher.StartFinisher();
    }

    /// <summary>The next level to play: of the current quest, else of the chapter, else of a later one, ahead of the story.</summary>
    public QuestLevel? FindFirstPossibleMatch3Level()
    {
        IEnumerable<QuestLevel> own = CurrentQuest?.Levels ?? [];
        IEnumerable<QuestLevel> near = CurrentPuzzle?.Quests.Where(quest => !progress.IsDone(quest.ID)).SelectMany(static quest => quest.Levels) ?? [];
        return own.Concat(near).FirstOrDefault(static level => !level.IsDone)
            ?? Config.Puzzles.Where(puzzle => !progress.IsPuzzleFinished(puzzle.ID) && puzzle.ID != CurrentPuzzle?.ID)
            .SelectMany(static puzzle => puzzle.Quests).SelectMany(static quest => quest.Levels)
            .FirstOrDefault(level => !progress.IsWonAhead(level.ID));
    }

    /// <summary>What the player calls the level that comes next. After the story it is beyond the last one.</summary>
    public int GetFirstUncompletedLevel() => FindFirstPossibleMatch3Level() is { } level ? GetLevelNumber(level.ID) : Config.Levels.Count() + 1;

    /// <summary>The level's place in the whole story, from 1; 0 for a level that isn't of the story.</summary>
    public int GetLevelNumber(string levelId) => Config.Levels.TakeWhile(level => level.ID != levelId).Count() is var before && before < Config.Levels.Count() ? before + 1 : 0;

    /// <summary>A level that can still be won for the story.</summary>
    public QuestLevel? GetLevelFromConfig(string levelId) => Config.Puzzles.Where(puzzle => !progress.IsPuzzleFinished(puzzle.ID))
        .SelectMany(static puzzle => puzzle.Quests).Where(quest => !progress.IsDone(quest.ID))
        .SelectMany(static quest => quest.Levels).FirstOrDefault(level => level.ID == levelId);

    /// <summary>The player is in his town again, with what he has won and lost on the board.</summary>
    public void ReturnToTown()
    {
        // What the visit pays, the progress and that it was taken in: all of it is saved, or nothing.
        State.Player.SaveTogether(TakeInResult);
        M3State = Match3State.InTown;
        Finisher.PlacePendingDecoration();
        Changed?.Invoke();
    }

    private void TakeInResult()
    {
        Match3Result? result = Match3Result.Load();
        Match3Result.Clear();
        if (result is { QuestType: QuestType.PlayLine })
        {
            Book(result);
            if (M3State == Match3State.Match3Finished && State.Player.Energy.IsEnergyOver)
                LivesRanOut?.Invoke();
        }
        else if (result is { QuestType: QuestType.Finisher })
        {
            Finisher.NotifyFinishMatch3(result);
        }
        else if (result is { QuestType: QuestType.GameEvent })
        {
            Events.NotifyFinishMatch3(result);
        }

        // A new version of the story may ask for fewer levels than the player has won already.
        LookWhetherQuestIsWon();
        GiveMissingStars();
        SaveUsed();
    }

    /// <summary>For developers: the current quest's levels are won, and the player comes back to the town with their stars.</summary>
    public void WinQuest()
    {
        if (CurrentQuest is not { } quest)
            return;
        foreach (QuestLevel level in quest.Levels.Where(static level => !level.IsDone))
        {
            State.Player.QuestStars += level.Stars;
            MarkWon(level.ID);
        }
        LookWhetherQuestIsWon();
        M3State = Match3State.Match3Finished;
    }

    private void Book(Match3Result result)
    {
        foreach (LevelResult level in result.CompletedGames)
        {
            new Reward(RewardName.dust, level.GameCurrencyCount).Give();
            State.Player.QuestStars += level.StarCount;

            // One that the story doesn't know now may be there again later.
            if (GetLevelFromConfig(level.LevelId) is not null || GetLevelNumber(level.LevelId) == 0)
                MarkWon(level.LevelId);
            Achievements.Increment("levels_won", 1);
            Achievements.Increment("levels_each_day", 1);
        }
    }

    private void MarkWon(string levelId)
    {
        List<QuestLevel> own = [.. CurrentPuzzle?.Quests.SelectMany(static quest => quest.Levels).Where(level => level.ID == levelId) ?? []];
        if (own.Count == 0)
            progress.MarkWonAhead(levelId);
        else
            progress.MarkDone(levelId);
        own.ForEach(static level => level.IsDone = true);
    }

    /// <summary>A quest needs a star for each of its levels when it ends; one that got lost is given again.</summary>
    private void GiveMissingStars()
    {
        if (Phase != StoryPhase.Offered && CurrentQuest is { } quest)
            State.Player.QuestStars = Math.Max(State.Player.QuestStars, quest.DoneLevelsCount);
    }
}
