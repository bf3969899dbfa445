namespace MatchGame;

/// <summary>
/// Draws one element of the board and turns hits on it into statistics and tasks. Its object lives on after the element's death
/// until the last effect that plays on it has ended.
/// </summary>
public class GameElementBaseView : Component, IHasTrailForFlyEffect, IBasicColor
{
    [Setting] public ElementMove? m_ElementMove;
    [Setting] public Image m_Background = null!;
    [Setting] public string m_soundID = "";

    /// <summary>The board effect that shows the pieces into which the element breaks; without one it only bursts in sparks.</summary>
    [Setting] public string m_pieces = "";

    public GameElementBase ElementModel { get; set; } = null!;

    /// <summary>The light star that a lamp has put on the element.</summary>
    public LightStarView? LigthStartView { get; set; }

    /// <summary>A light star sits on the element, or flies to it.</summary>
    public bool IsHighlighted { get; set; }

    /// <summary>A landing star shakes the element.</summary>
    public bool IsShake { get; set; }

    /// <summary>The task that shows the element's end; none before its kill.</summary>
    public KillGameElementTask? KillTask { get; set; }

    public string m_SoundIDDestroy => m_soundID;

    public int PlayEffectCount { get; private set; }

    /// <summary>The object goes as soon as no effect plays on it.</summary>
    public bool IsGameObjectDestroy { get; private set; }

    /// <summary>How the element flies to a target that counts it.</summary>
    protected virtual KillGameElementTaskType FlightType => KillGameElementTaskType.FlyToTarget;

    public virtual Sprite? TrailSprite => m_Background.Sprite;

    public GameElementColor.Color BasicColor => ElementModel?.GetColorForMatch() ?? GameElementColor.Color.None;

    /// <summary>The element's own object, and those that stay with it without hanging on it.</summary>
    public IEnumerable<SceneObject> VisibleObjects =>
        m_ElementMove == null ? [Object] : m_ElementMove.ControlledObjectsList.Where(static part => part != null).Prepend(Object);

    /// <summary>Shows the model, right after the element was made.</summary>
    public virtual void Init()
    {
    }

    /// <summary>Whether a hit kills the element; elements with several levels lose one here.</summary>
    public virtual bool TryKill(CellView.KillEnemyParams request) => ElementModel.TryKill();

    /// <summary>
    /// Counts the element as destroyed and adds the task that shows its end to the next batch: it flies to a target that still wants it, or bursts.
    /// The cell has already let go of it.
    /// </summary>
    public virtual void Kill(CellView.KillEnemyParams request)
    {
        ReleaseLightStar(request);
        CountAsDestroyed();
        AddKillTask(new KillGameElementTask(this, request));
        FlyToGoal(request);
    }

    /// <summary>A match or a blast next to the element.</summary>
    public void Touch(TouchController.TouchParams touch)
    {
        if (ElementModel.FeelsMatch(touch.Color))
            TakeTouch(touch);
    }

    /// <summary>Removes the element at once, without statistics or animation.</summary>
    public virtual void ForceKill()
    {
        ElementModel = null!;
        Object.Destroy();
    }

    /// <summary>Sand or ice has taken the element in.</summary>
    public virtual void OnObjectAcquired()
    {
    }

    /// <summary>Sand or ice has let the element go.</summary>
    public virtual void OnObjectReleased(int row, int column)
    {
    }

    /// <summary>A still copy of the element's picture, which belongs to the caller.</summary>
    public virtual SceneObject GetCopy()
    {
        SceneObject copy = new(Name.Replace("Clone", "NotInstantiatedClone"), Node.Parent);
        UiRect rect = copy.Node.UseRect();
        if (Node.Rect is { } own)
            rect.Size = own.Size;
        copy.Node.LocalPosition = Node.LocalPosition;
        copy.Node.LocalScale = Node.LocalScale;
        copy.Node.LocalRotation = Node.LocalRotation;
        copy.Add<Image>().Sprite = m_Background.Sprite;
        return copy;
    }

    public void HideElement() => Node.LocalScale = Vector3.Zero;
    public void ShowElement() => Node.LocalScale = Vector3.One;

    /// <summary>Sends the killed element to the counter of a target that still wants it, instead of letting it burst.</summary>
    protected virtual void FlyToGoal(CellView.KillEnemyParams request)
    {
        string key = ElementModel.StatisticsKey;
        TargetController targets = GameControllerBase.TargetController;
        if (targets.TryFindOpenTarget(key, out TargetController.TargetType slot))
            ReplaceKillTask(new(targets.GetTargetTransform(slot), this, request, key, FlightType));
    }

