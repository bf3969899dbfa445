using Quarrowfall.Town.Land.Effects;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building wear a bubble.</summary>
public abstract class BuildingBubble<T> : PatientBubble<T> where T : TouchPopup
{
    protected MapObject Building => Get<MapObject>()!;
    protected override T Bubble => Building.Popups.GetOrCreatePopup<T>();

    /// <summary>For what can wait while somebody works on the building, and until the firework after that is over.</summary>
    protected void UpdateAfterWork()
    {
        if (Building.IsBusy || Building.Object.GetInChildren<BuildDoneEffect>() != null)
            Postpone();
        else
            base.OnUpdate();
    }
}
