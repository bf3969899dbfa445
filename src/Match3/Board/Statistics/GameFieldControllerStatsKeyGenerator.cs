/*
 * Builds the text keys that the counting tables use, from an enum member's name, joined by an
 * underscore to a colour, kind or level where there is one. The typed overloads only format. Those
 * for a generator's drop and for a target choose a key first, and log an error and return an empty
 * text where none exists.
 */
namespace MatchGame;

/// <summary>
/// The keys under which the board counts. Elements know their own (<see cref="GameElementBase.StatisticsKey"/>);
/// analytics and targets rely on the exact texts.
/// </summary>
public static class GameFieldControllerStatsKeyGenerator
{
    /// <summary>
    /// Types listed here throw instead of giving a bare name. Color6, Super, Box and Ice get their
    /// keys from the overloads that add a colour, kind or level.
    /// </summary>
    public static string GenerateKey(ElementType type) => type is not (ElementType.Empty or ElementType.Color6 or ElementType.Super or ElementType.Box
        or ElementType.RandomColor or ElementType.Ice or ElementType.RandomColorAndBear or ElementType.SecretsBox or ElementType.RandomElement)
        ? type.ToString()
        : throw new InvalidOperationException($"Unable to generate key: wrong element type. {type}");

    public static string GenerateKey(ElementType type, GameElementColor.Color color) => $"{type}_{color}";

    public static string GenerateKey(GameElementColor.Color color) => GenerateKey(ElementType.Color6, color);
    public static string GenerateKey(SuperElementType type) => $"{ElementType.Super}_{type}";
    public static string GenerateKey(GameElementMultilevelStone.StoneLevels level) => $"{ElementType.MultilevelStone}_{level}";
    public static string GenerateKey(GameElementDiamond.DiamondLevels level) => $"{ElementType.Diamond}_{level}";
    public static string GenerateKey(GraniteModel.GraniteLevels level) => $"{ElementType.Granite}_{level}";
    public static string GenerateKey(GameElementCrowd.CrowdLevels level) => $"{ElementType.Crowd}_{level}";
    /// <summary>
    /// The prefix is literal here, so Level1 gives "Carpet_Level1".
    /// </summary>
    public static string GenerateKey(CarpetModel.CarpetLevels level) => $"Carpet_{level}";
    public static string GenerateKey(BoxModel.BoxLevels level) => $"Box_{level}";
    public static string GenerateKey(IceModel.IceLevels level) => $"Ice_{level}";
    public static string GenerateKey(ChainModel.ChainLevels level) => $"Chain_{level}";
    public static string GenerateKey(FenceModel.FenceType type) => $"Fence_{type}";

    /// <summary>What a generator drops, without regard to a box around it.</summary>
    public static string GenerateKey(GeneratorDropElementDescription drop)
    {
        // An element is created only to be asked for its key, so drop and element agree on the
        // text. An unknown kind, or one that creates nothing, falls through to the error.
        if (ElementKind.Of(drop.m_ElementType)?.Create(drop.Unwrapped) is { } element)
            return element.StatisticsKey;
        Log.Error($"Can't init this key!! Check Generator slot settings for actual version: {drop}");
        return "";
    }

    /// <summary>What a target counts.</summary>
    public static string GenerateKey(TargetDescription target)
    {
        if (target.m_type is TargetBase.Type.None or TargetBase.Type.Gift)
        {
            Log.Error($"I've got no type: {target.m_type} in {GameControllerBase.Instance.m_levelID}");
            return "";
        }
        // Boxes, carpets and multilevel stones are counted by their Level1 key alone, so a Box
        // target gives "Box_Level1". Other types use their enum name, so renaming a member changes
        // its key.
        return target.m_type switch
        {
            TargetBase.Type.Box => GenerateKey(BoxModel.BoxLevels.Level1),
            TargetBase.Type.Carpet => GenerateKey(CarpetModel.CarpetLevels.Level1),
            TargetBase.Type.Color6 => GenerateKey(target.m_color),
            TargetBase.Type.MultilevelStone => GenerateKey(GameElementMultilevelStone.StoneLevels.Level1),
            _ => target.m_type.ToString(),
        };
    }
}
