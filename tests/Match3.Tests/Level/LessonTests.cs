using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>What a level teaches: steps that wait for the player, and boosters that are new.</summary>
public sealed class LessonTests
{
    private const string Board = "bgrykwb / gbgrykw / rrbygbk / ykwkrgy / wygbkrb / kwrgbyg";

    private static readonly TutorialStepDialogDescription Words = new() { m_PreviewText = "Look!", m_PercentX = 0.5f, m_PercentY = 0.2f };

    private static TutorialController Lessons => GameControllerBase.TutorialController;

    private static SceneObject Bubble => Lessons.Object.FindDeep("dialog")!;

    private static TutorialHighlightedCellDescription Open(CellView cell) => new() { m_CellRow = cell.CellModel.m_row, m_CellColumn = cell.CellModel.m_column };

    /// <summary>First words that a tap ends, or a double click one by one; then a move that has to be made, with or without words.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStepWaitsForWhatItAsksFor(bool hasWords)
    {
        TutorialHighlightedCellDescription[] move = [new() { m_CellRow = 3, m_CellColumn = 2 }, new() { m_CellRow = 2, m_CellColumn = 2 }];
        using LevelStage stage = new("bgkykwb / gbgrykw / rrbygbk / ykrkrgy / wygbkrb / kwkgbyg", teach: lessons => lessons with
        {
            m_Steps =
            [
                new() { m_GameStepId = "0", m_CreateFade = true, m_PressToContinue = true, m_Dialog = Words },
                new() { m_GameStepId = "0", m_CreateFade = true, m_PressToContinue = true, m_Dialog = Words with { m_PreviewText = "Listen!" } },
                new() { m_GameStepId = "0", m_CreateFade = true, m_HighlightedCells = move, m_Dialog = hasWords ? Words : null },
                new() { m_GameStepId = "1", m_PressToContinue = true, m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.Goal], m_Dialog = Words },
            ],
        });
        stage.Begin();
        Assert.True(Lessons.IsActivate && Bubble.IsActive);
        stage.DoubleClick(Lessons.Node);
        Assert.Contains(Bubble.GetAllInChildren<Label>(), static label => label.Text == "Listen!");
        stage.Tap(Lessons.Node);
        Assert.Equal(hasWords, Bubble.IsActive);
        (CellView from, CellView to) = (BoardStage.Cell(3, 2), BoardStage.Cell(2, 2));
        Assert.Equal((true, true, false), (Lessons.IsClickAllowedForCell(from), Lessons.IsClickAllowedForCell(to), Lessons.IsClickAllowedForCell(BoardStage.Cell(0, 0))));
        stage.Drag(BoardStage.Cell(4, 3), BoardStage.Cell(4, 4));
        Assert.True(LevelStage.Level.IsZeroTurn);
        stage.Drag(from, to);
        Assert.Equal(1, LevelStage.Level.CurrentTurn);
        Assert.Equal(TutorialGameStepElementHighlightedObjectType.Goal, Lessons.StepType);
        stage.Run(1);
        stage.Tap(Lessons.Node);
        Assert.False(Lessons.IsActivate || Bubble.IsActive);
        Assert.Empty(stage.Faults);
    }

    /// <summary>The balloon's lesson shows a swap that the board takes, and with it the balloon flies away.</summary>
    [Fact]
    public void TheFirstBalloonRisesByTheMoveThatIsShown()
    {
        using LevelStage stage = new();
        stage.Begin(new("loc00q05_2"));
        Assert.True(Lessons.IsActivate);
        (CellView charm, CellView balloon) = Lessons.WantedMove!.Value;
        stage.Drag(charm, balloon);
        Assert.Equal((1, 1, false), (LevelStage.Level.CurrentTurn, GameControllerBase.TargetController.Targets[0].CountView, Lessons.IsActivate));
        Assert.Empty(stage.Faults);
    }

    /// <summary>"Double-click a charged charm": whoever does that, however slowly, sees it go off, and nothing else ends the lesson.</summary>
    [Fact]
    public void TheDoubleTapIsTaughtByMakingIt()
    {
        using LevelStage stage = new();
        stage.Begin(new("loc00q01_2"));
        stage.Drag(Lessons.WantedMove!.Value.From, Lessons.WantedMove.Value.To);
        (CellView charged, CellView same) = Lessons.WantedMove!.Value;
        Assert.Equal((charged, true), (same, Lessons.IsActivate));
        Assert.Single(Lessons.Object.FindDeep("pointers")!.Node.Children, static pointer => pointer.Object.IsActive);
        stage.Tap(Lessons.Node);
        stage.Hold(charged, () => stage.Run(0.7));
        Assert.Equal((true, 1), (Lessons.IsActivate, LevelStage.Level.CurrentTurn));
        stage.Tap(charged.Node);
        stage.Settle();
        Assert.Equal((false, 2), (Lessons.IsActivate, LevelStage.Level.CurrentTurn));
        Assert.Empty(stage.Faults);
    }

    /// <summary>The player can see for himself what a note speaks of, and goes on playing.</summary>
    [Fact]
    public void ANoteDoesntStopPlay()
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_Steps = [new() { m_GameStepId = "0", m_HighlightedCells = [new() { m_CellType = HighlightedCellType.Blocked, m_CellRow = 3, m_CellColumn = 2 }], m_Dialog = Words }],
        });
        stage.Begin();
        SceneObject note = Lessons.Object.FindDeep("note")!;
        Assert.Equal((false, true, true), (Lessons.IsActivate, note.IsActive, Lessons.IsClickAllowedForCell(BoardStage.Cell(0, 0))));
        stage.Move();
        Assert.Equal(1, LevelStage.Level.CurrentTurn);
        stage.Run(6);
        Assert.False(note.IsActive);
        Assert.Empty(stage.Faults);
    }

    /// <summary>Neither when a tap or a move ends a step, nor when one note follows another.</summary>
    [Fact]
    public void NothingOfALessonIsGoneFromOneFrameToTheNext()
    {
        using LevelStage stage = new("bgkykwb / gbgrykw / rrbygbk / ykrkrgy / wygbkrb / kwkgbyg", teach: static lessons => lessons with
        {
            m_Steps =
            [
                new() { m_GameStepId = "0", m_CreateFade = true, m_PressToContinue = true, m_Dialog = Words },
                new()
                {
                    m_GameStepId = "0", m_CreateFade = true,
                    m_HighlightedCells = [new() { m_CellRow = 3, m_CellColumn = 2 }, new() { m_CellRow = 2, m_CellColumn = 2 }],
                    m_DoubleArrows = [new() { m_FirstElementX = 2, m_FirstElementY = 3, m_SecondElementX = 2, m_SecondElementY = 2 }],
                },
                new() { m_GameStepId = "1", m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.Goal], m_Dialog = Words with { m_PreviewText = "Nobody has read that much before the next note comes." } },
                new() { m_GameStepId = "2", m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.Steps], m_Dialog = Words with { m_PreviewText = "And look here!" } },
            ],
        });
        stage.Begin();
        HashSet<string> shown = [];
        (CellView from, CellView to) = (BoardStage.Cell(3, 2), BoardStage.Cell(2, 2));
        Watch(() => stage.Swipe(from, from, isQuick: true), 1);
        Watch(() => stage.Swipe(from, to, isQuick: true), 3);
        PossibleMatch next = MatchHelperController.FindMove()!;
        Watch(() => MatchLogic.Instance.Turn(next.PossibleCell, next.MissingCell), 3);
        Assert.Superset(new HashSet<string> { "Look!", "And look here!", "Click to continue", "hand", "arrow" }, shown);
        Assert.Empty(stage.Faults);

        void Watch(Action deed, double seconds)
        {
            Dictionary<(Graphic, string), float> before = Look();
            deed();
            for (int frames = (int)(seconds / Clock.FixedStep); frames > 0; frames--)
            {
                stage.Run(Clock.FixedStep);
                Dictionary<(Graphic, string), float> now = Look();
                Assert.DoesNotContain(before, part => part.Value - now.GetValueOrDefault(part.Key) > 0.4f);
                before = now;
            }
        }

        // How much can be seen of each picture and of each text; the dark layer is the lessons' own.
        Dictionary<(Graphic, string), float> Look()
        {
            Dictionary<(Graphic, string), float> seen = [];
            foreach (Graphic graphic in World.Current.FindAll<Graphic>().Where(static graphic => graphic.Node != Lessons.Node && graphic.Node.IsChildOf(Lessons.Node)))
            {
                string name = graphic is Label label ? label.Text : graphic.Object.Name;
                seen[(graphic, name)] = graphic.Object.GetInParents<OpacityGroup>() is { } group ? group.Alpha : 1;
                shown.Add(name);
            }
            return seen;
        }
    }

    /// <summary>The player may not even know yet what it is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyALevelThatPaysDustShowsItsCounter(bool paysDust)
    {
        using LevelStage stage = new(Board, teach: _ => new()
        {
            m_GlobalSettings = new() { m_BonusesActivity = [new() { m_BonusType = BonusActivityModel.BonusType.Points, m_IsActive = paysDust }] },
        });
        stage.Begin();
        stage.Move();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        stage.WaitFor("SarvikM3RewardGameWindow");
        Assert.Equal((paysDust, true), (LevelStage.InWindows("dust_counter")!.IsActiveInScene, LevelStage.InWindows("star_counter")!.IsActiveInScene));
    }

    /// <summary>Whoever moves before the words come gets them all the same, but what they were to point at on the board has moved meanwhile.</summary>
    [Fact]
    public void AHastyPlayerSeesOneArrowAndNoOldFrames()
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_Steps =
            [
                new() { m_GameStepId = "1", m_HighlightedCells = [new() { m_CellType = HighlightedCellType.Blocked, m_CellRow = 0, m_CellColumn = 0 }],
                    m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.Goal], m_Dialog = Words },
                new() { m_GameStepId = "2", m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.Steps], m_Dialog = Words },
            ],
        });
        stage.Begin();
        for (int move = 0; move < 2; move++)
        {
            stage.Run(0.1);
            PossibleMatch next = MatchHelperController.FindMove()!;
            MatchLogic.Instance.Turn(next.PossibleCell, next.MissingCell);
            while (MatchLogic.Instance.IsActive)
                stage.Run(0.05);
        }
        Assert.Equal((2, true), (LevelStage.Level.CurrentTurn, Lessons.Object.FindDeep("note")!.IsActive));
        Assert.Empty(UiController.Instance.m_TutorialBordersView.Node.Children);
        stage.Run(2);
        Assert.Single(Lessons.Object.FindDeep("pointers")!.Node.Children, static pointer => pointer.Object.IsActive);
        Assert.Empty(stage.Faults);
    }

    /// <summary>The panel is narrow: an arrow that always came from the board's side would stand on the next booster.</summary>
    [Theory]
    [InlineData(TutorialGameStepElementHighlightedObjectType.BombBonus)]
    [InlineData(TutorialGameStepElementHighlightedObjectType.SwapBonus)]
    [InlineData(TutorialGameStepElementHighlightedObjectType.Goal)]
    public void AnArrowAndItsWordsCoverNeitherTheBoardNorTheRestOfThePanel(TutorialGameStepElementHighlightedObjectType part)
    {
        BonusActivityModel.BonusType[] boosters = [BonusActivityModel.BonusType.Star, BonusActivityModel.BonusType.FirstLevelBonus, BonusActivityModel.BonusType.SecondLevelBonus];
        using LevelStage stage = new(Board, teach: _ => new()
        {
            m_Steps = [new() { m_GameStepId = "0", m_HighlightedObjects = [part], m_Dialog = Words }],
            m_GlobalSettings = new() { m_BonusesActivity = [.. boosters.Select(static kind => new TutorialBonusActivityDescription { m_BonusType = kind, m_IsActive = true })] },
        });
        stage.Begin();
        Rect arrow = OnScreen.PlaceOf(Lessons.Object.FindDeep("pointers")!.Node.Children.Last(static pointer => pointer.Object.IsActive));
        IEnumerable<Node> others = ((string[])["hammer", "swap", "star", "goals", "moves", "pause", .. part == TutorialGameStepElementHighlightedObjectType.Goal ? Array.Empty<string>() : ["parchment"]]).Select(static name => World.Current.Find("panel")!.FindDeep(name)!.Node)
            .Concat(GameControllerBase.GameFieldController.FindCells(static _ => true).Select(static cell => cell.Node));
        Rect words = OnScreen.PlaceOf(Lessons.Object.FindDeep("note")!.FindDeep("words")!.Node);
        Assert.DoesNotContain(others, other => OnScreen.PlaceOf(other) is var place && (place.Overlaps(arrow) || place.Overlaps(words)));
    }

    /// <summary>Beside these boards there is hardly room for words. What falls out of the first one needs its exits.</summary>
    [Theory]
    [InlineData("loc00q04_1", "en")]
    [InlineData("loc00q06_3", "zh")]
    [InlineData("loc00q08_2", "ru")]
    [InlineData("loc00q10_1", "en")]
    public void ANoteLeavesThePanelAndTheExitsInSight(string level, string language)
    {
        using LevelStage stage = new();
        Localization.Language = language;
        stage.Begin(new(level));
        Rect words = OnScreen.PlaceOf(Lessons.Object.FindDeep("note")!.FindDeep("words")!.Node);
        Localization.Language = "en";
        Assert.True(words.Width > 0);
        IEnumerable<Node> panel = ((string[])["level", "moves", "goals", "dust", "hammer", "star", "pause"]).Select(static name => World.Current.Find("panel")!.FindDeep(name)!.Node);
        Assert.DoesNotContain(panel.Concat(GameControllerBase.CatchersController.Pictures), other => OnScreen.PlaceOf(other).Overlaps(words));
    }

    /// <summary>Where its strip is narrow, the words take as many lines as they need, instead of growing small.</summary>
    [Theory]
    [InlineData("loc00q02_3", "en", 1334)]
    [InlineData("newyear_11", "ru", 1050)]
    public void ANoteIsWrittenInItsFullSize(string level, string language, int width)
    {
        using LevelStage stage = new();
        HeadlessHost.Resize(width, 750);
        Localization.Language = language;
        stage.Begin(new(level));
        Localization.Language = "en";
        Label words = Lessons.Object.FindDeep("note")!.FindDeep("words")!.Get<Label>()!;
        float height = words.TextBounds.Height;
        words.Fit = false;
        Assert.True(words.LineCount > 1);
        Assert.Equal(words.TextBounds.Height, height);
    }

    /// <summary>Alone, as its lesson points it out, and with the cells that it can strike. Its number hangs over the button's edge.</summary>
    [Fact]
    public void TheHammerShinesOutOfTheDarkAsRoundAsItIs()
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_Steps = [new() { m_GameStepId = "0", m_CreateFade = true, m_HighlightedObjects = [TutorialGameStepElementHighlightedObjectType.BombBonus], m_Dialog = Words }],
        });
        LevelStage.Player.BombBonusCount = 3;
        stage.Begin();
        Assert.True(Lessons.IsActivate);
        BonusBase hammer = GameControllerBase.BonusController.m_bonuses[0];
        Node ring = hammer.Object.FindDeep("ring")!.Node, badge = hammer.Object.FindDeep("count")!.Node;
        (Color, Color, Color Beside) alone = Look();
        hammer.Activate();
        stage.Run(1);
        (Color, Color, Color Beside) inHand = Look();
        hammer.Deactivate();
        stage.Run(1);
        (Color wood, Color red, Color beside) = Look();
        Assert.All([alone, inHand], look =>
        {
            Assert.Equal((wood, red), (look.Item1, look.Item2));
            Assert.True(look.Beside.B < beside.B * 0.7f);
        });
        Assert.Empty(stage.Faults);

        (Color, Color, Color) Look() => (stage.ColourAt(ring, -35), stage.ColourAt(badge, 13, -8), stage.ColourAt(ring, -40, 40));
    }

    /// <summary>Whoever has more keeps them.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 5)]
    public void TheHammersLessonBringsHammers(int owned, int there)
    {
        using LevelStage stage = new();
        LevelStage.Player.BombBonusCount = owned;
        stage.Begin(new("loc00q02_1"));
        stage.Move();
        stage.Run(5);
        Assert.Equal(Localization.Translate("match3.lesson.hammer"), Lessons.Object.FindDeep("note")!.FindDeep("words")!.Get<Label>()!.Text);
        BonusBase hammer = GameControllerBase.BonusController.m_bonuses[0];
        stage.Tap(hammer.Node);
        Assert.Equal(($"{there}", true), (hammer.m_countText.Text, hammer.IsArmed));
    }

    /// <summary>The last exchange leaves nothing to point at.</summary>
    [Fact]
    public void NothingPointsAtTheExchangeOnceItWasUsed()
    {
        using LevelStage stage = new();
        stage.Begin(new("loc00q04_4"));
        SceneObject pointers = Lessons.Object.FindDeep("pointers")!;
        Assert.Contains(pointers.Node.Children, static pointer => pointer.Object.IsActive);
        GameControllerBase.BonusController.m_bonuses[1].Activate();
        List<CellView> charms = BoardStage.Board.FindCells(static cell => cell.HasFreeElement() && cell.Holds(GameElementBase.ElementType.Color6));
        stage.Tap(charms[0].Node);
        stage.Tap(charms.Find(charm => MatchColors.Of(charm) != MatchColors.Of(charms[0]))!.Node);
        stage.Settle();
        Assert.Equal(2, GameControllerBase.BonusController.m_bonuses[1].Count);
        Assert.DoesNotContain(pointers.Node.Children, static pointer => pointer.Object.IsActive);
    }

    [Fact]
    public void NobodySpeaksBeforeTheCollectedPiecesHaveLanded()
    {
        using LevelStage stage = new("bgkykwb / gbgrykw / rrbygbk / ykrkrgy / wygbkrb / kwkgbyg", teach: static lessons => lessons with
        {
            m_Steps = [new() { m_GameStepId = "1", m_CreateFade = true, m_PressToContinue = true, m_Dialog = Words }],
        });
        stage.Begin();
        MatchLogic.Instance.Turn(BoardStage.Cell(3, 2), BoardStage.Cell(2, 2));
        double quiet = 0;
        for (int i = 0; i < 400 && !Lessons.IsActivate; i++)
        {
            stage.Run(0.05);
            quiet = MatchLogic.Instance.IsActive || !GameControllerBase.TargetController.AreVisualStatesUpdated() ? 0 : quiet + 0.05;
        }
        Assert.InRange(quiet, 0.45, 1);
        Assert.True(GameControllerBase.TargetController.Targets[0].CountView >= 3);
    }

    /// <summary>It can't be planned when a star will lie beside a chip.</summary>
    [Fact]
    public void TheBonusStarIsExplainedOnceWhenItCanBeUsed()
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_Monitors = [new() { m_GameStepId = 1, m_CreateFade = true, m_Dialog = new() { m_PreviewText = "A star!" } }],
        });
        stage.Begin();
        stage.Move();
        Assert.False(Lessons.IsActivate);
        BoardStage.Put(0, 0, TextBoard.Element('*'));
        CellView star = BoardStage.Cell(0, 0);
        stage.Move();
        Assert.True(Lessons.IsActivate);
        Assert.Equal("A star!", Bubble.FindDeep("words")!.Get<Label>()!.Text);
        Assert.True(Lessons.IsClickAllowedForCell(star));
        CellView chip = new[] { BoardStage.Cell(1, 0), BoardStage.Cell(0, 1) }.Single(Lessons.IsClickAllowedForCell);
        stage.Drag(star, chip);
        Assert.False(Lessons.IsActivate);
        BoardStage.Put(0, 0, TextBoard.Element('*'));
        stage.Move();
        Assert.False(Lessons.IsActivate);
        Assert.Empty(stage.Faults);
    }

    /// <summary>Whether a star comes from the panel in its own level is luck, so one lies there from the beginning. The note that follows frames no place that the star has bared.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EverybodyLearnsWhatTheBonusStarDoes(int game)
    {
        using LevelStage stage = new();
        Rand.Logic.Seed = game;
        stage.Begin(new("loc00q01_4"));
        Assert.True(Lessons.IsActivate);
        (CellView star, CellView charm) = Lessons.WantedMove!.Value;
        Assert.Equal((GameElementBase.ElementType.StarBonus, GameElementColor.Color.Red), (star.HeldKind(), MatchColors.Of(charm)));
        int carpets = FindCarpets().Count;
        stage.Drag(star, charm);
        stage.Run(3);
        Assert.Equal((false, 1, true), (Lessons.IsActivate, LevelStage.Level.CurrentTurn, Lessons.Object.FindDeep("note")!.IsActive));
        HashSet<Vector2> left = [.. FindCarpets()];
        Assert.InRange(left.Count, 1, carpets - 1);
        Vector3[] frame = [.. UiController.Instance.m_TutorialBordersView.Node.Children
            .Where(static piece => !piece.Object.Name.Contains("inner", StringComparison.Ordinal)).Select(static piece => piece.LocalPosition)];
        Assert.NotEmpty(frame);
        Assert.All(frame, place => Assert.Contains(new(place.X, place.Y), left));
        Assert.Empty(stage.Faults);

        static List<Vector2> FindCarpets() => [.. BoardStage.Board.FindCells(static cell => cell.IsCellHasCarpet)
            .Select(static cell => GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(cell.CellModel.m_row, cell.CellModel.m_column))];
    }

    [Fact]
    public void ANewStartingBoosterIsGivenOnceAndPointedAtUntilItIsUsed()
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_GlobalSettings = new()
            {
                m_BonusesActivity =
                [
                    new() { m_BonusType = BonusActivityModel.BonusType.SecondIntroductoryBonus, m_IsActive = true, m_ShowTutorial = true, m_TutorialLocalizationKey = "match3.lesson.start_star" },
                ],
            },
        });
        foreach (bool uses in (bool[])[false, true])
        {
            stage.Open();
            stage.Run(1);
            Assert.True(IsTaught());
            Assert.Equal(3, LevelStage.Player.GetStartingBonusCount(1));
            if (uses)
                stage.Press("star");
            Assert.Equal(!uses, IsTaught());
            stage.Press("play");
            stage.Settle();
            stage.Move();
            stage.Close();
        }
        stage.Open();
        stage.Run(1);
        Assert.False(IsTaught());
        Assert.Equal(2, LevelStage.Player.GetStartingBonusCount(1));

        static bool IsTaught() => LevelStage.InWindows("speaker")!.IsActiveInScene;
    }

    /// <summary>Boosters and cascades may have changed what the lesson was planned for.</summary>
    [Fact]
    public void AStepWhoseMoveCantBeMadeEndsByItself()
    {
        using LevelStage stage = new("bgkykwb / gbgrykw / rrbygbk / ykrkrgy / wygbkrb / kwkgbyg", teach: static lessons => lessons with
        {
            m_Steps =
            [
                new() { m_GameStepId = "0", m_CreateFade = true, m_HighlightedCells = [new() { m_CellRow = 0, m_CellColumn = 0 }, new() { m_CellRow = 0, m_CellColumn = 1 }], m_Dialog = Words },
                new() { m_GameStepId = "0", m_CreateFade = true, m_HighlightedCells = [new() { m_CellRow = 2, m_CellColumn = 2 }, new() { m_CellRow = 3, m_CellColumn = 2 }], m_Dialog = Words },
            ],
        });
        stage.Begin();
        Assert.Equal((true, true, false), (Lessons.IsActivate, Lessons.IsClickAllowedForCell(BoardStage.Cell(3, 2)), Lessons.IsClickAllowedForCell(BoardStage.Cell(0, 0))));
    }

    /// <summary>Its step speaks of it only when there is one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheChargedCharmIsShownWhereverItLies(bool isThere)
    {
        using LevelStage stage = new(Board, teach: static lessons => lessons with
        {
            m_Steps = [new() { m_GameStepId = "1", m_CreateFade = true, m_PressToContinue = true, m_HighlightedCells = [new() { m_CellType = HighlightedCellType.Charged, m_CellRow = 3, m_CellColumn = 3 }], m_Dialog = Words }],
        });
        stage.Begin();
        if (isThere)
            BoardStage.Put(0, 6, TextBoard.Element('H'));
        stage.Move();
        Assert.Equal(isThere, Lessons.IsActivate);
    }
}
