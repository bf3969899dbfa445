namespace MatchGame;

/// <summary>An element that holds another one, described in the level, and gives its cell to it when it opens.</summary>
public abstract class ContainerView : GameElementBaseView
{
    [Setting] public PaintedParts m_parts = null!;

    private GameElementBaseView content = null!;

    /// <summary>Puts what the container held into its cell, not yet to be seen; nothing when it was empty.</summary>
    protected void ReleaseContent(CellView.KillEnemyParams request)
    {
        GameObjectsFactory factory = GameControllerBase.GameObjectsFactory;
        content = factory.CreateGameElement(ElementModel.GetDescription().GetStoredElement() with
        {
            m_Row = request.Row,
            m_Column = request.Column,
            m_pos = factory.FromCellPosToXYpos(request.Row, request.Column),
        });
        CellOf(request).ElementView = content;
        if (content != null)
            content.HideElement();
    }

    /// <summary>The container goes, and what it held grows out of it.</summary>
    public void Open()
    {
        DestroyGameObject();
        if (content == null)
            return;
        GameElementBaseView appearing = content;
        appearing.AddPlayEffect();
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Appear").Configurate([appearing.Node]).Play(appearing.RemovePlayEffect);
    }
}
