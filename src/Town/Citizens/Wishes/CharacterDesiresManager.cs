using Quarrowfall.Town.Land.Prices;

namespace Citizens;

/// <summary>People who wish for decorations. Whoever has got all of them thanks with prestige or coins.</summary>
public sealed class CharacterDesiresManager : QuestDesiresManager<CharacterDesire>
{
    protected override int ActiveDesiresMax => 3;
    protected override IEnumerable<CharacterDesire> Configured => GameCharacterDesiresConfig.Instance.AllList;
    protected override Table Saved { get => State.Player.UsedDesires; set => State.Player.UsedDesires = value; }

    /// <summary>The player has changed his mind.</summary>
    public void CancelDesire(CharacterDesire desire)
    {
        desire.State = CharacterDesireState.Canceled;
        SaveUsed();
        UpdateBubbles();
    }

    /// <summary>What is missing, or what is paid when nothing is.</summary>
    protected override (Sprite? Picture, string Count) LookOf(CharacterDesire desire)
    {
        if (desire.State == CharacterDesireState.Satisfied)
            return (Resources.Load<Sprite>(RewardOf(desire).Picture), "");
        int missing = desire.BuildingsToCreateCount - desire.BuildingsCreatedCount;
        return (Resources.Load<Sprite>(Services.Town.PictureOf(desire.BuildingId)), missing > 1 ? CountText.Times(missing) : "");
    }

    protected override void Open(CharacterDesire desire)
    {
        if (desire.State == CharacterDesireState.Satisfied)
            OnGatheredDesireReward(desire);
        else
            CharacterDesireInformationWindow.Show(desire, this);
    }

    /// <summary>The first things of his list are tried first; what can't be had in that number is left out.</summary>
    protected override bool GenerateDesire(CharacterDesire desire)
    {
        List<CharacterDesire.DesireBuildingDescription> candidates = [.. desire.PossibleBuildings];
        while (candidates.Count > 0)
        {
            CharacterDesire.DesireBuildingDescription candidate = candidates[Chance.Range(0, Math.Max(candidates.Count - 1, 1))];
            candidates.Remove(candidate);
            int count = candidate.MinBuildings >= candidate.MaxBuildings ? candidate.MinBuildings : Chance.Range(candidate.MinBuildings, candidate.MaxBuildings);
            MapObject? template = MapObjectsController.FindObject(candidate.BuildingId);
            if (template == null)
            {
                Log.Error($"Desire for quest {desire.QuestId} contains unexisting building {candidate.BuildingId}");
                continue;
            }
            if (!CanDecorationBeBuilt(template, count))
                continue;
            (desire.BuildingId, desire.BuildingsToCreateCount, desire.BuildingsCreatedCount, desire.CharacterPhrase) = (candidate.BuildingId, count, 0, candidate.Phrase);
            return true;
        }
        return false;
    }

    private bool CanDecorationBeBuilt(MapObject decoration, int count)
    {
        int left = CountLimit.LeftOf(decoration);
        return (left == CountLimit.Infinity || left >= count)
            && WayToWish.PriceOf(decoration.identifier) is { QuestsPassed: true, EnoughPrestige: true }
            && (WayToWish.IsSold(decoration) || WayToWish.InTown(map, decoration.identifier).Count() >= count);
    }

    protected override void OnDeedDone(TownDeed deed, MapObject thing)
    {
        if (deed == TownDeed.Cleared)
            return;
        foreach (CharacterDesire desire in ActiveDesires.Where(desire => desire.State == CharacterDesireState.Active && desire.BuildingId == thing.identifier).ToArray())
        {
            if (++desire.BuildingsCreatedCount >= desire.BuildingsToCreateCount)
                desire.State = CharacterDesireState.Satisfied;
            SaveUsed();
        }
    }

    private static Reward RewardOf(CharacterDesire desire) => new(desire.RewardType == CharacterDesire.DesireRewardType.Prestige ? RewardName.Presige : RewardName.coin, desire.RewardAmount);

    private void OnGatheredDesireReward(CharacterDesire desire)
    {
        ScenarioCitizen? citizen = people.Citizens.GetCitizen(desire.Character);
        PayFor(desire, () => RewardOf(desire).Give(citizen == null ? null : citizen.Node));
        if (citizen != null)
            citizen.Talk.TalkOnClick(Localization.Translate("wish_thanks"));
    }
}
