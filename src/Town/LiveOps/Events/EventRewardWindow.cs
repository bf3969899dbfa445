using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>The end of an event that gives the town something by a scroll: the prizes over the place where it will stand.</summary>
public sealed class EventRewardWindow : Component
{
    private const string WindowName = "EventRewardWindow";

    /// <summary>Half the height of the town that is seen, and the seconds of the flight there.</summary>
    private const float FlightZoom = 4, FlightTime = 2;

    [Setting] private Image _decoration = null!;
    [Setting] private Node _prizes = null!;
    [Setting] private RewardParams _prizeTemplate = null!;
    [Setting] private SceneObject _getRewardButton = null!;

    private GameEventModel _showEventModel = null!;
    private Action taken = static () => { };

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <param name="taken">Runs when the player gets the prizes, and is saved with them.</param>
    public static void SetMagicScroll(GameEventModel model, Action taken)
    {
        EventRewardWindow window = DialogsManager.GetWindowReference<EventRewardWindow>(WindowName)!;
        (window._showEventModel, window.taken) = (model, taken);
        Window.Show(0);
    }

    public void OnGetRewardClick()
    {
        if (!_getRewardButton.IsActive)
            return;
        _getRewardButton.SetActive(false);
        State.Player.SaveTogether(() =>
        {
            foreach (Reward reward in _showEventModel.Reward.Rewards)
                reward.Give();
            taken();
        });
        Window.Hide();
    }

    protected override void OnEnabled()
    {
        EventReward reward = _showEventModel.Reward;
        _decoration.Sprite = Resources.Load<Sprite>(reward.Decoration!.Value.Picture);
        _prizes.DestroyChildren();
        foreach (Reward prize in reward.Rewards.Where(static prize => prize is { Quantity: > 0, Name: not RewardName.decoration }))
            _prizeTemplate.Object.Clone(_prizes).Get<RewardParams>()!.SetParam(prize);
        _getRewardButton.SetActive(false);
        Map.Instance!.mapPanZoom.ZoomTo(FlightZoom, Cell.PositionOf(reward.CameraPosition.X, reward.CameraPosition.Y), FlightTime);
        Tween.Delay(FlightTime, () => _getRewardButton.SetActive(true)).Target(this).Start();
    }

    protected override void OnDisabled() => Tween.Stop(this);
}
