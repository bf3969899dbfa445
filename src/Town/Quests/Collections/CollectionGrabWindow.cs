namespace Quests;

/// <summary>Presents what the player has just found.</summary>
public sealed class CollectionGrabWindow : Component
{
    public const string WindowName = "CollectionGrabWindow";

    [Setting] private Image _iconImage = null!;
    [Setting] private Label _collectionName = null!;

    public static void Show(string itemId)
    {
        CollectionItemDescription item = GameCollectionsConfig.Instance.SingleItems.First(known => known.Id == itemId);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
        CollectionGrabWindow grab = DialogsManager.GetWindowReference<CollectionGrabWindow>(WindowName)!;
        grab._iconImage.Sprite = item.Picture;
        grab._collectionName.Term = item.NameTerm;
        Sound.Play("salute_new");
    }
}
