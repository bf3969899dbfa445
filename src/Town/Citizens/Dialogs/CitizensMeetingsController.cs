namespace Citizens;

/// <summary>Brings those who speak to a building, where they show what they feel, and lets them go their way again. Nothing waits for them.</summary>
public sealed class CitizensMeetingsController(Map map)
{
    private const string Goddess = "goddess";

    /// <summary>So far the view's middle may lie beside the people, else portraits would hide them.</summary>
    private const float FarthestFromPeople = 0.9f;

    private CitizensSpawner People => map.Get<SpecialCitizensController>()!.Citizens;

    /// <summary>Leaves out what can't be done: somebody isn't in the town, or there is no room before the house.</summary>
    public void ProcessMeetingActions(CitizensMeetingDescription? meeting)
    {
        foreach (CitizensMeetingDescription.ActionDescription action in meeting?.Actions ?? [])
        {
            if (action.Action == CitizensMeetingDescription.ActionType.TeleportOnPrefab)
            {
                Walk(action);
                continue;
            }
            ScenarioCitizen? citizen = People.GetCitizen(action.Character);
            if (citizen == null)
                continue;
            if (action.Action == CitizensMeetingDescription.ActionType.RemoveFromPrefab)
                citizen.MoveLogic.WalkAway();
            else
                citizen.MoveModel.Direction = action.FinalDirection;
        }
    }

    /// <summary>Where the camera sees the first who come and something of their building, in the town's units; null when nobody comes.</summary>
    public Vector2? GetView(CitizensMeetingDescription? meeting)
    {
        foreach (CitizensMeetingDescription.ActionDescription action in meeting?.Actions ?? [])
            if (GroundBefore(action.BuildingId) is { Middle.Position: var people } ground)
                return people + new Vector2(Math.Clamp(ground.BuildingPosition.X - people.X, -FarthestFromPeople, FarthestFromPeople), 0);
        return null;
    }

    public void ShowCitizenEmotions(DialogMessage line)
    {
        PopupEmotion? mark = MarkOf(line.Character);
        if (mark != null)
            mark.Show(line.Emotion);
    }

    public void HideCitizenEmotions(DialogMessage line)
    {
        PopupEmotion? mark = MarkOf(line.Character);
        if (mark != null)
            mark.Hide();
    }

    private void Walk(CitizensMeetingDescription.ActionDescription action)
    {
        IReadOnlyList<NavCell>? path = action.Cell != default ? [NavCell.Of(action.Cell)] : GroundBefore(action.BuildingId)?.GetPath(action.PathType);
        if (path is not [_, ..])
            return;
        ScenarioCitizen? citizen = People.GetOrCreateCitizenByName(action.Character);
        if (citizen == null)
            return;
        citizen.MoveModel.Direction = action.StartDirection;
        citizen.MoveLogic.GoToMeeting(path, action.FinalDirection);
    }

    private MapObjectMeetingNavigationGrid? GroundBefore(string building)
    {
        MapObject? standing = map.MapObjectsController.FindExistingObject(building);
        MapObjectNavigationGrid? place = standing == null ? null : standing.Object.Get<MapObjectNavigationGrid>();
        return place == null ? null : new(place, People.Ground);
    }

    private PopupEmotion? MarkOf(CitizenName name)
    {
        if (name == CitizenName.Goddess)
        {
            MapObject? statue = map.MapObjectsController.FindExistingObject(Goddess);
            return statue == null ? null : statue.Popups.GetOrCreatePopup<PopupEmotion>();
        }
        ScenarioCitizen? citizen = People.GetCitizen(name);
        return citizen == null ? null : citizen.Emotion;
    }
}
