namespace Citizens;

/// <summary>The way to the to-do list on the town's screen, with how much of it is done. It is there while there is a list.</summary>
public sealed class ToDoListButton : Component
{
    /// <summary>Seconds between two looks.</summary>
    private const float WaitTime = 3;

    [Setting] private Label _progressButton = null!;
    [Setting] private SceneObject _checkMark = null!;

    /// <summary>What can be seen of it.</summary>
    [Setting] private SceneObject face = null!;
    private float _currentTime;

    private static CharacterLocationDesiresManager Lists => Map.Instance!.Get<CharacterLocationDesiresManager>()!;

    protected override void OnCreated() => face.Get<LumoUISimpleButton>()!.NotFsmAction = static () =>
    {
        LguiHud.StopMapInteractions();
        Lists.OpenActive();
    };

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        _currentTime += Time.Delta;
        if (_currentTime >= WaitTime)
            Refresh();
    }

    private void Refresh()
    {
        _currentTime = 0;
        CharacterLocationDesire? list = State.Current.IsAlien || Map.Instance == null ? null : Lists.ActiveDesire;
        face.SetActive(list is not null);
        if (list is null)
            return;
        int done = list.CompletedGroupsCount, all = list.Groups.Count;
        _progressButton.Text = $"{done}/{all}";
        _progressButton.Object.SetActive(done < all);
        _checkMark.SetActive(done >= all);
    }
}
