using Quarrowfall.Town.Ui.Dialogues;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Foam that doesn't sink before the people have said what they think of it.</summary>
public sealed class StandingFoam : Component
{
    /// <summary>The part of its life after which it begins to sink.</summary>
    private const float Standing = 0.75f;

    [Setting] private ParticleSystem[] rows = [];

    private bool wasTalking, isOver;

    protected override void OnUpdate()
    {
        bool isTalking = Stage.Current.IsSpeaking;
        isOver |= wasTalking && !isTalking;
        wasTalking = isTalking && Array.Exists(rows, static row => row.IsPlaying);
        if (isOver || !wasTalking)
            return;
        foreach (ParticleSystem row in rows)
            foreach (ref Particle flake in row.Living)
                flake.Age = Math.Min(flake.Age, flake.Lifetime * Standing);
    }
}
