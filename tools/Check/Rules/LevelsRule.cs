using MatchGame;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Check.Rules;

/// <summary>Every level can be read and built.</summary>
internal sealed class LevelsRule : IRule
{
    public IEnumerable<string> Check()
    {
        foreach (string path in Resources.List<string>("SarvikMatch3Levels/"))
            if (FindProblem(Resources.Load<string>(path)!) is { } problem)
                yield return $"resources/{path}.json(1): {problem}";
    }

    private static string? FindProblem(string text)
    {
        try
        {
            LevelReader.Read(text);
            return null;
        }
        catch (BadLevelException error)
        {
            return error.Message;
        }
    }
}
