namespace Quarrowfall.Town.Ui.Hud.Counters;

/// <summary>Is told once a second how long it takes until the next life, or until lives count again.</summary>
public interface ITimerObserverSubject
{
    void UpdateTimer(int seconds);
}

/// <summary>Looks at the lives' countdown once a second for everyone who shows it.</summary>
public sealed class EnergyTimer : Singleton<EnergyTimer>
{
    private const float UpdateTime = 1;

    private readonly List<ITimerObserverSubject> subjects = [];
    private float m_count;

    public void Subscribe(ITimerObserverSubject subject) => subjects.Add(subject);

    /// <summary>Answers whether it was there.</summary>
    public bool Unsubscribe(ITimerObserverSubject subject) => subjects.Remove(subject);

    public bool IsSubscribed(ITimerObserverSubject subject) => subjects.Contains(subject);

    public void Notify()
    {
        int seconds = State.Current.Energy.TimeLeftToZero();

        // Those who have seen the end leave the list.
        foreach (ITimerObserverSubject subject in subjects.ToArray())
            subject.UpdateTimer(seconds);
    }

    /// <summary>Tells one of them at once; false when it isn't on the list.</summary>
    public bool Notify(ITimerObserverSubject subject)
    {
        if (!IsSubscribed(subject))
            return false;
        subject.UpdateTimer(State.Current.Energy.TimeLeftToZero());
        return true;
    }

    protected override void OnUpdate()
    {
        m_count += Time.Delta;
        if (m_count <= UpdateTime)
            return;
        Notify();
        m_count = 0;
    }
}
