namespace Citizens;

/// <summary>A way to answer somebody who asks for help.</summary>
/// <param name="TaskLocalizationId">What he says when this is what he needs.</param>
/// <param name="DustPrice">In magic dust, whether it helps or not.</param>
/// <param name="AnswerLocalizationId">What he says when he gets it.</param>
public sealed record CharacterHelpDesireSolutionDescription(
    [property: JsonPropertyName("taskLocalization")] string TaskLocalizationId,
    [property: JsonPropertyName("icon")] string IconTextureName,
    [property: JsonPropertyName("price")] int DustPrice,
    [property: JsonPropertyName("type")] CharacterHelpDesireSolutionDescription.SolutionType Solution,
    [property: JsonPropertyName("answer")] string AnswerLocalizationId)
{
    public enum SolutionType
    {
        /// <summary>Sends him away.</summary>
        Cancel = 0,

        /// <summary>Something to give; one of these is what he needs.</summary>
        Wrong = 1,

        /// <summary>In saves: the one that he needs this time.</summary>
        Rewardable = 2,
    }

    public string Picture => $"ui/{IconTextureName}";
}

/// <summary>Something that one of the people may ask for. What exactly he needs is drawn each time.</summary>
/// <param name="WrongAnswerLocalizationId">What he says to something else.</param>
/// <param name="State">1 for one that waits for an answer, as saves hold it.</param>
public sealed record CharacterHelpDesireDescription(
    [property: JsonPropertyName("id")] string Id,
    [property: JsonPropertyName("character")] CitizenName Character,
    [property: JsonPropertyName("wrongAnswer")] string WrongAnswerLocalizationId,
    [property: JsonPropertyName("solutions")] IReadOnlyList<CharacterHelpDesireSolutionDescription> SolutionVariants,
    [property: JsonPropertyName("state")] int State = 0)
{
    /// <summary>What he can need.</summary>
    public IEnumerable<CharacterHelpDesireSolutionDescription> Needs =>
        SolutionVariants.Where(static solution => solution.Solution == CharacterHelpDesireSolutionDescription.SolutionType.Wrong);
}
