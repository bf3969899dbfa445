using Quarrowfall.Player.Payments;
using Quarrowfall.Town.Ui.Lives;

namespace Citizens;

/// <summary>
/// Lets people ask for help now and then, while the player lacks lives: whoever gives them what they need gets one.
/// </summary>
public sealed class CharacterHelpDesiresManager : DesiresManager<CharacterHelpDesire>
{
    private const int MaxActiveDesires = 3;

    /// <summary>Seconds before an answer's reply, and before the life that follows the thanks: first the camera takes the player there.</summary>
    private const float PauseBeforeReply = 0.16f, PauseBeforeLife = 2.5f;

    private const string MinKey = "curGenTimeRangeMin", MaxKey = "curGenTimeRangeMax", NextKey = "nextGenTime";

    private readonly List<CharacterHelpDesire> active = [];
    private CharacterHelpDesire? last;
    private int sessionCount;

    /// <summary>The town was shown before in this run of the game.</summary>
    private bool isBack;

    private static CharacterHelpDesiresConfig Config => CharacterHelpDesiresConfig.Instance;

    protected override IEnumerable<CharacterHelpDesire> ActiveDesires => active;
    protected override bool AreShown => !State.Player.Energy.IsEnergyFull;

    protected override CitizenName CharacterOf(CharacterHelpDesire desire) => desire.Description.Character;

    protected override (Sprite? Picture, string Count) LookOf(CharacterHelpDesire desire) => (Resources.Load<Sprite>(desire.RightSolution.Picture), "");

    protected override void Open(CharacterHelpDesire desire) => CharacterHelpDesireInfoWindow.Show(desire, this);

    protected override void Load()
    {
        Table saved = State.Player.HelpDesires;
        active.Clear();
        active.AddRange(CharacterHelpDesireRecords.Read(saved));

        // Nobody waits for the date of a clock that was wrong.
        saved[NextKey] = Math.Min(saved.Get(NextKey, 0.0), State.Player.RealTime + saved.Get(MaxKey, Config.TimeRange.Max));
        if (!isBack && State.Player.TimeOutsideTheGame > Config.SerieDropTime)
            SetRange(saved, Config.TimeRange);
        isBack = true;
    }

    /// <summary>The player answers with something, and pays for it.</summary>
    internal void Answer(CharacterHelpDesire desire, CharacterHelpDesireSolutionDescription answer)
    {
        if (!active.Contains(desire))
            return;
        if (State.Player.Energy.IsEnergyFull && answer.Solution != CharacterHelpDesireSolutionDescription.SolutionType.Cancel)
        {
            // The last life came while the player was choosing. The request waits until there is something to give for it.
            DialogsManager.GetWindowFSMLumoUI(HealthCompleteWindow.WindowName).Show();
            return;
        }
        bool isRight = answer == desire.RightSolution, isOver = isRight || answer.Solution == CharacterHelpDesireSolutionDescription.SolutionType.Cancel;
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
        Reward life = new(RewardName.heart, 1);
        bool isPaid = Payment.Pay(new() { Cost = answer.DustPrice }, () =>
        {
            if (isRight)
                life.Give();
            if (isOver)
                End(desire);
        }, () => Answer(desire, answer));
        if (!isPaid || citizen == null)
            return;
        Tween.Delay(PauseBeforeReply, () => people.ShowConditionPhrase(desire.Description.Character,
            Localization.Translate(isOver ? answer.AnswerLocalizationId : desire.Description.WrongAnswerLocalizationId))).Start();
        if (!isRight)
            return;
        GameScreen.Current.Withhold(life.Name, PauseBeforeLife);
        Tween.Delay(PauseBeforeLife, () => life.Fly(citizen.Node)).Target(citizen).Start();
    }

    /// <summary>Whoever gives a quest has no time for smaller worries, and whoever can't be seen any more doesn't keep others from asking.</summary>
    protected override void Step()
    {
        active.FindAll(desire => HasQuest(desire) || !CanBeMet(desire)).ForEach(End);
        if (CanGenerateDesires())
            GenerateDesire();
    }

    private bool CanBeMet(CharacterHelpDesire desire)
    {
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Description.Character);
        return citizen != null && !citizen.MoveModel.IsShutIn;
    }

    private bool CanGenerateDesires() => active.Count < MaxActiveDesires && !State.Player.Energy.IsEnergyFull
        && (Config.SessionMax < 0 || sessionCount < Config.SessionMax)
        && State.Player.RealTime > State.Player.HelpDesires.Get(NextKey, 0.0)
        && (Services.Quests.AreLevelsComplete || Services.Quests.GetFirstUncompletedLevel() > Config.InitLevel);

    private void GenerateDesire()
    {
        CitizenName busy = CitizenLooks.PersonWith(GameQuestsSingleton.Instance.QuestsManager.CurrentQuest?.InitCharacter ?? CitizenName.None);
        CharacterHelpDesireDescription[] candidates = [.. Config.AllList.Where(request => request.Character != busy
            && IsFree(request.Character) && !people.Citizens.GetCitizen(request.Character)!.MoveModel.IsInside)];
        Table state = State.Player.HelpDesires;
        FloatRange range = new(state.Get(MinKey, Config.TimeRange.Min), state.Get(MaxKey, Config.TimeRange.Max));
        state[NextKey] = State.Player.RealTime + range.Pick();
        if (candidates.Length > 0)
        {
            CharacterHelpDesireDescription request = candidates[Chance.Range(0, candidates.Length)];

            // Nobody asks for the same thing twice in a row.
            CharacterHelpDesireSolutionDescription[] needs = [.. request.Needs.Where(need => need.TaskLocalizationId != last?.RightSolution.TaskLocalizationId)];
            active.Add(new(request, needs[Chance.Range(0, needs.Length)]));
            sessionCount++;
            SetRange(state, new(range.Min + Config.TimeShift, range.Max + Config.TimeShift));
        }
        Save(state);
    }

    private void End(CharacterHelpDesire desire)
    {
        active.Remove(desire);
        last = desire;
        UpdateBubbles();
        Save(State.Player.HelpDesires);
    }

    private void Save(Table state)
    {
        CharacterHelpDesireRecords.Write(state, active);
        State.Player.HelpDesires = state;
    }

    private static void SetRange(Table state, FloatRange range) => (state[MinKey], state[MaxKey]) = (range.Min, range.Max);
}
