namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>One who speaks: portrait and name. A narrator has neither.</summary>
public sealed class DialogGuy : Component
{
    [Setting] private Image m_Icon = null!;
    [Setting] private Label m_GuyName = null!;

    private CitizenName m_Citizen = CitizenName.None;

    public bool IsSpeaking(CitizenName citizen) => Object.IsActive && m_Citizen == citizen;

    public void Initialize(CitizenName citizen)
    {
        // Whoever stood here leaves, so that the new one can be seen coming.
        Object.SetActive(false);
        m_Citizen = citizen;
        bool hasFace = citizen != CitizenName.None;
        m_Icon.Object.SetActive(hasFace);
        m_GuyName.Node.Parent!.Object.SetActive(hasFace);
        if (hasFace)
        {
            m_Icon.Sprite = Resources.Load<Sprite>($"Characters/{citizen}");
            m_GuyName.Term = citizen.ToString();
        }
        Object.SetActive(true);
    }

    public void ResetState()
    {
        m_Citizen = CitizenName.None;
        Object.SetActive(false);
    }
}
