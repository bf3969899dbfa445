using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>The buildings, people and texts that the rounds after the story name are there.</summary>
internal sealed class RoundsRule(ResourceFiles files) : IRule
{
    private const string Rounds = "configs/default_finisher.json";

    public IEnumerable<string> Check() => GameFinisherConfig.Instance.Finishers.SelectMany(InRound);

    private IEnumerable<string> InRound(GameFinisherModel round)
    {
        foreach (string prize in round.Reward.LaterDecorationIds.Prepend(round.Reward.DecorationId))
            if (prize != "" && !MapObjectsController.Exists(prize))
                yield return $"{files.PlaceOf(Rounds, prize)}: there is no \"{prize}\"";
        foreach (string fault in Dialogues.FindFaults(files, Rounds, "", round.StartDialog.Dialog.Concat(round.FinishDialog.Dialog), [round.InfoId]))
            yield return fault;
    }
}
