using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Ui;

/// <summary>Shows one of several texts, and all of them to choose from after a click.</summary>
public sealed class DropDown : Control, IPointerClick
{
    private readonly List<SceneObject> rows = [];

    [Setting] private List<string> options = [];
    [Setting] private int value;

    /// <summary>Runs when another option is chosen, with its place.</summary>
    [Setting] public Signal<int> Changed { get; set; } = new();

    /// <summary>Shows the chosen option.</summary>
    [Setting] public Label? Label { get; set; }

    /// <summary>Holds the rows and is switched on while there is something to choose.</summary>
    [Setting] public SceneObject? List { get; set; }

    /// <summary>A button with a label, copied for every option.</summary>
    [Setting] public Button? Row { get; set; }

    public IReadOnlyList<string> Options => options;

    /// <summary>The text of the chosen option; empty when there is none.</summary>
    public string Selected => value >= 0 && value < options.Count ? options[value] : "";

    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(options.Count - 1, 0));
            if (value == this.value)
                return;
            this.value = value;
            ShowState();
            Changed.Invoke(value);
        }
    }

    public void Add(string option)
    {
        options.Add(option);
        ShowState();
    }

    public void Clear()
    {
        Close();
        options.Clear();
        value = 0;
        ShowState();
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (rows.Count > 0)
            Close();
        else if (Interactable)
            Open();
    }

    protected internal override void OnDisabled()
    {
        Close();
        base.OnDisabled();
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        // A press on a row takes the focus too; its click comes later.
        if (!hasFocus && !(List != null && Focus.Current is { } other && other.Node.IsChildOf(List.Node)))
            Close();
    }

    protected override void ShowState()
    {
        base.ShowState();
        if (Label != null)
            Label.Text = Selected;
    }

    private void Open()
    {
        if (List == null || Row == null)
            return;
        List.SetActive(true);
        for (int i = 0; i < options.Count; i++)
        {
            int option = i;
            Button row = Row.Clone(List.Node);
            row.Object.SetActive(true);
            row.Object.GetInChildren<Label>()!.Text = options[i];
            row.Click.Add(() =>
            {
                Close();
                Value = option;
            });
            rows.Add(row.Object);
        }
    }

    private void Close()
    {
        foreach (SceneObject row in rows)
            row.Destroy();
        rows.Clear();
        if (List != null)
            List.SetActive(false);
    }
}
