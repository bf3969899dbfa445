namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>One who speaks: portrait and name. A narrator has neither.</summary>
public sealed class DialogGuy : Component
{
    /// <summary>How he draws himself up when he has the word again.</summary>
    private static readonly Vector3 Nod = new(0.015f, 0.04f, 0);
    private const float NodTime = 0.35f;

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
            m_GuyName.Term = citizen.ToString();
        Object.SetActive(true);
    }

    /// <summary>Says something with the face that goes with it. Whoever has only one face keeps it.</summary>
    public void Speak(DialogMessage.MessageEmotion emotion)
    {
        if (m_Citizen == CitizenName.None)
            return;
        string face = $"Characters/{m_Citizen}", look = $"{face}_{emotion}";
        m_Icon.Sprite = Resources.Load<Sprite>(Resources.Has<Sprite>(look) ? look : face);
        Tween.Stop(this);
        Tween.Value(NodTime).Target(this).RealTime().OnUpdate(progress => m_Icon.Node.LocalScale = Vector3.One + Nod * MathF.Sin(progress * MathF.PI)).Start();
    }

    public void ResetState()
    {
        m_Citizen = CitizenName.None;
        Object.SetActive(false);
    }
}
