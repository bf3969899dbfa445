using System.Numerics;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Popups;

namespace Quarrowfall.Play.Players;

/// <summary>
/// Wants to get on in the story, and can't keep his fingers still: he taps whatever he sees, at any moment of any scene, and now and then the game ends under his hand.
/// All that he does goes through touches and keys, so he reaches what a player would reach.
/// </summary>
internal sealed class RestlessPlayer(Session session, int seed)
{
    /// <summary>Seconds for which he does what he likes without getting on in the story.</summary>
    private const double Stubborn = 60;

    /// <summary>What would change the town's houses, which are the story's here.</summary>
    private static readonly string[] Builders = ["clear", "to_stock", "cancel", "speed_up"];

    private readonly Random chance = new(seed);
    private readonly Dictionary<string, int> taps = [];
    private readonly string diary = Directory.CreateDirectory("play").FullName + $"/restless-{seed}.txt";

    private int faults = session.Faults.Count;

    /// <summary>Mostly before anybody has understood what appeared; sometimes he watches for a while.</summary>
    private double Pause => chance.Next(10) switch
    {
        < 3 => chance.NextDouble() * 0.15,
        < 6 => 0.1 + chance.NextDouble() * 0.4,
        < 9 => 0.5 + chance.NextDouble() * 1.5,
        _ => 2 + chance.NextDouble() * 4,
    };

    public void GoOn(Witness witness)
    {
        for (; faults < session.Faults.Count; faults++)
            Note($"fault: {session.Faults[faults].Split('\n')[0]}");

        // He has to do without lives for a while.
        if (State.Player.Energy.IsEnergyOver && chance.Next(10) == 0)
            State.Player.Energy.ChangeEnergy(Game.GameConfig.MaxLifeCount);

        // Who gets nowhere calms down, and starts no game again: the story has to go on without that.
        if (witness.Quiet > Stubborn)
        {
            Note("calmly on");
            session.Run(StoryPlayer.Pause);
            WayOn.Take(session);
            return;
        }
        session.Run(Pause);
        switch (chance.Next(200))
        {
            case 0:
                Note("the game dies");
                session.Restart();
                break;
            case 1:
                Note("the game is closed");
                session.End();
                session.Restart();
                break;
            case < 25:
                Note("Escape");
                session.Press(Key.Escape);
                break;
            case < 35 when !MessageBox.Visible:
                Note("a tap anywhere");
                Tap(Screen.Size * new Vector2(chance.NextSingle(), chance.NextSingle()));
                break;
            case < 100:
                TapSomething();
                break;
            default:
                Note("on");
                WayOn.Take(session, isKeen: chance.Next(3) == 0);
                break;
        }
    }

    /// <summary>What he knows least draws him most.</summary>
    private void TapSomething()
    {
        IEnumerable<Component> things = session.World.FindAll<Button>().Where(IsTempting).Concat<Component>(session.World.FindAll<TouchPopup>()).Where(thing => session.IsInSight(thing.Object));
        if (things.MinBy(thing => taps.GetValueOrDefault(thing.Object.Name) + chance.NextDouble() * 4) is not { } chosen)
            return;
        taps[chosen.Object.Name] = taps.GetValueOrDefault(chosen.Object.Name) + 1;
        Note(chosen.Object.Path);
        Tap(session.PlaceOf(chosen.Object));
    }

    /// <summary>A builder's button may lie over what he means, or just where he taps without a look.</summary>
    private void Tap(Vector2 place)
    {
        SceneObject? below = session.World.Part<TouchTargets>().Find(place, isFirst: true, out _);
        if (below == null || below.GetInParents<Button>() is not { } button || !IsBuilder(button))
            session.Tap(place);
    }

    /// <summary>Whoever wants to go on doesn't leave the game: on the left of a message is what would end something.</summary>
    private static bool IsTempting(Button button) => button is { Enabled: true, Interactable: true } && !(MessageBox.Visible && button.Object.Name == "left")
        && !IsBuilder(button);

    private static bool IsBuilder(Button button) => Builders.Contains(button.Object.Name) || button.Get<FormButton>() != null;

    /// <summary>Whoever wants to know what led to a fault reads it there.</summary>
    private void Note(string deed) => File.AppendAllText(diary, FormattableString.Invariant($"{session.World.Clock.RealSeconds:0.00} {Witness.Place}: {deed}\n"));
}
