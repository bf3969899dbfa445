using System.Numerics;
using Game;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Play.Crawling;

/// <summary>All of the quiet town that mustn't depend on what the player has done before, except in what he has won and built: that is in the save.</summary>
internal static class Condition
{
    private const float View = 4, Settling = 4;

    /// <summary>Each fact under its name.</summary>
    public static IReadOnlyDictionary<string, string> Of(Session session)
    {
        Map town = Map.Instance!;
        Quieten();

        // Whatever let a hint speak first, such as an offer, comes only now.
        if (Stage.Current.IsWindowOpen)
            Quieten();
        World world = session.World;
        Dictionary<string, string> facts = new()
        {
            ["managers that stand twice"] = string.Join(", ", Managers.FindDoubled(world)),
            ["locks"] = $"touches {TouchLocker.Locked}, windows {WindowsLocker.Locked}",
            ["the time's speed"] = $"{Time.Scale}",
            ["music"] = $"{Sound.Music}, muted {Sound.IsMusicMuted}; effects {Sound.EffectsVolume}, muted {Sound.AreEffectsMuted}",
        };
        Component[] components = [.. world.FindAll<Component>(includeInactive: true).Where(static component => IsOfTheScreen(component.Object))];
        foreach (Camera camera in components.OfType<Camera>())
            facts[$"camera {camera.Object.Path}"] = $"on {camera.IsActive}, order {camera.Order}, touched {camera.Get<TouchCamera>() is { IsActive: true } touches}";
        foreach (Button button in components.OfType<Button>().Where(static button => button.Object.IsActiveInScene))
            facts[$"button {button.Object.Path}"] = $"on {button is { Enabled: true, Interactable: true }}";

        // What comes and goes softly may have been cut off on its way.
        foreach (OpacityGroup group in components.OfType<OpacityGroup>())
            facts[$"opacity of {group.Object.Path}"] = $"{(group.Object.IsActiveInScene ? group.Alpha : 1):0.0}, touched {group.TakesTouches}";

        // A lesson may just have begun.
        foreach ((Type kind, int count) in components.Where(static component => component is not Tutorials.Base).CountBy(static component => component.GetType()))
            facts[$"number of {kind.Name}"] = $"{count}";
        foreach ((string place, int count) in new Listeners(world, static thing => thing.IsActiveInScene && IsOfTheScreen(thing)).Counts)
            facts[$"listeners of {place}"] = $"{count}";

        // These tell of the starts and the time themselves, of the people who need help after a while, and of the lessons that begin after a start.
        foreach ((object key, object? value) in State.Player.TakeSnapshot())
            if (key is not (SaveKeys.LastSaveTime or SaveKeys.SaveCounter or "UserBehaviorInfo" or "TimeEnd" or SaveKeys.HelpDesires or SaveKeys.Hints or SaveKeys.Tutorials))
                facts[$"save: {key}"] = value is string text && SafeInt.TryParse(text, out SafeInt amount) ? $"{amount.Val}" : JsonHelper.Write(value);
        return facts;

        void Quieten()
        {
            session.Do(() => Tidy(town));
            session.Run(Settling);
        }
    }

    /// <summary>People, bubbles and what grows come and go in the town by themselves, and with them the sign at the screen's edge that points to them.</summary>
    private static bool IsOfTheScreen(SceneObject thing) => thing.GetInParents<Map>() == null && thing.GetInParents<FollowButtonLogic>() == null;

    /// <summary>Ends the work whose time is up, as a start does, picks up what lies about, puts away what was opened or selected, and looks at the same place each time.</summary>
    private static void Tidy(Map town)
    {
        DialogsManager.DestroyAllWindows();
        town.MapObjectsController.CancelMovingAndSelection();
        town.LocationsManager.UnselectLocation();
        foreach (Prize prize in World.Current.FindAll<Prize>())
            prize.Collect();
        foreach (MapObject site in town.MapObjectsController.Objects.Where(static thing => thing.Upgrade.IsReady).ToArray())
            site.Upgrade.FinishNow();
        town.mapPanZoom.ZoomTo(View, Vector2.Zero, 0);
    }
}
