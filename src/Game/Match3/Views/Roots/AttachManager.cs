namespace MatchGame;

/// <summary>Shows an object under another parent for a while: a particle burst over the board, a picture over a counter.</summary>
public static class AttachManager
{
    public static Attacher Attach(Node item, Vector3 position, Node? parent, bool lastSibling) => new(item, position, parent, lastSibling);

    /// <summary>Attaches the item after a delay and gives it back after the duration.</summary>
    public static void Attach(Node item, Vector3 position, Node? parent, float delay, float duration, Action? onDetach, bool lastSibling)
    {
        if (delay > 0)
            CoroutineManager.Instance.SetDelay(delay, Show);
        else
            Show();

        void Show()
        {
            if (item == null)
                return;
            Attacher attacher = Attach(item, position, parent, lastSibling);
            CoroutineManager.Instance.SetDelay(duration, () =>
            {
                attacher.Detach();
                onDetach?.Invoke();
            });
        }
    }
}
