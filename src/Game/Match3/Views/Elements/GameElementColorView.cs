namespace MatchGame;

/// <summary>A plain chip. When its colour is what the level asks for, it flies to the target's counter instead of bursting.</summary>
public sealed class GameElementColorView : GameElementBaseView
{
    [Setting] public string spriteName = "";

    private bool _isElementInitialized;

    /// <summary>The first part of the names of the chip's pictures; the town's level of the colour is the second.</summary>
    public string SpriteName => spriteName != "" ? spriteName : throw new NullReferenceException("Sprite name can't be null");

    public GameElementColor ColorElementModel { get; private set; } = null!;

    public void Initialize(GameElementColor model)
    {
        if (_isElementInitialized)
        {
            Log.Warning("Невозможно повторно инициализировать цветной элемент.");
            return;
        }
        ElementModel = ColorElementModel = model;
        _isElementInitialized = true;
    }

    protected override void OnStarted()
    {
        if (!_isElementInitialized)
            throw new InvalidOperationException("Цветной элемент не инициализирован. Перед началом работы, необходимо вызвать метод инициализации Initialize иначе, дальнейшая работа с цветным элементом невозможна.");
    }

    public override void Kill(CellView.KillEnemyParams request)
    {
        base.Kill(request);
        FlyToOpenTarget(request);
    }

    public override void ForceKill()
    {
        CountAsDestroyed();
        Object.Destroy();
    }
}
