/*
 * Presents one request as a picture of the person, the need in words and image, and a button for
 * each possible answer. Show fills the window through Init before making it visible. A pressed
 * button passes the request and the chosen answer back to the manager, which judges it and takes
 * payment.
 */
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.Reports;

namespace Citizens;

/// <summary>Somebody asks for help, and the player chooses what to give.</summary>
public sealed class CharacterHelpDesireInfoWindow : Component
{
    private const string WindowName = "CharacterHelpDesireInfoWindow";

    [Setting] private Image m_CharacterIcon = null!;

    /// <summary>What he thinks of. The player finds it among the answers.</summary>
    [Setting] private Image m_DesiredObjectIcon = null!;
    [Setting] private Label m_TaskText = null!;
    [Setting] private Node m_SolutionItemsContainer = null!;
    [Setting] private CharacterHelpDesireSolutionItem m_SolutionItemPrefab = null!;
    [Setting] private Button m_close = null!;

    /// <summary>
    /// Added once here, since Init runs at each Show and would add another handler. Closing this
    /// way answers nothing, so the request stays active.
    /// </summary>
    protected override void OnCreated() => m_close.Click.Add(static () => CityReports.Button("characterHelpDesire", "close"));

    public static void Show(CharacterHelpDesire desire, CharacterHelpDesiresManager manager)
    {
        DialogsManager.GetWindowReference<CharacterHelpDesireInfoWindow>(WindowName)!.Init(desire, manager);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    private void Init(CharacterHelpDesire desire, CharacterHelpDesiresManager manager)
    {
        m_CharacterIcon.Sprite = CitizenLooks.PortraitOf(desire.Description.Character);
        m_CharacterIcon.UseNativeSize();
        m_DesiredObjectIcon.Sprite = Resources.Load<Sprite>(desire.RightSolution.Picture);
        m_TaskText.Term = desire.RightSolution.TaskLocalizationId;
        // Clears the previous request's answers, whose buttons still hold that request.
        m_SolutionItemsContainer.DestroyChildren();

        // Sending him away comes first.
        foreach (CharacterHelpDesireSolutionDescription solution in desire.Description.SolutionVariants.OrderBy(static solution => solution.Solution))
            m_SolutionItemPrefab.Object.Clone(m_SolutionItemsContainer).Get<CharacterHelpDesireSolutionItem>()!.Init(solution, () =>
            {
                // Reports the choice, not its outcome: Answer can still turn it down, as when
                // lives are full.
                TownReports.HelpAnswered(desire, solution);
                // Comes before Answer, which may open another window.
                DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
                manager.Answer(desire, solution);
            });
    }
}
