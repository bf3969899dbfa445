namespace MatchGame;

/// <summary>At the end of a turn the full converters turn chips into paws.</summary>
public sealed class ConvertElementsCommand : BaseCommand
{
    protected override void OnPlay()
    {
        GameControllerBase.ConverterController.Convert();
        FinishCommand();
    }
}
