using Citizens;
using Game;
using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.View;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Citizens;

/// <summary>The people who walk through the town.</summary>
public sealed class PeopleTests : PlayedTown
{
    private static CitizensSpawner People => World.Current.FindAll<SpecialCitizensController>()[0].Citizens;

    private static ScenarioCitizen Poppy => People.GetCitizen(CitizenName.GirlAssistant)!;

    /// <summary>Long enough for houses and errands, and all from one door, so that they are in each other's way.</summary>
    [Fact]
    public void EverybodyStaysOnWalkableGroundAndNobodySharesACell()
    {
        MapObjectNavigationGrid home = Place.MapObjectsController.FindExistingObject("b_cottage")!.Get<MapObjectNavigationGrid>()!;
        foreach (CitizenName name in Enum.GetValues<CitizenName>())
            People.PutCharacter(name, home, entrance: null);
        Assert.True(People.Citizens.Count() > 20);
        HashSet<NavCell> seen = [];
        for (int second = 0; second < 150; second++)
        {
            Host.Run(1);
            NavCell[] outside = [.. People.Citizens.Where(static citizen => !citizen.MoveModel.TouchLock).Select(static citizen => citizen.MoveModel.Cell)];
            Assert.Distinct(outside);
            Assert.All(outside, static cell => Assert.True(Map.Instance!.MapCellsController.IsWalkable(cell.Cell)));
            seen.Add(Poppy.MoveModel.Cell);
        }
        Assert.True(seen.Count > 30, $"Poppy has seen {seen.Count} cells.");
    }

    [Theory]
    [InlineData("house")]
    [InlineData("bubble")]
    [InlineData("ground")]
    public void ATapLetsOneOfThemTalkAndATapElsewhereEndsIt(string elsewhere)
    {
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        ((IPointerClick)Poppy).OnPointerClick(null!);
        Host.Run(0.5);
        string said = Poppy.Object.GetInChildren<PopupTalkTouch>()!.Object.GetInChildren<Label>()!.Text;
        Assert.Contains(said, CharacterPhrasesConfig.Instance.Terms.Select(static term => Localization.Translate(term)));
        Assert.Equal(MinionMoveModel.MoveState.Talk, Poppy.MoveModel.State);
        if (elsewhere == "ground")
            Tap(new(20, 20));
        else
            (elsewhere == "house" ? Place.MapObjectsController.FindExistingObject("b_bakery")!.Object.Get<MapObjectTouch>()!
                : (IPointerClick)GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance).OnPointerClick(null!);
        Host.Run(0.5);
        Assert.False(Poppy.Talk.IsTalking);
        Assert.NotEqual(MinionMoveModel.MoveState.Talk, Poppy.MoveModel.State);
    }

    /// <summary>Poppy begins with three stories, one of which has two sentences. A double click passes over none.</summary>
    [Fact]
    public void EachTapBringsTheNextSentenceOfAStory()
    {
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        List<string> said = [];
        for (int tap = 0; tap < 4; tap++)
        {
            for (int click = 0; click < 2; click++)
            {
                ((IPointerClick)Poppy).OnPointerClick(null!);
                Host.Run(0.4);
            }
            said.Add(Poppy.Object.GetInChildren<PopupTalkTouch>()!.Object.GetInChildren<Label>()!.Text);
        }
        Assert.Contains($"{Localization.Translate("citizen_GirlAssistant_4")}\n{Localization.Translate("citizen_GirlAssistant_5")}", string.Join('\n', said));
    }

    /// <summary>His words would lie over it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverWearsABubbleDoesntChat(bool isQuest)
    {
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        if (isQuest)
            Poppy.Get<CitizenQuest>()!.PrepareQuestTouchActivation(static () => { }, isQuestComplete: false, 1, 3);
        else
            Poppy.Desire.Show(new(), null, "", 0, static () => { });
        ((IPointerClick)Poppy).OnPointerClick(null!);
        Assert.False(Poppy.Talk.IsTalking);
        Poppy.Get<CitizenQuest>()!.Withdraw();
        Poppy.Desire.Hide();
        ((IPointerClick)Poppy).OnPointerClick(null!);
        Assert.True(Poppy.Talk.IsTalking);
    }

