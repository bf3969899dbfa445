namespace MatchGame;

/// <summary>
/// What stands in a cell, without its picture. The board's rules ask it what it can do and never look at its kind where a question exists.
/// It moves with its view from cell to cell and doesn't know where it is.
/// </summary>
public abstract class GameElementBase(ElementKind kind)
{
    public enum ElementType
    {
        Empty,
        Color6,
        Stone,
        Super,
        Balloon,
        Weight,
        Lamp,
        StarBonus,
        Box,

        /// <summary>Only in level files: a colour drawn when the level starts.</summary>
        RandomColor,

        Granite,
        Ice,
        Diamond,
        Sand,
        CrystalBall,
        Gun,
        PearlBank,
        Bee,
        Bear,

        /// <summary>Only in level files: a colour or a bear.</summary>
        RandomColorAndBear,

        ChipMoves,
        MultilevelStone,
        Flower,
        Gift,
        SandBank,
        SecretsBox,
        Crowd,

        /// <summary>Only in level files: an element out of the level's pool.</summary>
        RandomElement,

        Converter,
        Paw,
        Fox,
        Chest,
        Clock,
    }

    public ElementType GetElementType() => kind.Type;

    /// <summary>The name of the template from which the element's view is made.</summary>
    public virtual string Template => kind.Type.ToString();

    /// <summary>A hit destroys the element.</summary>
    public virtual bool TryKill() => Can(ElementAbilities.HitsItsView)
        ? throw new InvalidOperationException($"The view of a {kind.Type} says itself what a hit does.")
        : Can(ElementAbilities.Dies);

    public virtual bool CanDropDown() => Can(ElementAbilities.Falls);

    public bool CanSelectable() => Can(ElementAbilities.Selectable);

    /// <summary>The player may move the element to where the other one stands.</summary>
    public bool CanSwapWith(ElementType other) => kind.SwapsWith(other);

    /// <summary>The swap booster may take it first.</summary>
    public bool CanChooseForExchange() => Can(ElementAbilities.ExchangedFirst);

    /// <summary>The swap booster may exchange the two, this one being chosen first.</summary>
    public bool CanSwapWithViaBonus(ElementType other) => kind.ExchangesWith(other);

    public virtual bool CanShuffled() => Can(ElementAbilities.Shuffled);

    public bool CanUseInTeleport() => Can(ElementAbilities.EntersPortals);

    public bool CanUseOutTeleport() => Can(ElementAbilities.LeavesPortals);

    /// <summary>A hit that the element survives still reaches the carpet under it.</summary>
    public bool CanDestroyElementUnder() => Can(ElementAbilities.LetsHitsThrough);

    public virtual bool CanTouchOthers() => Can(ElementAbilities.TouchesOthers);

    public bool CanBeTouched() => Can(ElementAbilities.Touchable);

    /// <summary>A match of that colour beside the element does something to it as it is now.</summary>
    public virtual bool FeelsMatch(GameElementColor.Color color) => CanBeTouched();

    public bool IsHammerDestroy() => Can(ElementAbilities.Hammered);

    public HammerBlow Hammer => kind.Hammer;

    public string Flight => kind.Flight;

    /// <summary>A blow of the hammer would change the element as it is now.</summary>
    public virtual bool FeelsHammer => IsHammerDestroy();

    public virtual bool CanFlySunToElement() => Can(ElementAbilities.TakesSuns);

    public virtual bool CanStarFallOnThisElement() => Can(ElementAbilities.TakesStars);

    public bool CanBeShaken() => Can(ElementAbilities.Shakes);

    /// <summary>The colour with which the element lines up; None never does.</summary>
    public virtual GameElementColor.Color GetColorForMatch() => GameElementColor.Color.None;

    /// <summary>From which the element can be made again.</summary>
    public virtual ElementDescription GetDescription() => new() { m_type = kind.Type };

    /// <summary>The key under which the board counts the element as it is now.</summary>
    public virtual string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(kind.Type);

    private bool Can(ElementAbilities ability) => kind.Can(ability);
}
