namespace MatchGame;

/// <summary>Shows one of the level's targets and how much of it is still missing: on the board's panel and in the level's windows.</summary>
public sealed class TargetUIFormatter : Component
{
    /// <summary>The target's picture; what counts for the target flies here.</summary>
    [Setting] public Node m_root = null!;

    [Setting] public Label? m_smallDescription;

    /// <summary>What is still missing.</summary>
    [Setting] public Label? m_progressText;

    /// <summary>Takes the number's place when the target is reached.</summary>
    [Setting] public Image? m_completeImg;

    public TargetBase? Target { get; private set; }

    public void Init(TargetBase target)
    {
        Clear();
        Target = target;
        m_root.Object.Get<Image>()!.Sprite = target.Icon;
        if (m_smallDescription != null)
            m_smallDescription.Term = target.SmallDescription;
        ShowComplete(target.IsViewStateComplete);
        UpdateText();
        target.OnUpdateCount += UpdateText;
        target.OnTargetComplete += Complete;
    }

    public void UpdateText()
    {
        if (m_progressText != null && Target is { } target)
            m_progressText.Text = target.Progress;
    }

    public void Complete() => ShowComplete(true);

    public void Clear()
    {
        if (Target is not { } target)
            return;
        target.OnUpdateCount -= UpdateText;
        target.OnTargetComplete -= Complete;
        Target = null;
    }

    private void ShowComplete(bool isComplete)
    {
        if (m_progressText != null)
            m_progressText.Object.SetActive(!isComplete);
        if (m_completeImg != null)
            m_completeImg.Object.SetActive(isComplete);
    }
}
