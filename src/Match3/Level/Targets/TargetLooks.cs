namespace MatchGame;

/// <summary>The pictures and names of the level's targets: "board/targets".</summary>
public sealed class TargetLooks : DataAsset
{
    [Setting] public List<TargetLook> Targets { get; set; } = [];

    public static TargetLook Of(TargetBase.Type type) => Resources.Load<TargetLooks>("board/targets")!.Targets.Find(look => look.Type == type)
        ?? throw new InvalidOperationException($"The target {type} has no look.");
}

public sealed class TargetLook
{
    public TargetBase.Type Type { get; set; }

    /// <summary>None for a colour, whose chips look as the town's level of the colour says.</summary>
    public Sprite? Icon { get; set; }

    /// <summary>In place of one icon for all levels: what has so many layers, the thinnest first.</summary>
    public Sprite[] Layers { get; set; } = [];

    /// <summary>For boards on which most of them are painted.</summary>
    public Sprite? PaintedIcon { get; set; }

    /// <summary>What to do, in a few words.</summary>
    public string Term { get; set; } = "";

    /// <summary>What to do where only one is wanted; empty where that makes no difference.</summary>
    public string TermForOne { get; set; } = "";
}
