namespace MatchGame;

/// <summary>Flies something to the counter of a level's target. The target's shown number rises when it lands.</summary>
public static class FlightToTarget
{
    /// <param name="key">The statistics key by which the target counts what flies.</param>
    /// <param name="onReceived">The counter has taken the item in, and it may go.</param>
    public static FlyEffect Start(string effectName, Node item, Node counter, string key, string soundKey, Action onReceived, Action? onLanded = null)
    {
        EffectsManager effects = GameControllerBase.EffectManager;
        FlyEffect flight = effects.GetEffect<FlyEffect>(effectName);
        flight.Configuration(
            _ => effects.GetEffect<ImageEffect>("ImageEffect-Element Receive").Configurate([counter]).Play(onReceived),
            counter.WorldPosition,
            [item]);
        flight.Play(() =>
        {
            onLanded?.Invoke();
            GameControllerBase.TargetController.UpdateViewStateTargets(key);
            SoundsAdapter.PlayFlyTargetSound(soundKey);
        });
        return flight;
    }
}
