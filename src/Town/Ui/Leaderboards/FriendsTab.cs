using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>The player's friends, each with the way to his town.</summary>
public sealed class FriendsTab : WindowLumoUI
{
    protected override void OnEnabled()
    {
        ScrollContent!.Node.DestroyChildren();
        foreach (Friend friend in FriendList.Get())
        {
            SceneObject card = CreateItem();
            card.Get<Avatar>()!.Show(friend);
            card.GetInChildren<LumoUISimpleButton>()!.NotFsmAction = () => LeaderboardTab.Visit(friend.GameId);
        }
    }
}
