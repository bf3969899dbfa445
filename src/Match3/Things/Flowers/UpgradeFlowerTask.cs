/*
 * Opens the petal numbered by the grade at construction, so later hits don't change which one.
 */
namespace MatchGame;

/// <summary>A flower opens its next petal.</summary>
public sealed class UpgradeFlowerTask(GameElementFlowerView flower) : HitTask(flower, "flower_petal", "Flower")
{
    private readonly int _grade = (int)flower.FlowerModel.CurrentGrade;

    protected override void ShowResult() => flower.OpenPetal(_grade);
}
