namespace MatchGame;

/// <summary>One kind of reward in the reward window: its pictures, what it brings now, and the counter that it flies to.</summary>
public sealed class RewardParam
{
    private const float LandingTime = 0.28f, CountingTime = 0.8f, PoppingTime = 0.25f;

    public SceneObject Panel { get; set; } = null!;
    public Label AmountText { get; set; } = null!;

    /// <summary>As many are shown as the player gets, at most all.</summary>
    public SceneObject[] Pictures { get; set; } = [];
    public Node Target { get; set; } = null!;
    public CustomCounter Counter { get; set; } = null!;

    /// <summary>What the level pays of it.</summary>
    public int Amount { get; private set; }

    /// <summary>What the player has with it.</summary>
    public int Total { get; private set; }

    public ReadOnlySpan<SceneObject> ShownPictures => Pictures.AsSpan(0, Math.Min(Amount, Pictures.Length));

    private bool HasPictureForEach => Amount <= Pictures.Length;

    public void Prepare(int amount, int total)
    {
        (Amount, Total) = (amount, total);
        Panel.SetActive(amount > 0);
        Array.ForEach(Pictures, static picture => picture.SetActive(false));
        AmountText.Text = "";
        Counter.SetValue(total - amount);
    }

    /// <summary>The player has earned as much again.</summary>
    public void Double()
    {
        Total += Amount;
        Amount *= 2;
        ShowAmount(Amount);
        Tween.PunchScale(AmountText, new(0.25f, 0.25f, 0), 0.4f).Start();
    }

    /// <summary>The pictures land one after another, each with its part of the amount; a great amount is counted up.</summary>
    public IEnumerator<Wait> Present()
    {
        for (int i = 0; i < Math.Min(Amount, Pictures.Length); i++)
        {
            Pictures[i].SetActive(true);
            yield return Wait.Seconds(LandingTime);
            if (HasPictureForEach)
                ShowAmount(i + 1);
        }
        if (HasPictureForEach)
            yield break;
        for (float time = 0; time < CountingTime; time += Time.Delta)
        {
            ShowAmount((int)(Amount * time / CountingTime));
            yield return Wait.Frame;
        }
        ShowAmount(Amount);
        Sound.Play("magic_02");
        Tween.PunchScale(AmountText, new(0.25f, 0.25f, 0), 0.4f).Start();
    }

    public void ShowAmount(int amount)
    {
        if (AmountText.Text == "")
            Tween.Scale(AmountText, PoppingTime).From(Vector3.Zero).To(Vector3.One).Ease(Easing.EaseOutBack).Start();
        AmountText.Text = $"+{CountText.Grouped(amount)}";
    }
}
