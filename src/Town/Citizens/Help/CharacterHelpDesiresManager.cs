using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Citizens;

/// <summary>
/// Lets people ask for help now and then, while the player lacks lives: whoever gives them what they need gets one.
/// Stands on the town's root, below the people's own component.
/// </summary>
public sealed class CharacterHelpDesiresManager : Component
{
    private const int MaxActiveDesires = 3;

    /// <summary>Seconds between two looks at what has changed, and before an answer's reply.</summary>
    private const float Tick = 0.5f, PauseBeforeReply = 0.16f;

    private const string MinKey = "curGenTimeRangeMin", MaxKey = "curGenTimeRangeMax", NextKey = "nextGenTime";

    [Setting] private SpecialCitizensController people = null!;

    private readonly List<CharacterHelpDesire> active = [];
    private CharacterHelpDesire? last;
    private int sessionCount;
    private bool areShown;

    private static CharacterHelpDesiresConfig Config => CharacterHelpDesiresConfig.Instance;

    private static bool IsEnergyFull => State.Player.Energy.IsEnergyFull || State.Player.Energy.IsEnergyInfinity;

    protected override void OnEnabled()
    {
        if (State.Current.IsAlien)
            return;
        Table saved = State.Player.HelpDesires;
        active.Clear();
        active.AddRange(CharacterHelpDesireRecords.Read(saved));
        if (State.Player.TimeOutsideTheGame > Config.SerieDropTime)
            SetRange(saved, Config.TimeRange);
        areShown = false;
        Run(Update());
    }

    /// <summary>The player answers with something, and pays for it.</summary>
    internal void Answer(CharacterHelpDesire desire, CharacterHelpDesireSolutionDescription answer)
    {
        if (!active.Contains(desire))
            return;
        if (IsEnergyFull && answer.Solution != CharacterHelpDesireSolutionDescription.SolutionType.Cancel)
        {
            // The last life came while the player was choosing. The request waits until there is something to give for it.
            DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Show();
            return;
        }
        int missing = answer.DustPrice - State.Player.GameCurrency;
        if (missing > 0)
        {
            NoGameCurrencyWindow.Show(missing);
            return;
        }
        bool isRight = answer == desire.RightSolution, isOver = isRight || answer.Solution == CharacterHelpDesireSolutionDescription.SolutionType.Cancel;
        State.Player.SaveTogether(() =>
        {
            State.Player.GameCurrency -= answer.DustPrice;
            if (isRight)
                new Reward(RewardName.heart, 1).Give();
            if (isOver)
                End(desire);
        });
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
        if (citizen == null)
            return;
        if (isRight)
            FlyingPrize.Fly(new Reward(RewardName.heart, 1).Picture, citizen.Node.WorldPosition, LguiHud.Current!.TargetOf(RewardName.heart), 1);
        Tween.Delay(PauseBeforeReply, () => people.ShowConditionPhrase(desire.Description.Character,
            Localization.Translate(isOver ? answer.AnswerLocalizationId : desire.Description.WrongAnswerLocalizationId))).Start();
    }

    private IEnumerator<Wait> Update()
    {
        while (true)
        {
            yield return Wait.Seconds(Tick);
            GiveWayToQuest();
            if (CanGenerateDesires())
                GenerateDesire();
            ShowBubbles(!IsEnergyFull && !CutSceneManager.Instance.IsDialogPlaying);
        }
    }

    private bool CanGenerateDesires() => active.Count < MaxActiveDesires && !IsEnergyFull
        && (Config.SessionMax < 0 || sessionCount < Config.SessionMax)
        && State.Player.RealTime > State.Player.HelpDesires.Get(NextKey, 0.0)
        && (Services.Quests.AreLevelsComplete || Services.Quests.GetFirstUncompletedLevel() > Config.InitLevel)
        && !Services.IsTutorialActive();

    private void GenerateDesire()
    {
        CitizenName busy = GameQuestsSingleton.Instance.QuestsManager.CurrentQuest?.InitCharacter ?? CitizenName.None;
        CharacterHelpDesireDescription[] candidates = [.. Config.AllList.Where(request => request.Character != busy
            && people.Citizens.GetCitizen(request.Character) != null && active.TrueForAll(desire => desire.Description.Character != request.Character))];
        Table state = State.Player.HelpDesires;
        Vector2 range = new(state.Get(MinKey, Config.TimeRange.X), state.Get(MaxKey, Config.TimeRange.Y));
        state[NextKey] = State.Player.RealTime + Chance.Range(range.X, range.Y);
        if (candidates.Length > 0)
        {
            CharacterHelpDesireDescription request = candidates[Chance.Range(0, candidates.Length)];

            // Nobody asks for the same thing twice in a row.
            CharacterHelpDesireSolutionDescription[] needs = [.. request.Needs.Where(need => need.TaskLocalizationId != last?.RightSolution.TaskLocalizationId)];
            active.Add(new(request, needs[Chance.Range(0, needs.Length)]));
            sessionCount++;
            areShown = false;
            SetRange(state, range + new Vector2(Config.TimeShift));
        }
        Save(state);
    }

    /// <summary>Whoever gives a quest has no time for smaller worries; his bubble would hide the quest's.</summary>
    private void GiveWayToQuest()
    {
        foreach (CharacterHelpDesire desire in active.ToArray())
        {
            ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
            if (citizen != null && citizen.Get<CitizenQuest>()!.HasQuest)
                End(desire);
        }
    }

    private void End(CharacterHelpDesire desire)
    {
        active.Remove(desire);
        last = desire;
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
        if (citizen != null)
            citizen.HideHelpDesire();
        Save(State.Player.HelpDesires);
    }

    private void Save(Table state)
    {
        CharacterHelpDesireRecords.Write(state, active);
        State.Player.HelpDesires = state;
    }

    private static void SetRange(Table state, Vector2 range) => (state[MinKey], state[MaxKey]) = (range.X, range.Y);

    private void ShowBubbles(bool show)
    {
        if (areShown == show)
            return;
        areShown = show;
        foreach ((int number, CharacterHelpDesire desire) in active.Index())
        {
            ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
            if (citizen == null)
                continue;
            if (show)
                citizen.ShowHelpDesire(desire.RightSolution.Picture, number, () => CharacterHelpDesireInfoWindow.Show(desire, this));
            else
                citizen.HideHelpDesire();
        }
    }
}
