namespace MatchGame;

/// <summary>An element that holds another one and gives its cell to it when it opens.</summary>
public abstract class ContainerView : GameElementBaseView
{
    /// <summary>What is inside; until the container opens, none for what the level has only described.</summary>
    protected GameElementBaseView? Content { get; set; }

    /// <summary>Puts what the container held into its cell, not yet to be seen; nothing when it was empty.</summary>
    protected void ReleaseContent(CellView.KillEnemyParams request)
    {
        if (Content == null)
            Content = GameControllerBase.GameObjectsFactory.CreateGameElement(ElementModel.GetDescription().GetStoredElement(), request.Row, request.Column);
        CellOf(request).ElementView = Content;
        HideContent();
    }

    public void HideContent()
    {
        if (Content != null)
            Content.HideElement();
    }

    /// <summary>The container goes, and what it held grows out of it.</summary>
    public void Open()
    {
        DestroyGameObject();
        if (Content == null)
            return;
        GameElementBaseView appearing = Content;
        appearing.AddPlayEffect();
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Appear").Configurate([appearing.Node]).Play(appearing.RemovePlayEffect);
    }
}
