using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>A full lamp sends a sun to each of some elements. When the last one has landed, all of them carry a light star.</summary>
public sealed class MoveObjectFromLampTask(GameElementLampView lamp, List<GameElementBaseView> targets) : TaskBase
{
    private bool haveLanded;

    public override void Run()
    {
        m_currentEffect = GameControllerBase.EffectManager.GetEffect<StarEffect>("StarEffect-LampSmallStar")
            .Configuration(lamp.Node, 0, 0, null, null, [.. targets.Select(static target => target.Node)]);
        m_currentEffect.Play(() =>
        {
            haveLanded = true;
            foreach (GameElementBaseView target in targets)
            {
                GameControllerBase.EffectController.Show("lamp_landing", target.Node.WorldPosition);
                LightStarView.PutOn(target);
            }
            ReportAndComplete();
        });
        SoundsAdapter.PlaySound("CreateSun");
    }

    /// <summary>Elements that no sun has reached carry no light, and may get one later.</summary>
    public override void ForceStop()
    {
        base.ForceStop();
        if (!haveLanded)
            targets.ForEach(static target => target.IsHighlighted = false);
    }
}
