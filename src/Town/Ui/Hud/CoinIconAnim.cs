/*
 * Counts a random wait down by frame time, punches the object's scale when it runs out, and draws
 * the next, longer wait.
 */
namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Bounces now and then, so that the player sees what it stands for.</summary>
public sealed class CoinIconAnim : Component
{
    private const int FirstFrom = 6, FirstTo = 11, From = 15, To = 24;
    private const float BounceTime = 1.5f;

    private static readonly Vector3 Bounce = new(0.35f);

    private float randomCounter;

    protected override void OnStarted() => randomCounter = Chance.Range(FirstFrom, FirstTo + 1);

    protected override void OnUpdate()
    {
        randomCounter -= Time.Delta;
        if (randomCounter > 0)
            return;
        Tween.PunchScale(Object, Bounce, BounceTime).Start();
        // Even the shortest wait, 15, far exceeds BounceTime, so bounces don't overlap.
        randomCounter = Chance.Range(From, To + 1);
    }
}
