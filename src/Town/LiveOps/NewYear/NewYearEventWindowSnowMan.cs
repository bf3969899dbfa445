namespace Quarrowfall.Town.LiveOps.NewYear;

/// <summary>A level of the New Year's feast.</summary>
public sealed class NewYearEventWindowSnowMan : Component
{
    [Setting] private Image _picture = null!;

    /// <summary>In the order of <see cref="ShowManType"/>.</summary>
    [Setting] private Sprite[] _smiles = [];

    [Setting] private Label _numberText = null!;
    [Setting] private Color _openColor = Color.White;
    [Setting] private Color _closeColor = Color.White;
    [Setting] private LumoUISimpleButton _playButton = null!;

    public void Init(int number, ShowManType type, Action start)
    {
        _picture.Sprite = _smiles[(int)type];
        _picture.UseNativeSize();
        _numberText.Text = type == ShowManType.Complete ? "" : $"{number}";
        _numberText.Color = type == ShowManType.Open ? _openColor : _closeColor;
        _playButton.Object.SetActive(type == ShowManType.Open);
        _playButton.NotFsmAction = start;
        Object.Get<Animator>()!.Enabled = type == ShowManType.Open;
    }
}
