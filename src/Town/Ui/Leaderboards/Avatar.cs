using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>A friend as others see him: his picture, his name, and how far he is.</summary>
public sealed class Avatar : Component
{
    [Setting] private Image avatar = null!;
    [Setting] private Label nameLabel = null!;
    [Setting] private SceneObject levelWrapper = null!;
    [Setting] private Label level = null!;

    public void Show(Friend friend)
    {
        avatar.Sprite = Resources.Load<Sprite>(friend.Picture);
        nameLabel.Text = RichText.Escape(friend.Name);
        levelWrapper.SetActive(friend.Level > 0);
        level.Text = $"{friend.Level}";
        if (friend.ImageUrl != "")
            Load(friend);
    }

    /// <summary>Until his own picture has come, and if it doesn't, another one stands for him.</summary>
    private async void Load(Friend friend)
    {
        const float patience = 10;
        if (!Http.IsSafe(friend.ImageUrl))
            return;
        HttpCall answer = await Http.Get(friend.ImageUrl, patience);
        if (answer.Error == "" && Exists(this) && Texture.Decode(answer.Body) is { } picture)
            avatar.Sprite = Sprite.From(picture);
    }
}
