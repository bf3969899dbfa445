namespace Tutorials;

/// <summary>The goddess herself shows where to dig.</summary>
public sealed class Digging : PuzzleCompleted
{
    protected override CitizenName Speaker => CitizenName.Goddess;
    protected override string OpenTerm => "tutorial_digging_1";
    protected override string DigTerm => "tutorial_digging_2";
}
