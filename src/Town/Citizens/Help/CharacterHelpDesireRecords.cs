using SolutionType = Citizens.CharacterHelpDesireSolutionDescription.SolutionType;

namespace Citizens;

/// <summary>Open requests as saves hold them: whole, so that a new version of the game doesn't take back what somebody has asked for.</summary>
internal static class CharacterHelpDesireRecords
{
    private const string Version = "1.0", VersionKey = "version", DesiresKey = "desires";

    /// <summary>The number of a request that is shown.</summary>
    private const int Active = 1;

    /// <summary>Those of a later version are left out.</summary>
    public static IEnumerable<CharacterHelpDesire> Read(Table saved) =>
        string.CompareOrdinal(saved.Text(VersionKey), Version) > 0 ? [] : saved.List(DesiresKey).OfType<Table>().Select(Restore).OfType<CharacterHelpDesire>();

    public static void Write(Table saved, IEnumerable<CharacterHelpDesire> desires)
    {
        saved[VersionKey] = Version;
        saved[DesiresKey] = desires.Select(static desire => (object?)Write(desire)).ToList();
    }

    private static CharacterHelpDesire? Restore(Table record)
    {
        // For a time only the names of request and need were kept.
        if (record.Text("need") is { Length: > 0 } need)
            return CharacterHelpDesiresConfig.Instance.AllList.FirstOrDefault(request => request.Id == record.Text("id")) is { } known
                && known.Needs.FirstOrDefault(thing => thing.TaskLocalizationId == need) is { } needed ? new(known, needed) : null;

        CharacterHelpDesireDescription request = ConfigReader.Read<CharacterHelpDesireDescription>(record);
        int right = request.SolutionVariants.ToList().FindIndex(static solution => solution.Solution == SolutionType.Rewardable);
        if (right < 0 || !Resources.Has<Sprite>(request.SolutionVariants[right].Picture))
            return null;
        request = request with { SolutionVariants = [.. request.SolutionVariants.Select(static solution => solution.Solution == SolutionType.Rewardable ? solution with { Solution = SolutionType.Wrong } : solution)] };
        return new(request, request.SolutionVariants[right]);
    }

    private static Table Write(CharacterHelpDesire desire) => RecordWriter.ToTable(desire.Description with
    {
        SolutionVariants = [.. desire.Description.SolutionVariants.Select(solution => solution == desire.RightSolution ? solution with { Solution = SolutionType.Rewardable } : solution)],
        State = Active,
    });
}
