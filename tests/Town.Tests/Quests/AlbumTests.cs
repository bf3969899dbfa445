/*
 * Plays the album of found things and the wonders put together from them, from leafing through its
 * pages to placing a wonder in the town. Parts are revealed through a GameCollectionsManager,
 * while the window is worked by taps, drags, the wheel and button presses. After each of these
 * Host has to run for a while, since pages and windows take time to move. A wonder either appears
 * by itself or is left in the player's hand, and then the test has to build it or put it back.
 */
using System.Numerics;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Controls;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

public sealed class AlbumTests : PlayedTown
{
    private static GameCollectionsManager Album => new(State.Player);
    /// <summary>
    /// Looked up anew at each use, so Count is read as it stands at that moment. Single throws if
    /// the configuration has no carousel or has it twice.
    /// </summary>
    private static CollectionCompositeItemDescription Wonder => Album.CurrentCollectionCompositeItems.Single(static wonder => wonder.Id == "carousel");
    /// <summary>
    /// Null as long as the player isn't carrying anything about.
    /// </summary>
    private static MapObject? InHand => Place.MapObjectsController.MovingObject;

    /// <summary>
    /// Opens the album and presses its button, which needs every part to be found. Afterwards
    /// InHand tells whether the wonder still has to be placed.
    /// </summary>
    private void PutTogether()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName);
        window.Show();
        Host.Run(1);
        window.Object.FindDeep("assemble")!.Get<Button>()!.Press();
        Host.Run(1);
    }

    /// <summary>He drags a page a little more than halfway, and it turns; a dot leads him back, and so does the wheel. Next time the album begins with its first page.</summary>
    [Fact]
    public void ThePagesTurnWholly()
    {
        SceneObject album = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Object;
        DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Show();
        Host.Run(1);
        Node view = album.FindDeep("view")!.Node, things = album.FindDeep("things")!.Node;
        ContentPagingDot[] dots = [.. album.GetAllInChildren<ContentPagingDot>()];
        Assert.True(dots.Length > 1);
        Vector2 middle = Main.Instance.cameraLGUI.ToScreen(view.WorldPosition);
        // Begins to the right of the middle and ends to the left of it, so the whole way lies
        // around the centre of the view.
        Drag(middle + new Vector2(150, 60), new(-260, 0));
        Host.Run(1);
        // The strip of pages moves left by one view width a page: with a view 500 wide, the second
        // page stands at -500. Rounding takes away what little the movement leaves over.
        Assert.Equal((-view.Rect!.Width, true, false), (MathF.Round(things.Rect!.AnchoredPosition.X), dots[1].m_SelectedSprite.IsActive, dots[0].m_SelectedSprite.IsActive));
        dots[0].Get<Button>()!.Press();
        Host.Run(1);
        Assert.Equal((0, true), (things.Rect.AnchoredPosition.X, dots[0].m_SelectedSprite.IsActive));

        // From the first page, -1 leads to the second, -0.4 leaves the second standing, and 0.7
        // leads back to the first.
        foreach (float notches in (ReadOnlySpan<float>)[-1, -0.4f, 0.7f])
        {
            Input.Queue.Wheel(notches);
            Host.Run(1);
            bool isBack = notches > 0;
            Assert.Equal((isBack ? 0 : -view.Rect.Width, isBack), (MathF.Round(things.Rect.AnchoredPosition.X), dots[0].m_SelectedSprite.IsActive));
        }

        // He closes the album on its second page, so that the first page seen afterwards can't
        // simply be the one he left.
        dots[1].Get<Button>()!.Press();
        Host.Run(1);
        DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Hide();
        Host.Run(1);
        DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Show();
        Host.Run(1);
        Assert.Equal((0, true), (things.Rect.AnchoredPosition.X, album.GetInChildren<ContentPagingDot>()!.m_SelectedSprite.IsActive));
    }

    [Fact]
    public void ATapOnTheNextWondersPictureShowsIt()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName);
        window.Show();
        Host.Run(1);

        // While nothing can be put together, there is something before the shown one, too.
        Assert.True(window.Object.FindDeep("previous")!.IsActive);
        Node next = window.Object.FindDeep("next")!.FindDeep("wonder")!.Node;
        // Remembered before the tap, because the preview may show another wonder once this one has
        // moved to the middle.
        Sprite? picture = next.Object.Get<Image>()!.Sprite;
        Tap(Main.Instance.cameraLGUI.ToScreen(next.WorldPosition));
        Host.Run(0.1);
        Assert.Equal(picture, window.Object.FindDeep("picture")!.Get<Image>()!.Sprite);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCollectorCallsOnlyWhileSomethingCanBePutTogether(bool isDoneBeforeTheScreenIsBack)
    {
        MapObject house = Place.MapObjectsController.FindExistingObject("b_collectorHouse")!;
        Place.BuildReward(house.identifier, house.Cell, 1);
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName);
        window.Show();
        Host.Run(1);
        // All parts are found while the album is open, so the collector has a reason to call once
        // it closes, unless the wonder is put together before that.
        foreach (string part in Wonder.Parts)
            Album.RevealNewCollectionItem(part);
        Host.Run(0.1);
        if (isDoneBeforeTheScreenIsBack)
            Album.AssembleCompositeItem(Wonder);
        Host.Run(0.1);
        window.Hide();

        // The firework over the new house comes first.
        Host.Run(3);
        // Nothing may be seen three seconds after closing in either case; only after nine does the
        // outcome depend on whether the wonder is done.
        Assert.False(house.Popups.IsPopupVisible<InformerCollection>());
        Host.Run(6);
        Assert.Equal(!isDoneBeforeTheScreenIsBack, house.Popups.IsPopupVisible<InformerCollection>());
        if (isDoneBeforeTheScreenIsBack)
            return;
        // Something else is selected first, so the null below shows that the click on the
        // collector's call has cleared the selection.
        Place.MapObjectsController.Select(Place.MapObjectsController.FindExistingObject("b_bakery")!);
        ((IPointerClick)house.Popups.GetOrCreatePopup<InformerCollection>()).OnPointerClick(null!);
        Assert.Equal((true, null), (DialogsManager.IsWindowActive(CollectionsWindow.WindowName), Place.MapObjectsController.SelectedObject));
    }

    /// <summary>One that appears by itself, and one that the player places.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AWonderMayPayCoins(int kind)
    {
        // With two dollar signs only the doubled braces are filled in, so kind becomes the
        // buildtype and the single braces stay part of the JSON. One part is enough for this
        // wonder, and it pays 7 coins.
        Download("default-collections", $$"""
            {"data": {"singleItems": [{"id": "round_key"}], "compositeItems": [{"id": "carousel", "parts": ["round_key"], "buildtype": {{kind}}, "building": {"id": "d_carousel", "premiumCoinsCount": 7} } ] } }
            """);
        StartInTown();
        Album.RevealNewCollectionItem("round_key");
        int coins = State.Player.PremiumCurrency;
        PutTogether();
        // Only the kind that the player places is in his hand now; the other needs no further
        // step.
        if (InHand != null)
            Place.MapObjectsController.Build(InHand);
        Host.Run(4);
        Assert.Equal((1, coins + 7), (Wonder.Count, State.Player.PremiumCurrency));
    }

    [Fact]
    public void AnAlbumWithoutWondersShowsWhatWasFound()
    {
        Download("default-collections", """{"data": {"singleItems": [{"id": "round_key"}], "compositeItems": []}}""");
        StartInTown();
        // With no wonder to show, the album must still open on the found thing, and even the
        // button for a wonder that isn't complete stays hidden.
        CollectionsWindow.ShowItem("round_key");
        Host.Run(2);
        SceneObject album = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Object;
        Assert.Equal((true, false), (album.GetInChildren<CollectionSingleItem>()!.Object.IsActiveInScene, album.FindDeep("assemble_later")!.IsActiveInScene));
    }

    [Fact]
    public void AWonderIsHisWhoHasFoundAPlaceForIt()
    {
        // Another version of the game keeps more there.
        State.Player.Set(SaveKeys.UsedCompositeItemsCollections, new Table { ["seen"] = true });
        foreach (string part in Wonder.Parts)
        {
            // As long as one of its parts is missing, it can't be put together.
            CollectionsWindow.ShowItem(part);
            Host.Run(1);
            Assert.Equal((false, true), (IsOffered("assemble"), IsOffered("assemble_later")));
            DialogsManager.GetActiveWindow()!.Hide();
            Host.Run(1);
            // Found only after the check, so in the last round, too, one part is still missing.
            Album.RevealNewCollectionItem(part);
        }
        (int coins, int dust) = (State.Player.PremiumCurrency, State.Player.GameCurrency);
        PutTogether();
        // Putting the wonder back must leave it uncounted and its parts unspent, or it couldn't be
        // put together again below.
        Place.MapObjectsController.UnmoveCurrent();
        Assert.Equal((0, 0), (Wonder.Count, Place.GetBuildingCount("d_carousel")));

        PutTogether();
        Place.MapObjectsController.Build(InHand!);
        Host.Run(2);
        Assert.Equal((1, 1), (Wonder.Count, Place.GetBuildingCount("d_carousel")));
        // The entry stored at the beginning must outlive the placing, so the table has to be added
        // to and not written anew.
        Assert.True(State.Player.Get(SaveKeys.UsedCompositeItemsCollections, new Table()).Bool("seen"));
        Assert.Equal((coins, dust), (State.Player.PremiumCurrency, State.Player.GameCurrency));

        // What is bought next costs what it costs.
        State.Player.PremiumCurrency = State.Player.GameCurrency = 0;
        // The wonder was placed without a charge, and that may not pass on to the next building.
        // With an empty purse the bench must still be newly created after Build.
        MapObject bench = Place.MapBuildingProcessController.Start("d_bench")!;
        Place.MapObjectsController.Build(bench);
        Assert.True(bench.newCreated);

        static bool IsOffered(string button) => DialogsManager.GetActiveWindow()!.Object.FindDeep(button)!.IsActiveInScene;
    }

    [Fact]
    public void TheAlbumTurnsToThePageOfWhatWasJustFoundAndOfAWondersPart()
    {
        // The last thing of the configuration is chosen so that its page lies as far as possible
        // from the first, to which the taps lead.
        string last = GameCollectionsConfig.Instance.SingleItems[^1].Id;
        Album.RevealNewCollectionItem(last);
        CollectionsWindow.ShowItem(last, isNew: true);
        Host.Run(1.5);
        SceneObject album = DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Object, pages = album.FindDeep("view")!;
        ContentPagingDot first = album.GetInChildren<ContentPagingDot>()!;
        // This first tap comes while the new thing is being shown and may not lead away from it;
        // the same tap leads to the first page afterwards.
        TapFirstPage();
        AssertIsSeen(last);

        // Once he has seen it he may leaf on.
        TapFirstPage();
        Assert.True(first.m_SelectedSprite.IsActive);

        // A part of the first wonder, which nobody has found yet.
        while (album.FindDeep("previous")!.IsActive)
            album.FindDeep("previous")!.Get<Button>()!.Press();
        // The loop above has gone back to the first wonder, press by press without a frame
        // between, so each press has to take effect at once.
        SceneObject part = album.FindDeep("parts")!.Node.Child(0).Object;
        part.Get<Button>()!.Press();
        Host.Run(1);
        AssertIsSeen(part.Get<CollectionSingleItem>()!.Description.Id);

        void TapFirstPage()
        {
            Tap(Main.Instance.cameraLGUI.ToScreen(first.Node.WorldPosition));
            Host.Run(1);
        }

        void AssertIsSeen(string id)
        {
            CollectionSingleItem item = pages.GetAllInChildren<CollectionSingleItem>().Single(item => item.Description.Id == id);
            // Measured from the middle of the view: at a width of 400, X has to lie between -200
            // and 200. A thing on a neighbouring page lies outside.
            Assert.InRange(pages.Node.ToLocal(item.Node.WorldPosition).X, -pages.Node.Rect!.Width / 2, pages.Node.Rect.Width / 2);
        }
    }
}