    /// <summary>Replaces the task that shows the element's end; the old one leaves the next batch.</summary>
    protected void ReplaceKillTask(KillGameElementTask task)
    {
        if (KillTask is { } old)
            GameControllerBase.TaskManager.RemoveTask(old.ID);
        AddKillTask(task);
    }

    private void AddKillTask(KillGameElementTask task)
    {
        KillTask = task;
        GameControllerBase.TaskManager.AddTask(task);
    }

    /// <summary>Has a hit shown that the element has dealt with by itself, with the next batch or when the blast's wave arrives.</summary>
    protected void ShowHit(KillGameElementTask task, CellView.KillEnemyParams request)
    {
        AddKillTask(task);
        request.Record(task);
    }

    /// <summary>Has a hit shown in place of what the last one would have shown in this batch.</summary>
    protected void ShowOnlyHit(KillGameElementTask task, CellView.KillEnemyParams request)
    {
        ReplaceKillTask(task);
        request.Record(task);
    }

    /// <summary>Most elements take what they feel beside them like a hit on their own cell.</summary>
    protected virtual void TakeTouch(TouchController.TouchParams touch)
    {
        CellView.KillEnemyParams request = new(touch.Row, touch.Column, KillType: KillBy.Touch);
        if (!TryKill(request))
            return;
        CellOf(request).ElementView = null;
        Kill(request);
    }

    protected static CellView CellOf(CellView.KillEnemyParams request) => GameControllerBase.GameFieldController[request.Row, request.Column];

    /// <summary>The element stands on the board at a new level.</summary>
    protected void CountOnBoard() => GameControllerBase.GameFieldController.Stats.AddFieldElementStats(ElementModel.StatisticsKey);

    /// <summary>One element of this kind fewer on the board, one more destroyed.</summary>
    protected void CountAsDestroyed() => GameControllerBase.GameFieldController.Stats.MoveToDestroyed(ElementModel.StatisticsKey);

    /// <summary>The element goes, and the light star on it flies to its own target.</summary>
    public void ReleaseLightStar(CellView.KillEnemyParams request)
    {
        if (!IsHighlighted)
            return;
        if (LigthStartView == null)
            throw new NullReferenceException($"Вьюшка объекта рассеяного лампой отсутствует на цветном элементе. {this} in r{request.Row}c{request.Column} is lit up without a light star.");
        LigthStartView.Kill();
        IsHighlighted = false;
        request.VisualState?.Add(LigthStartView.FlyLightStarTask);
        RemoveControlledMoveObject(LigthStartView.Object);
    }

    // The elastic follow

    public void StopElasticMove(bool isForce)
    {
        if (m_ElementMove == null)
            return;
        if (isForce)
            m_ElementMove.ForceStop();
        else
            m_ElementMove.Stop();
    }

    public void StartElasticMove()
    {
        if (m_ElementMove != null)
            m_ElementMove.StartMove();
    }

    public void NoPossibilityOfSwap(SwapElementsController.Direction direction)
    {
        if (m_ElementMove != null)
            m_ElementMove.ImpossibleSwap(direction);
    }

    /// <summary>The picture is pushed away from a point and springs back; what stands firm doesn't mind.</summary>
    public void PushAway(Vector3 center, float power)
    {
        if (m_ElementMove != null)
            m_ElementMove.PushAway(center, power);
    }

    public void SwitchMovePreset(string name)
    {
        if (m_ElementMove != null)
            m_ElementMove.SwitchPresetTo(name);
    }

    public void AddControlledMoveObject(SceneObject controlled) => m_ElementMove!.AddObjectToControl(controlled);
    public void RemoveControlledMoveObject(SceneObject controlled) => m_ElementMove!.ControlledObjectsList.Remove(controlled);

    // Effects that play on the element

    public void AddPlayEffect() => PlayEffectCount++;

    public void RemovePlayEffect()
    {
        PlayEffectCount--;
        if (IsGameObjectDestroy)
            DestroyGameObject();
    }

    /// <summary>Has the object go now, or after the last effect that plays on it.</summary>
    public void DestroyGameObject()
    {
        IsGameObjectDestroy = true;
        if (PlayEffectCount <= 0)
            Object.Destroy();
    }
}
