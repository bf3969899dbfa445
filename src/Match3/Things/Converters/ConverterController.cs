/*
 * Spends the charge of full converters to turn chips that nothing holds into paws. Init must set
 * the count first, since with zero Convert would empty the converters and make no paws.
 */
namespace MatchGame;

/// <summary>Lets converters with a full charge turn chips into paws.</summary>
public sealed class ConverterController : Component
{
    private int _countConvert;

    /// <param name="countConvert">How many chips a converter takes at a time.</param>
    public void Init(int countConvert) => _countConvert = countConvert;

    public void Convert()
    {
        foreach (CellView cell in GameControllerBase.GameFieldController.FindCells(IsFull))
        {
            ((GameElementConverterView)cell.ElementView!).Convert();
            // Searched anew for each converter: Replace has already put paws into the cells taken
            // by the one before, so no chip is turned twice.
            List<CellView> chips = ChipConversion.FindChips();
            Common.ShuffleList(chips);
            foreach (CellView chip in chips.Take(_countConvert))
            {
                // The paw keeps the chip's colour, read before Replace puts the paw's view into
                // the cell.
                ElementDescription paw = new() { m_type = ElementType.Paw, m_colour = chip.ElementView!.ElementModel.GetColorForMatch() };
                (GameElementBaseView old, GameElementBaseView created) = ChipConversion.Replace(cell, chip, paw);
                GameControllerBase.TaskManager.AddTask(new ConverterConvertTask(cell, old, created));
            }
        }
    }

    private static bool IsFull(CellView cell) =>
        !cell.IsCellEmpty && cell.ElementView.ElementModel is GameElementConverter { CurrentLevel: GameElementConverter.FullLevel };
}
