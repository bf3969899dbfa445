using Quests;

namespace Citizens;

/// <summary>A way to answer somebody who asks for help.</summary>
/// <param name="TaskLocalizationId">What he says when this is what he needs.</param>
/// <param name="DustPrice">In magic dust, whether it helps or not.</param>
/// <param name="AnswerLocalizationId">What he says when he gets it.</param>
public sealed record CharacterHelpDesireSolutionDescription(string TaskLocalizationId, string IconTextureName, int DustPrice, CharacterHelpDesireSolutionDescription.SolutionType Solution, string AnswerLocalizationId)
{
    public enum SolutionType
    {
        /// <summary>Sends him away.</summary>
        Cancel,

        /// <summary>Something to give; one of these is what he needs.</summary>
        Wrong,

        /// <summary>In saves: the one that he needs this time.</summary>
        Rewardable,
    }

    public string Picture => $"ui/{IconTextureName}";

    internal static CharacterHelpDesireSolutionDescription From(Table json) =>
        new(json.Text("taskLocalization"), json.Text("icon"), json.Int("price"), json.Choice<SolutionType>("type"), json.Text("answer"));
}

/// <summary>Something that one of the people may ask for. What exactly he needs is drawn each time.</summary>
/// <param name="WrongAnswerLocalizationId">What he says to something else.</param>
public sealed record CharacterHelpDesireDescription(string Id, CitizenName Character, string WrongAnswerLocalizationId, IReadOnlyList<CharacterHelpDesireSolutionDescription> SolutionVariants)
{
    /// <summary>What he can need.</summary>
    public IEnumerable<CharacterHelpDesireSolutionDescription> Needs =>
        SolutionVariants.Where(static solution => solution.Solution == CharacterHelpDesireSolutionDescription.SolutionType.Wrong);

    internal static CharacterHelpDesireDescription From(Table json) => new(json.Text("id"), json.Choice<CitizenName>("character"), json.Text("wrongAnswer"),
        [.. json.List("solutions").Cast<Table>().Select(CharacterHelpDesireSolutionDescription.From)]);
}
