namespace Quarrowfall.Player.Publishing;

/// <summary>Counts on this device how many films were watched to their end since the day began, whoever played. The first one makes it 2.</summary>
public sealed class AdsController : TimeInterval
{
    private const string CountKey = "currentAds";
    private const int First = 1;

    public static AdsController Instance => World.Current.Part<AdsController>();

    protected override int GetCurrent
    {
        get
        {
            if (Check())
                ResetParam();
            return Preferences.GetInt(CountKey, First);
        }
    }

    public int WatchedToday => GetCurrent - First;

    public override bool Check() => !Preferences.Has(CountKey);

    public override void ResetParam() => Save(First);

    public override void Save(int curr) => Preferences.Set(CountKey, curr);

    /// <summary>It offers no films itself: <see cref="AdsHelper"/> does.</summary>
    public override bool IsReady() => false;

    /// <summary>A film was watched to its end.</summary>
    public void CountFilm()
    {
        Load();
        PlusOneView();
    }
}
