using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>A friend as others see him: his picture, his name, and how far he is.</summary>
public sealed class Avatar : Component
{
    [Setting] private Image avatar = null!;
    [Setting] private Label nameLabel = null!;
    [Setting] private SceneObject levelWrapper = null!;
    [Setting] private Label level = null!;

    /// <summary>His own picture, which nobody else shows; null while another one stands for him.</summary>
    private Texture? downloaded;

    public void Show(Friend friend)
    {
        Put(Resources.Load<Sprite>(friend.Picture), null);
        nameLabel.Text = RichText.Escape(friend.Name);
        levelWrapper.SetActive(friend.Level > 0);
        level.Text = $"{friend.Level}";
        if (friend.ImageUrl != "")
            Load(friend);
    }

    protected override void OnDestroyed() => downloaded?.Dispose();

    /// <summary>Until his own picture has come, and if it doesn't, another one stands for him.</summary>
    private async void Load(Friend friend)
    {
        const float patience = 10;
        if (!Http.IsSafe(friend.ImageUrl))
            return;
        HttpCall answer = await Http.Get(friend.ImageUrl, patience);
        if (answer.Error == "" && Exists(this) && Texture.Decode(answer.Body) is { } picture)
            Put(Sprite.From(picture), picture);
    }

    private void Put(Sprite? shown, Texture? own)
    {
        avatar.Sprite = shown;
        downloaded?.Dispose();
        downloaded = own;
    }
}
