namespace MatchGame;

public enum SwapWithShakeType
{
    ShakeFirst,
    SwapFirst,
}

public enum ShakeType
{
    Default,
    Inert,
}

public partial class CellView
{
    /// <summary>The player's swap. The shake comes first for a move, and last when a move without a match swaps back.</summary>
    public void Swap(CellView other, SwapWithShakeType swapType, ShakeType shakeType, Action? onSwapCompleted)
    {
        ElementView!.StopElasticMove(isForce: true);
        ElementView.SwitchMovePreset("default");
        if (!other.IsCellEmpty)
            other.ElementView.StopElasticMove(isForce: true);

        SwapEffect curves = GameControllerBase.EffectManager.GetEffect<SwapEffect>();
        CurveMoveLocalEffectActionSettings settings = shakeType switch
        {
            ShakeType.Default => curves.m_startMoveSettings,
            ShakeType.Inert => curves.m_endMoveSettings,
            _ => throw new NullReferenceException($"Неизвестный тип эффекта 'шейк'. {Name} can't shake by \"{shakeType}\"."),
        };
        switch (swapType)
        {
            case SwapWithShakeType.ShakeFirst:
                Play(CreateShakeTask(this, other, settings), () => Swap(other, onSwapCompleted));
                break;
            case SwapWithShakeType.SwapFirst:
                Swap(other, () => Play(CreateShakeTask(this, other, settings), () =>
                {
                    RestartElasticMoves(other);
                    onSwapCompleted?.Invoke();
                }));
                break;
            default:
                throw new NullReferenceException($"Неизвестный тип свапа учитывающего 'шейк'. {Name} can't swap by \"{swapType}\".");
        }
    }

    /// <summary>Exchanges the elements of two cells at once, and then shows it.</summary>
    public void Swap(CellView other, Action? onSwapCompleted)
    {
        SwapGameElementsTask task = IsCellEmpty ? new(other.ElementView!, this) : new(ElementView, other);
        (ElementView, other.ElementView) = (other.ElementView, ElementView);
        Play(task, () =>
        {
            RestartElasticMoves(other);
            Log.Info("Swap completed");
            onSwapCompleted?.Invoke();
        });
    }

    public ShakeGameElementsTask CreateShakeTask(CellView first, CellView second, CurveMoveLocalEffectActionSettings settings)
    {
        if (first == null)
            throw new NullReferenceException($"Элемент ячейки иницирующей эффект 'шейк' не может быть null. No cell shakes with {second}.");
        return first.IsCellEmpty ? new(second.ElementView!, first, settings) : new(first.ElementView, second, settings);
    }

    private static void Play(TaskBase task, Action onCompleted)
    {
        GameControllerBase.TaskManager.AddTask(task);
        GameControllerBase.TaskManager.ProcessTask(onCompleted);
    }

    private void RestartElasticMoves(CellView other)
    {
        if (!IsCellEmpty)
            ElementView.StartElasticMove();
        if (!other.IsCellEmpty)
            other.ElementView.StartElasticMove();
    }
}
