namespace Citizens;

/// <summary>
/// Lets people want something: a bubble over their heads shows it and leads to its window. The bubbles are away while somebody speaks in a dialogue,
/// and over whoever has a quest. Stands on the town's root, below the people's own component.
/// </summary>
public abstract class DesiresManager<T> : Component where T : class
{
    /// <summary>Seconds between two looks at what has changed.</summary>
    private const float Tick = 0.5f;

    [Setting] protected SpecialCitizensController people = null!;

    private T[] shown = [];

    /// <summary>What is wanted now.</summary>
    protected abstract IEnumerable<T> ActiveDesires { get; }

    protected virtual bool AreShown => true;

    protected abstract CitizenName CharacterOf(T desire);

    /// <summary>What the bubble shows.</summary>
    protected abstract (Sprite? Picture, string Count) LookOf(T desire);

    protected abstract void Open(T desire);

    /// <summary>Takes up what the player's state tells.</summary>
    protected abstract void Load();

    protected abstract void Step();

    /// <summary>The town is left, with all the people in it.</summary>
    protected override void OnDisabled() => shown = [];

    protected override void OnEnabled()
    {
        if (State.Current.IsAlien)
            return;
        Load();
        Run(Live());
    }

    protected bool HasQuest(T desire)
    {
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(CharacterOf(desire));
        return citizen != null && citizen.Get<CitizenQuest>()!.HasQuest;
    }

    /// <summary>He is in the town and wants nothing else.</summary>
    protected bool IsFree(CitizenName name)
    {
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(name);
        return citizen != null && !citizen.HasWish && !ActiveDesires.Any(desire => CharacterOf(desire) == name);
    }

    private IEnumerator<Wait> Live()
    {
        while (true)
        {
            yield return Wait.Seconds(Tick);
            Step();
            UpdateBubbles();
        }
    }

    /// <summary>Shows over people what they wish for now. It happens every little while, and at once when something is no longer wanted.</summary>
    protected void UpdateBubbles()
    {
        T[] wanted = AreShown && !Stage.Current.IsSpeaking ? [.. ActiveDesires.Where(desire => !HasQuest(desire))] : [];
        foreach (T gone in shown.Except(wanted))
            BubbleOf(gone, bubble => bubble.Hide(gone));
        foreach ((int number, T desire) in wanted.Index())
            BubbleOf(desire, bubble =>
            {
                (Sprite? picture, string count) = LookOf(desire);
                bubble.Show(desire, picture, count, number, () =>
                {
                    LguiHud.StopMapInteractions();
                    Open(desire);
                });
            });
        shown = wanted;
    }

    private void BubbleOf(T desire, Action<PopupDesireTouch> change)
    {
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(CharacterOf(desire));
        if (citizen != null)
            change(citizen.Desire);
    }
}
