using MatchGame;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Check.Rules;

/// <summary>An enum whose numbers stand in data files writes them down: else a new member moves those behind it, and the files mean something else.</summary>
internal sealed class EnumNumbersRule(SourceNames code) : IRule
{
    /// <summary>The configurations have been read before, and levels hold the goals' types.</summary>
    public IEnumerable<string> Check() =>
        from choice in ConfigReader.Enums.Append(typeof(TargetBase.Type)).Distinct()
        from member in code.WithoutNumber(choice)
        select $"{member.Place}: {choice.Name} stands in data files, so {member.Text} needs its number";
}
