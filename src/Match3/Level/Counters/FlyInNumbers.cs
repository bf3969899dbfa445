namespace MatchGame;

/// <summary>Lets what a counter gains fly to its side, one number after another. The counter changes when the number is at its largest.</summary>
public sealed class FlyInNumbers : Component
{
    private const float FlightTime = 0.7f;

    /// <summary>A label that is copied for each number.</summary>
    [Setting] private SceneObject template = null!;

    /// <summary>Seconds from one number to the next.</summary>
    [Setting] private float pause = 0.2f;

    /// <summary>Where the numbers come from, seen from the counter.</summary>
    [Setting] private Vector2 start;

    /// <summary>Where they go; beside the counter, so that they don't cover it.</summary>
    [Setting] private Vector2 end;

    private readonly Queue<(string Text, Action OnMiddle)> waiting = [];
    private float timer;

    public void Add(string text, Action onMiddle) => waiting.Enqueue((text, onMiddle));

    protected override void OnUpdate()
    {
        if (waiting.Count == 0)
            return;
        timer -= Time.Delta;
        if (timer > 0)
            return;
        timer = pause;
        (string text, Action onMiddle) = waiting.Dequeue();
        Run(Fly(text, onMiddle));
    }

    protected override void OnDisabled()
    {
        waiting.Clear();
        timer = 0;
        foreach (Node flying in Node.Children.Where(child => child.Object != template).ToArray())
            flying.Object.Destroy();
    }

    private IEnumerator<Wait> Fly(string text, Action onMiddle)
    {
        SceneObject number = template.Clone(Node);
        number.SetActive(true);
        Label label = number.Get<Label>()!;
        label.Text = text;
        bool isCounted = false;
        for (float time = 0; time < FlightTime; time += Time.Delta)
        {
            float progress = time / FlightTime, rise = Easing.EaseOutQuad(progress);
            number.Node.LocalPosition = new(Vector2.Lerp(start, end, rise), 0);
            number.Node.LocalScale = new Vector3(0.6f + 0.8f * MathF.Sin(progress * MathF.PI));
            label.Alpha = Math.Min(1, 3 * (1 - progress));
            if (progress >= 0.5f && !isCounted)
            {
                isCounted = true;
                onMiddle();
            }
            yield return Wait.Frame;
        }
        number.Destroy();
    }
}
