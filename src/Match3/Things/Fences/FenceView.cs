/*
 * Shows one fence. Initialize has to run first, since it stores the model from which the
 * controller reads cells and type; Kill leaves the breaking to a queued task.
 */
namespace MatchGame;

/// <summary>A fence between two neighbouring cells.</summary>
public sealed class FenceView : Component
{
    [Setting] public Sprite _destructibleImage = null!;
    [Setting] public Sprite _indestructibleImage = null!;
    [Setting] public Image _backgroundImage = null!;

    public FenceModel FenceModel { get; private set; } = null!;
    public Image BackgroundImage => _backgroundImage;

    public void Initialize(FenceModel fenceModel)
    {
        FenceModel = fenceModel;
        // Any type but Destructible, None included, gets the indestructible picture.
        _backgroundImage.Sprite = fenceModel.Type == FenceModel.FenceType.Destructible ? _destructibleImage : _indestructibleImage;
    }

    /// <summary>The hammer has struck a cell beside it.</summary>
    public void Kill() => GameControllerBase.TaskManager.AddTask(new KillFenceTask(this));
}