    [Fact]
    public void NobodyTalksToWhomeverCarriesSomething()
    {
        MapObject bench = Place.MapObjectsController.FindExistingObject("d_bench")!;
        View.ZoomTo(3, bench.Cell.Position, 0.1f);
        Host.Run(1);
        Place.MapObjectsController.Select(bench);
        Vector2 place = OnScreen(bench.Cell.Position + new Vector2(0, 0.15f));
        Input.Queue.TouchDown(0, place);
        Host.Step();
        Input.Queue.TouchMove(0, place + new Vector2(60, 0));
        Host.Step();
        Assert.Equal(bench, Place.MapObjectsController.MovingObject);
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        ((IPointerClick)Poppy).OnPointerClick(null!);
        Host.Run(0.5);
        Assert.False(Poppy.Talk.IsTalking);
    }

    /// <summary>Where somebody stands on the screen, as parts of it: high, where the counters are, or at a side.</summary>
    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.5f, 0.8f)]
    [InlineData(0.4f, 0.9f)]
    [InlineData(0.02f, 0.5f)]
    [InlineData(0.95f, 0.85f)]
    public void WhatSomebodySaysCanBeReadBesideHim(float x, float y)
    {
        Vector2 screen = Screen.Size;
        foreach (ITalkingObject speaker in (ITalkingObject[])[Poppy, World.Current.FindAll<GoddessTalk>()[0]])
        {
            while (!speaker.CanTalk)
                Host.Run(0.5);
            speaker.Talk.TalkOnClick("Where are you looking?");
            Component who = (Component)speaker;
            Vector2 from = View.mapCamera.WorldArea.Size * (new Vector2(x, y) - new Vector2(0.5f));
            View.ZoomTo(View.Pinch, new Vector2(who.Node.WorldPosition.X, speaker.Foot) - from, 0.1f);
            Host.Run(1);
            Rect bubble = Engine.Ui.OnScreen.PlaceOf(who.Object.GetInChildren<PopupTalkTouch>()!.Object.FindDeep("bubble")!.Node);
            Assert.True(bubble is { X: >= -1, Y: >= -1 } && bubble.Right <= screen.X + 1 && bubble.Top <= screen.Y * (1 - GameScreen.Current.CountersShare) + 1, $"{speaker.CharName} speaks at {bubble}");
            Assert.False(bubble.Contains(OnScreen(new(who.Node.WorldPosition.X, speaker.Foot + 0.2f))), $"{speaker.CharName} is hidden");
        }
    }

    /// <summary>While the player drags the town up and down.</summary>
    [Fact]
    public void WordsGrowAnewOnTheirOtherSideAndDontJumpToAndFro()
    {
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        Poppy.Talk.TalkOnClick("Where are you looking?");
        Node bubble = Poppy.Object.GetInChildren<PopupTalkTouch>()!.Object.FindDeep("bubble")!.Node;
        float height = 0;
        while (!IsUnderAfterMove(0.05f))
            Assert.True(height < View.Pinch);
        Assert.True(IsUnderAfterMove(-0.1f));
        Assert.False(IsUnderAfterMove(-0.3f));

        bool IsUnderAfterMove(float by)
        {
            height += by;
            View.ZoomTo(View.Pinch, new(Poppy.Node.WorldPosition.X, Poppy.Foot - height), 0.1f);
            Poppy.Talk.TalkOnClick("Where are you looking?");
            float side = bubble.Rect!.Pivot.Y;
            for (int frame = 0; frame < 40; frame++)
            {
                Host.Step();
                Assert.True(bubble.Rect.Pivot.Y == side || bubble.LocalScale.X == 0);
                side = bubble.Rect.Pivot.Y;
            }
            return side == 1;
        }
    }

    /// <summary>Whoever speaks stands beside it, or between it and the screen's edge, and his words would reach over it.</summary>
    [Theory]
    [InlineData(HudPart.Boards, -1)]
    [InlineData("first_offer", -1)]
    [InlineData("first_offer", -1, true)]
    [InlineData(HudPart.Play, -1)]
    [InlineData(HudPart.Shop, 1)]
    [InlineData(HudPart.Shop, 1, true)]
    public void NoButtonLiesOnWhatSomebodySays(string part, int side, bool isAtEdge = false)
    {
        LguiHud.Current!.Object.FindDeep(part)!.SetActive(true);
        while (!Poppy.CanTalk)
            Host.Run(0.5);
        Poppy.Talk.TalkOnClick("Where are you looking?");
        Node words = Poppy.Object.GetInChildren<PopupTalkTouch>()!.Node;
        Rect button = Engine.Ui.OnScreen.PlaceOf(GameScreen.Current.PlaceOf(part)!);
        Vector2 head = new(isAtEdge ? side < 0 ? Screen.Width - 10 : 10 : button.Center.X + side * (button.Width / 2 + 50), button.Center.Y - 60);
        View.ZoomTo(View.Pinch, words.WorldPosition.AsVector2() - View.mapCamera.WorldArea.Size * (head / Screen.Size - new Vector2(0.5f)), 0.1f);
        Host.Run(1);
        Rect bubble = Engine.Ui.OnScreen.PlaceOf(words.Object.FindDeep("bubble")!.Node);
        Assert.False(bubble.Overlaps(button), $"{part} at {button} lies on the words at {bubble}");
        Assert.True(bubble.Y < button.Top && bubble.Top > button.Y);
    }

    [Fact]
    public void InAWindowNarrowerThanWordsTheyHangInTheMiddle()
    {
        HeadlessHost.Resize(400, 1000);
        Host.Run(0.5);
        View.ZoomTo(View.pinchMin, new(Poppy.Node.WorldPosition.X + 0.5f, Poppy.Foot), 0.1f);
        Poppy.Talk.TalkOnClick("Where are you looking?");
        Host.Run(1);
        Rect bubble = Engine.Ui.OnScreen.PlaceOf(Poppy.Object.GetInChildren<PopupTalkTouch>()!.Object.FindDeep("bubble")!.Node);
        Assert.True(bubble.Width > Screen.Width);
        Assert.Equal(Screen.Width / 2f, bubble.Center.X, 1f);
    }

    /// <summary>She can't be silenced by a tap on her own statue, only by one on something else.</summary>
    [Fact]
    public void TheGoddessSpeaksLikeAnybodyElse()
    {
        GoddessTalk goddess = World.Current.FindAll<GoddessTalk>()[0];
        Tap("goddess");
        Host.Run(0.5);
        Assert.True(goddess.Talk.IsTalking);
        Tap("goddess");
        Host.Run(4);
        Assert.True(goddess.Talk.IsTalking);
        Assert.True(goddess.Building.Popups.IsPopupVisible<PopupTalkTouch>());
        Tap("b_bakery");
        Host.Run(0.5);
        Assert.False(goddess.Building.Popups.IsPopupVisible<PopupTalkTouch>());

        static void Tap(string thing) => ((IPointerClick)Map.Instance!.MapObjectsController.FindExistingObject(thing)!.Object.Get<MapObjectTouch>()!).OnPointerClick(null!);
    }

    /// <summary>The camera brings the player to whoever has something to say.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(100)]
    public void SomebodyGreetsAPlayerWhoComesBack(int days)
    {
        foreach (ScenarioCitizen citizen in People.Citizens)
            while (!citizen.CanTalk)
                Host.Run(0.5);
        World.Current.FindAll<SpecialCitizensController>()[0].Greet(days);
        Host.Run(1.5);
        ScenarioCitizen speaker = Assert.Single(People.Citizens, static citizen => citizen.Talk.IsTalking);
        Assert.True(Vector2.Distance(View.Position, speaker.Place) < 0.5f);
        Assert.NotEqual("", speaker.Object.GetInChildren<PopupTalkTouch>()!.Object.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void PeopleWorkWithTheirToolsWhereTheyStay()
    {
        ScenarioCitizen? worker = null;
        for (int half = 0; half < 4000 && worker is null; half++)
        {
            Host.Run(0.5);
            worker = People.Citizens.FirstOrDefault(static citizen => citizen.MoveModel is { State: MinionMoveModel.MoveState.Work, BlockWork: false });
        }
        HashSet<string> seen = [];
        for (int frame = 0; frame < 60 && worker!.MoveModel.State == MinionMoveModel.MoveState.Work; frame++)
        {
            Host.Run(0.05);
            seen.Add(worker.Object.GetInChildren<SpriteRenderer>()!.Sprite!.Path);
        }
        Assert.True(seen.Count(static path => path.Contains("_work_")) >= 6, string.Join(", ", seen));
    }

    /// <summary>He has other pictures then, and is still the scientist.</summary>
    [Fact]
    public void TheScientistStaysACreatureOverARestart()
    {
        Map.Instance!.BuildReward("b_scientistHouse", Map.Instance.MapObjectsController.FindExistingObject("b_scientistHouse")!.Cell, 1);
        Assert.DoesNotContain("Creature", Looks());
        People.SwitchCreature(true);
        Assert.Contains("Creature", Looks());
        State.Player.Save(force: true);
        StartInTown();
        Assert.Contains("Creature", Looks());

        static string Looks() => People.GetCitizen(CitizenName.Scientist)!.Object.GetInChildren<SpriteRenderer>()!.Sprite!.Path;
    }

    [Fact]
    public void WhoeverIsInAHouseTakesNoTapsOnItsDoor()
    {
        for (int half = 0; half < 600 && !Poppy.MoveModel.IsInside; half++)
            Host.Run(0.5);
        Host.Step();
        Assert.Equal((true, false), (Poppy.MoveModel.IsInside, Poppy.Get<Collider>()!.Enabled));
    }

    /// <summary>For the town's picture nobody sees them go.</summary>
    [Fact]
    public void BubblesOfPeopleComeAndGoWithTheOthers()
    {
        PopupQuestTouch bubble = Poppy.Get<CitizenQuest>()!.PopupQuestTouchInstance;
        bubble.Show();
        Assert.True(bubble.IsShown);
        Game.Services.Town.SwitchUI(buildingInformers: false, drop: false, citizenInformers: false);
        Assert.False(bubble.IsShown);
        Game.Services.Town.SwitchUI(buildingInformers: true, drop: true, citizenInformers: true);
        Assert.True(bubble.IsShown);

        int came = 0;
        bubble.OnPopupShown += () => came++;
        float size = bubble.Node.WorldScale.X;
        using Texture picture = new(8, 8);
        Place.Run(ScreenshotTaker.Instance!.Take(Poppy.Place, picture));
        Assert.Equal((0, size), (came, bubble.Node.WorldScale.X));
    }

    [Fact]
    public void WhoeverLeavesFreesTheGroundUnderHisFeet()
    {
        while (Poppy.MoveModel.TouchLock)
            Host.Run(0.5);
        MapMinionNavigation ground = People.Ground;
        NavCell cell = Poppy.MoveModel.Cell;
        Assert.False(ground.IsFree(cell));
        People.ClearCitizens();
        Assert.True(ground.IsFree(cell));
    }

    /// <summary>Scenes call people from wherever they are, and some of them twice in the same moment.</summary>
    [Fact]
    public void WhoeverIsCalledBeforeThePlayersEyesIsSeenToGo()
    {
        NavCell[] places = [.. Poppy.MoveModel.Cell.Around(20).Where(People.Ground.IsInSight).Where(static cell => cell.Column % 4 == 0).Take(2)];
        Poppy.MoveLogic.GoToMeeting([places[0]]);
        View.ZoomTo(2, places[0].Position, 0.1f);
        Host.Run(2);
        Assert.Empty(Host.World.FindAll<Afterimage>());

        Poppy.MoveLogic.GoToMeeting([places[1]]);
        Poppy.MoveLogic.Rejoice(places[1], hops: 1);
        Assert.Equal(places[0].Position, Assert.Single(Host.World.FindAll<Afterimage>()).Node.WorldPosition.AsVector2());
        Host.Run(0.3);
        Assert.Empty(Host.World.FindAll<Afterimage>());

        // Out of a house nobody is seen to go.
        Poppy.MoveLogic.WalkAway();
        while (!Poppy.MoveModel.IsInside)
            Host.Run(1);
        Poppy.MoveLogic.GoToMeeting([places[0]]);
        Assert.Empty(Host.World.FindAll<Afterimage>());
    }

    [Fact]
    public void WhoeverStandsWhereAHouseIsBuiltComesOutFromUnderIt()
    {
        NavCell plot = Poppy.MoveModel.Cell.Around(40).First(static cell => cell.Around(4).All(People.Ground.IsGround));
        Poppy.MoveLogic.Rejoice(plot, hops: 1);
        Host.Run(1);
        Place.BuildReward("b_cottage", plot.Cell.Plus(-1, -1), 1);
        Assert.Equal("b_cottage", Place.MapCellsController.GetObject(Poppy.MoveModel.Cell.Cell)!.identifier);
        Poppy.MoveLogic.WalkAway();
        Host.Run(3);
        Assert.True(People.Ground.IsGround(Poppy.MoveModel.Cell));
    }

    [Fact]
    public void NobodySetsOutForWhatThePlayerStillHasInTheHand()
    {
        SceneObject well = Place.MapObjectsController.AddObject("d_well", Poppy.MoveModel.Cell.Cell, level: 1, isNew: true)!.Object;
        for (int wish = 0; wish < 1000; wish++)
            Assert.NotSame(well, People.Ground.FindDestination(withDoor: false, except: null)!.Object);
    }

    /// <summary>Whether the story has raised it or the player has paid for its next level.</summary>
    [Fact]
    public void AFinerHouseBringsItsPeople()
    {
        Assert.Equal((null, null), (People.GetCitizen(CitizenName.DanyTheHelper), People.GetCitizen(CitizenName.Librarian)));
        MapObject tavern = Place.BuildReward("b_tavern", Place.MapObjectsController.FindExistingObject("b_tavern")!.Cell, 1)!;
        Assert.NotNull(People.GetCitizen(CitizenName.DanyTheHelper));
        tavern.Upgrade.Upgrade();
        Assert.Null(People.GetCitizen(CitizenName.Librarian));
        tavern.Upgrade.FinishNow();
        Assert.NotNull(People.GetCitizen(CitizenName.Librarian));
    }

    /// <summary>Some of their doors are built up by what the story and the town's plan put before them.</summary>
    [Fact]
    public void EverybodyWhoLivesInTheFinishedTownCanBeMet()
    {
        Choose("StoryAfter", GameQuestsSingleton.Instance.QuestsManager.Config.Quests.Last().ID);
        Host.Run(5);
        for (; DialogsManager.IsWindowActive("RankUpWindow"); Host.Run(3))
            DialogsManager.GetWindowFSMLumoUI("RankUpWindow").Hide();
        State.Player.Save(force: true);
        StartInTown();
        HashSet<CitizenName> shut = [.. Place.MapObjectsController.Objects.SelectMany(static thing => thing.Levels.Where(level => level.level <= thing.CurrentLevel.level)).SelectMany(static level => level.citizens)];
        Assert.True(shut.Count > 20);
        for (int second = 0; second < 60 && shut.Count > 0; second++)
        {
            Host.Run(1);
            shut.RemoveWhere(static name => People.GetCitizen(name)!.CanTalk);
        }
        Assert.Empty(shut);
    }

    /// <summary>What the story builds leaves yards without a way out, also before doors.</summary>
    [Theory]
    [InlineData("loc08q06")]
    [InlineData("loc11q08")]
    public void WhoeverIsOutsideCanWalkToEverybodyElse(string lastQuest)
    {
        Choose("StoryAfter", lastQuest);
        Host.Run(1);
        State.Player.Save(force: true);
        Start();
        Host.Run(8);
        ScenarioCitizen[] outside = [.. People.Citizens.Where(static citizen => !citizen.MoveModel.TouchLock)];
        Assert.True(outside.Length > 10);
        List<NavCell> reached = [outside[0].MoveModel.Cell];
        HashSet<NavCell> known = [.. reached];
        for (int i = 0; i < reached.Count; i++)
            reached.AddRange(((NavCell[])[reached[i].Plus(1, 0), reached[i].Plus(-1, 0), reached[i].Plus(0, 1), reached[i].Plus(0, -1)]).Where(next => People.Ground.IsGround(next) && known.Add(next)));
        Assert.Empty(outside.Where(citizen => !known.Contains(citizen.MoveModel.Cell)).Select(static citizen => citizen.CharName));
    }

    /// <summary>A story goes on with each tap, but not when its teller has gone meanwhile.</summary>
    [Fact]
    public void NobodyTellsAnothersStory()
    {
        ScenarioCitizen other = People.Citizens.First(static citizen => citizen.CharName != CitizenName.GirlAssistant);
        CitizenName name = other.CharName;
        for (int trial = 0; trial < 8; trial++)
        {
            Listen(CitizenName.GirlAssistant);
            ComeBack();
            Assert.Contains($"{name}", Listen(name));
            ComeBack();
        }
    }

    /// <summary>She has three, and tells them to whoever comes back from the board, too.</summary>
    [Fact]
    public void NobodyTellsAStoryAgainBeforeAllOthers()
    {
        string last = "";
        for (int round = 0; round < 6; round++)
        {
            List<string> told = [];
            for (; told.Count < 3; ComeBack())
                told.Add(Listen(CitizenName.GirlAssistant));
            Assert.Distinct(told);
            Assert.NotEqual(last, told[0]);
            last = told[^1];
        }
    }

    /// <summary>The story may have grown since the player was through with it. Then he has the end before him again.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void WhatHasBecomeOfTheTownIsToldWhenTheStoryIsOver(int newChapters, bool isTold)
    {
        State.Player.UsedQuests = new(GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles.SkipLast(newChapters).Select(static puzzle => KeyValuePair.Create((object)puzzle.ID, (object?)"1")));
        GameQuestsSingleton.Instance.QuestsManager.Finisher.IsStarted = true;
        State.Player.Save(force: true);
        Start();
        HashSet<string> told = [];
        for (int story = 0; story < 5; story++, ComeBack())
        {
            OpenTown.WaitFor(Host);
            told.Add(Listen(CitizenName.GirlAssistant));
        }
        Assert.Equal((true, isTold), (told.Contains("citizen_GirlAssistant_1"), told.Contains("citizen_GirlAssistant_fin00_1")));
    }

    private string Listen(CitizenName who)
    {
        ScenarioCitizen speaker = People.GetCitizen(who)!;
        while (!speaker.CanTalk)
            Host.Run(0.5);
        ((IPointerClick)speaker).OnPointerClick(null!);
        Host.Run(0.5);
        string said = speaker.Object.GetInChildren<PopupTalkTouch>()!.Object.GetInChildren<Label>()!.Text;
        return CharacterPhrasesConfig.Instance.Terms.First(term => Localization.Translate(term) == said);
    }

    [Fact]
    public void WhateverPeopleSayIsTranslated() =>
        Assert.All(CharacterPhrasesConfig.Instance.Terms.Distinct(), static term => Assert.True(Localization.Has(term), term));
}
