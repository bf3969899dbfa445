using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Ui.Hud.Counters;

namespace Quarrowfall.Town.Server.Social;

/// <summary>The player's account, and what its coming and going means for his progress.</summary>
public static class SocialService
{
    private sealed class Chosen
    {
        public SocialServiceBase Service = ServiceConfig.Current.Social is { } account ? new LocalSocialService(account) : new NoneSocialService();

        /// <summary>Whatever came of it, this run doesn't ask again by itself.</summary>
        public bool HasAsked;
    }

    /// <summary>The one that the settings name.</summary>
    public static SocialServiceBase CurrentSocial { get => World.Current.Part<Chosen>().Service; set => World.Current.Part<Chosen>().Service = value; }

    /// <summary>There is a service to sign in to, and a server that ties progress to it.</summary>
    public static bool IsThere => CurrentSocial is not NoneSocialService && ServerIO.Current != null;

    /// <summary>The player's own town is open. Whoever is signed in may have played elsewhere.</summary>
    public static async void Init()
    {
        if (!CurrentSocial.IsLoggedIn || ServerIO.Current == null)
            return;
        await UpdateFriends();

        // The town opens more than once in a run. Without an answer the next start asks again.
        if (!World.Current.Part<Chosen>().HasAsked && await CurrentSocial.CheckLogout())
            await OpenSelectGameStateWindow().OrNote("The account's progress can't be had");
    }

    public static async Task Connect()
    {
        await CurrentSocial.Connect();
        if (!CurrentSocial.IsLoggedIn)
            return;
        try
        {
            await OpenSelectGameStateWindow();
        }
        catch (ServerException error)
        {
            Log.Warning($"The account's progress can't be had: {error.Message}");
            await Disconnect();
            GameScreen.Current.Say("account_failed");
            return;
        }
        await UpdateFriends();
    }

    public static async Task Disconnect()
    {
        string service = CurrentSocial.SocialType;
        await CurrentSocial.Disconnect();
        State.Player.Connect(service, null);
        FriendList.RemoveServiceFriends(service);
    }

    /// <summary>Ties the player's progress to his account. When that has another one, the player chooses.</summary>
    private static async Task OpenSelectGameStateWindow()
    {
        World.Current.Part<Chosen>().HasAsked = true;
        ServerSocialController server = ServerIO.Current!.Social;
        GameStateSocial? bound = await server.TryGetGameState(CurrentSocial);

        // Whoever doesn't wait for a slow answer has signed out by now.
        if (!CurrentSocial.IsLoggedIn)
            return;
        State.Player.Connect(CurrentSocial.SocialType, CurrentSocial.UserId);
        if (bound is null)
        {
            await server.TryConnectToSocial(CurrentSocial);
            TakeName();
        }
        else if (bound.StateId != State.Player.GameId)
        {
            SynchronizeGameStates.OpenSelectStateWindow(bound, () => Bind(server));
            return;
        }
        RewardSignIn();
    }

    /// <summary>Each town gets it once, when the account knows it. Whoever had to choose between two finds it at the next start.</summary>
    private static void RewardSignIn()
    {
        if (CurrentSocial.IsLoggedIn && State.Player.GiveRewardForAction(GameState.SignedIn))
            Main.Instance.Run(Stage.Current.Show(Act.Account, static () =>
                CommonRewardWindow.SetReward([new(RewardName.coin, GameState.CoinsForSigningIn)], Localization.Translate("account_reward")), static () => !State.Current.IsAlien));
    }

    /// <summary>Whoever hasn't named his town finds it called after himself.</summary>
    private static void TakeName()
    {
        if (!CurrentSocial.IsLoggedIn || State.Player.EnteredName != "" || CurrentSocial.UserName == "")
            return;
        State.Player.EnteredName = State.Player.Name = CurrentSocial.UserName;
        State.Player.Save();
        PrestigeCounter.OnScreen!.UpdateName();
    }

    private static async void Bind(ServerSocialController server)
    {
        TakeName();

        // Without an answer the next start asks again.
        await server.ReplaceSocialState(CurrentSocial).OrNote("The account keeps its earlier progress");
    }

    private static Task UpdateFriends() => FindFriends().OrNote("The friends are as they were");

    private static async Task FindFriends()
    {
        IReadOnlyList<Friend> friends = await ServerIO.Current!.Friends.Find(await CurrentSocial.GetFriends());
        if (CurrentSocial.IsLoggedIn)
            FriendList.SaveCache(friends);
    }
}
