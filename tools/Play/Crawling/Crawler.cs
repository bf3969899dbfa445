using System.Globalization;
using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Play.Crawling;

/// <summary>
/// A player who goes wherever a finger leads him, from the title on: most of all where he hasn't gone yet from where he comes. Whatever he has done, his town
/// must be in the end as if the game had just been started.
/// </summary>
internal sealed class Crawler(Session session)
{
    /// <summary>Seconds in which the town has to be his again after any walk.</summary>
    private const string WayHome = "120";

    /// <summary>Mostly he goes on before anybody has come to an end; every so many steps he waits for what comes.</summary>
    private const int WaitsEvery = 4;

    private const int MostHours = 30;

    /// <summary>Coins for whatever is sold for them.</summary>
    private const int RichEnough = 1000;

    private const double ShortPause = 0.5, LongPause = 4;

    private readonly Ways ways = new(session);
    private readonly Dictionary<string, int> taken = [];
    private readonly Dictionary<(string From, string To), int> pairs = [];

    /// <summary>So many walks of so many steps: crawl WALKS STEPS</summary>
    public static string Crawl(Session session, string[] words)
    {
        int walks = int.Parse(words[0], CultureInfo.InvariantCulture), steps = int.Parse(words[1], CultureInfo.InvariantCulture);
        Crawler crawler = new(session);
        for (int walk = 0; walk < walks; walk++)
            crawler.Walk(steps);
        return $"{crawler.taken.Count} ways, {crawler.pairs.Count} pairs of them";
    }

    private void Walk(int steps)
    {
        int faults = session.Faults.Count;
        List<string> path = [];
        try
        {
            Begin();
            while (path.Count < steps)
                path.Add(GoOn(path.LastOrDefault("")));
            RandomHand.Home(session, [WayHome]);
            Compare();
        }
        catch (PlayException error)
        {
            throw new PlayException($"{error.Message}\n    after {string.Join(", ", path)}");
        }
        if (session.Faults.Count > faults)
            throw new PlayException($"something went wrong in {string.Join(", ", path)}");
    }

    private void Begin()
    {
        session.End();
        session.Open(Main.FirstScene);
    }

    /// <summary>Takes the way that was gone least often from the last one; of several the one that is known least.</summary>
    private string GoOn(string last)
    {
        Way next = ways.Find().MinBy(way => (pairs.GetValueOrDefault((last, way.Name)), taken.GetValueOrDefault(way.Name), session.Chance.Next()));
        pairs[(last, next.Name)] = pairs.GetValueOrDefault((last, next.Name)) + 1;
        taken[next.Name] = taken.GetValueOrDefault(next.Name) + 1;
        next.Go();
        session.Run(session.Chance.NextDouble() * (session.Chance.Next(WaitsEvery) == 0 ? LongPause : ShortPause));
        if (session.World.IsLeft)
            Begin();

        // Each window comes by several ways, and may have to wait for another one.
        if (taken[next.Name] > 1 || !DialogsManager.IsAnyWindowActive())
            return next.Name;
        LeaveAlone();
        return $"{next.Name} for hours";
    }

    /// <summary>Lives come back meanwhile and another day begins; what an open window is about may be over.</summary>
    private void LeaveAlone()
    {
        session.World.Clock.Rest(TimeSpan.FromHours(session.Chance.Next(1, MostHours)).TotalSeconds);
        session.World.Idle();
        session.Run(LongPause);
    }

    /// <summary>Looks at the town as it is now, and as it is when the same save has just been loaded.</summary>
    private void Compare()
    {
        IReadOnlyDictionary<string, string> walked = Condition.Of(session);
        session.End();
        session.Restart();
        RandomHand.Home(session, [WayHome]);
        IReadOnlyDictionary<string, string> fresh = Condition.Of(session);
        string[] differences = [.. fresh.Keys.Union(walked.Keys).Where(fact => fresh.GetValueOrDefault(fact) != walked.GetValueOrDefault(fact))
            .Select(fact => $"{fact}: {walked.GetValueOrDefault(fact, "none")} instead of {fresh.GetValueOrDefault(fact, "none")}")];
        if (differences.Length > 0)
            throw new PlayException($"the town isn't as after a start: {string.Join("; ", differences)}");

        // Whoever lacks something is led through other windows, but without any life the next walk would never see a board.
        State.Player.Energy.ChangeEnergy(session.Chance.Next(1, GameConfig.MaxLifeCount + 1));
        State.Player.PremiumCurrency = session.Chance.Next(2) * RichEnough;
        session.End();
    }
}
