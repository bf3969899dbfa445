using System.Globalization;
using Game;
using MatchGame;
using Quarrowfall.Play.Players;
using Quarrowfall.Town.Stages;
using Quests;

namespace Quarrowfall.Play;

/// <summary>Plays a chapter of the story several times from the same beginning, by players who behave as differently as players do. All of them have to get the same.</summary>
internal static class ChapterCommand
{
    /// <summary>Seconds of game time in which any player has to get on in the story.</summary>
    private const double Patience = 240;

    /// <summary>Until the town stands, with whatever a new player finds in it.</summary>
    private const double FirstStart = 6;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>With the seed of a restless player: chapter loc03 7; or of several, one after the other: chapter loc03 7-50</summary>
    public static string Play(Session session, string[] words)
    {
        string chapter = words[0];
        int[] seeds = [.. words[1].Split('-').Select(static seed => int.Parse(seed, CultureInfo.InvariantCulture))];
        string beginning = Prepare(session, chapter);
        Takings calm = Play(session, beginning, chapter, _ => GoOn(session));
        Expect("with a visit to the board before each reward", _ => GoOnWithBoards(session));
        for (int seed = seeds[0]; seed <= seeds[^1]; seed++)
            Expect($"restlessly, with seed {seed}", new RestlessPlayer(session, seed).GoOn);
        return $"{calm.Pieces} pieces, {calm.Coins} coins and all else each time";

        void Expect(string way, Action<Witness> goOn)
        {
            Console.WriteLine($"    {way}");
            Takings taken = Play(session, beginning, chapter, goOn);
            if (taken != calm)
                throw new PlayException($"the player gets {taken}, and not {calm}");
        }
    }

    /// <summary>Makes a save that stands at the chapter's first word, and answers where it lies.</summary>
    private static string Prepare(Session session, string chapter)
    {
        session.End();
        session.UseFreshFolder();
        session.Restart();
        session.Run(FirstStart);
        string[] before = [.. Story.Config.Puzzles.Select(static puzzle => puzzle.ID).TakeWhile(id => id != chapter)];
        if (before.Length > 0)
            TownCommands.FinishChapters(session, before);
        session.End();
        return session.DataFolder!;
    }

    /// <summary>Plays a copy of the save until the chapter is over.</summary>
    private static Takings Play(Session session, string beginning, string chapter, Action<Witness> goOn)
    {
        session.UseCopy(beginning);
        session.Restart();
        Witness witness = new(chapter);
        session.Stepped = witness.Look;
        while (witness.Takings is null)
        {
            goOn(witness);
            if (witness.Quiet > Patience)
                throw new PlayException($"the story stands still at {Witness.Place}");
        }
        session.Stepped = null;
        session.End();
        return witness.Takings;
    }

    private static void GoOn(Session session)
    {
        session.Run(StoryPlayer.Pause);
        StoryPlayer.GoOn();
    }

    /// <summary>By touches alone, with the last level of each quest on the board.</summary>
    private static void GoOnWithBoards(Session session)
    {
        if (Stage.Current.IsFree && Story is { Phase: StoryPhase.Played, CurrentQuest: { } quest } && quest.DoneLevelsCount < quest.Levels.Count - 1)
        {
            GoOn(session);
            return;
        }
        session.Run(StoryPlayer.Pause);
        WayOn.Take(session);
    }
}
