using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Town.Land;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>The town is switched off for each level. What lives there by itself must neither stop for good nor end up somewhere else.</summary>
public sealed class StayTests : PlayedTown
{
    private const int Stays = 6;

    /// <summary>Seconds after which the town is there, but nobody has shown or said anything yet; and in which whatever happens only once is over.</summary>
    private const double Soon = 2, While = 3;

    /// <summary>Everything that can stand in the town is there, and it is night.</summary>
    public StayTests()
    {
        Choose("StoryAfter", "loc11q06");
        OpenTown.WaitFor(Host);
        State.Player.Save(force: true);
        Start();
        while (Map.Instance is not { Loaded: true })
            Host.Step();
    }

    [Fact]
    public void WhateverGoesOnInTheTownGoesOnAfterALevel()
    {
        string[] first = FindWhatGoesOn();
        Assert.NotEmpty(first);
        ComeBack();
        Assert.Equal(first, FindWhatGoesOn());
    }

    /// <summary>The same chances each time, so that only what remembers something wrong can differ.</summary>
    [Fact]
    public void HoweverOftenThePlayerLeavesEverythingInTheTownIsWhereItWas()
    {
        // By then the camera rests, and with it whatever keeps its size on the screen.
        Host.Run(Soon + While);
        string[] first = [];
        for (int stay = 0; stay < Stays; stay++)
        {
            Chance.Seed(1);
            ComeBack();
            string[] now = [.. Below(Place.Node).Select(Describe)];
            if (stay == 0)
                first = now;
            Assert.Equal(first, now);
            Host.Run(1.7);
        }
    }

    private string[] FindWhatGoesOn()
    {
        Host.Run(Soon);
        Routine[] running = [.. Below(Place.Node).SelectMany(static node => node.Object.Components).SelectMany(static component => component.Routines ?? [])];
        Host.Run(While);
        return [.. running.Where(static routine => routine.IsRunning).Select(static routine => $"{routine}").Distinct().Order()];
    }

    private static IEnumerable<Node> Below(Node root) => root.Children.SelectMany(Below).Prepend(root);

    private static string Describe(Node node) =>
        $"{node.Object.Path} {node.LocalPosition} {node.LocalRotation} {node.LocalScale} {string.Join(' ', node.Object.GetAll<Drawable>().Select(static drawn => drawn.Color))}";
}
