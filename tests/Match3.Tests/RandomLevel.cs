using MatchGame;
using static MatchGame.GameElementBase;
using static MatchGame.GameElementBase.ElementType;

namespace Quarrowfall.Match3.Tests;

/// <summary>Makes levels on which everything meets everything: each kind of element, and whatever can lie between and under them.</summary>
internal sealed class RandomLevel(int seed)
{
    private const int Rows = GameConfig.m_MaxFieldHeight, Columns = GameConfig.m_MaxFieldWidth;

    /// <summary>Fits into boxes and under sand.</summary>
    private static readonly ElementType[] Small =
    [
        Color6, Stone, Super, StarBonus, Granite, Diamond, CrystalBall, PearlBank, Bee, Bear, ChipMoves, MultilevelStone, Flower, SandBank, Paw, Weight, Balloon,
    ];

    private static readonly ElementType[] Large = [Box, SecretsBox, Sand, Gun, Lamp, Crowd, Converter, Clock, RandomElement, RandomColorAndBear];

    private readonly Random random = new(seed);
    private readonly ElementDescription[,] elements = new ElementDescription[Rows, Columns];

    public GameFieldDescription Create()
    {
        GameFieldDescription level = BoardStage.Describe(string.Join('/', Enumerable.Repeat(new string('.', Columns), Rows)));
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                elements[row, column] = random.Next(3) == 0 ? Draw([.. Small, .. Large]) : new() { m_type = RandomColor };

        // A fox's way, and across it a ring of water.
        for (int column = 0; column < Columns; column++)
            elements[4, column] = new() { m_type = column == 0 ? Fox : column == Columns - 1 ? Chest : Paw, m_colour = Color() };
        (int Row, int Column)[] ring = [(3, 5), (3, 6), (3, 7), (4, 7), (5, 7), (5, 6), (5, 5), (4, 5)];
        (int Row, int Column)[] lilies = [.. ring.Where(_ => random.Next(3) > 0)];
        foreach ((int row, int column) in ring.Except(lilies))
            elements[row, column] = new();
        AddGift();

        return level with
        {
            m_Cells = [.. level.m_Cells!.Select(cell => random.Next(6) > 0 ? cell : cell with { m_CarpetDescription = new() { m_Level = (CarpetModel.CarpetLevels)random.Next(1, 4) } })],
            m_Elements = [.. level.m_Elements!.Select(element => elements[element.m_Row, element.m_Column] with { m_Row = element.m_Row, m_Column = element.m_Column })],
            m_Generators = [.. Enumerable.Range(0, Columns).Select(CreateGenerator)],
            m_RandomColors = [.. Enumerable.Range(1, 5).Select(static color => new RandomColorDescription { m_color = (GameElementColor.Color)color, m_weight = 1 })],
            m_RandomElements = [new() { Description = Draw(Small), Quantity = Rows * Columns }],
            m_WhiteClock = [new() { Description = Draw(Small), Quantity = 3 }],
            m_BlackClock = [new() { Description = Draw(Small), Quantity = 2 }],
            m_Conveyors = [.. ring.Select(static cell => new ConveyorCell { Row = cell.Row, Column = cell.Column })],
            m_WaterLilies = [.. lilies.Select(static cell => new WaterLilyCell { Row = cell.Row, Column = cell.Column })],
            m_FoxCarpets = [.. Enumerable.Range(0, Columns).Select(static column => new FoxCarpetCell { Row = 4, Column = column })],

            // It leads up, so that elements can go round, and on some boards onto the water.
            m_Portals = [new() { m_EntryColumn = random.Next(4, 8), m_ExitRow = 5, m_ExitColumn = random.Next(4, 8) }],
            m_Ice = [.. Enumerable.Range(0, 8).Select(_ => new IceDescription { m_Level = IceModel.IceLevels.Level2, m_row = random.Next(2), m_column = random.Next(Columns) }).Distinct()],
            m_Chains = [.. Enumerable.Range(0, 4).Select(i => new ChainDescription
            {
                m_Level = ChainModel.ChainLevels.Level2, m_FirstElementRow = 2 * i, m_FirstElementColumn = 2 * i, m_SecondElementRow = 2 * i + 1, m_SecondElementColumn = 2 * i + i % 2,
            })],
            m_Fences = [.. Enumerable.Range(0, 6).Select(static row => new FenceDescription
            {
                m_Type = FenceModel.FenceType.Destructible, m_FirstElementRow = row, m_FirstElementColumn = 8, m_SecondElementRow = row, m_SecondElementColumn = 9,
            })],
            m_Catchers = [.. level.m_Cells!.Select(static cell => new CatcherDescription
            {
                m_Row = cell.m_row, m_Column = cell.m_column, m_HasBottomCatcher = cell.m_row == 0, m_HasTopCatcher = cell.m_row == Rows - 1,
            })],
            m_levelSettings = new()
            {
                m_Turns = 100, m_LightStarsCount = 5, m_BearCount = 5, m_ConvertCount = 4,
                m_targets = [CreateTarget(300), CreateTarget(12)],
            },
        };
    }

    private GameElementColor.Color Color() => (GameElementColor.Color)random.Next(1, 6);

    private TargetDescription CreateTarget(int quantity)
    {
        TargetBase.Type[] types = [.. Enum.GetValues<TargetBase.Type>().Except([TargetBase.Type.None, TargetBase.Type.Unicorn, TargetBase.Type.Gift])];
        return new() { m_type = types[random.Next(types.Length)], m_color = Color(), m_quantity = quantity };
    }

    private ElementDescription Draw(ElementType[] kinds)
    {
        ElementType kind = kinds[random.Next(kinds.Length)];
        ElementDescription element = kind is Box or SecretsBox or Sand ? new ElementDescription().SetElementToContainer(Draw(Small)) : new() { m_colour = Color(), m_pearlCount = random.Next(1, 12) };
        return element with
        {
            m_type = kind,
            m_SuperType = (GameElementSuper.SuperElementType)random.Next(1, 8),
            m_BoxLevel = (BoxModel.BoxLevels)random.Next(1, 4),
            m_containerColour = Color(),
            m_stoneLevel = (GameElementMultilevelStone.StoneLevels)random.Next(3),
            m_flowerLevel = (GameElementFlower.FLowerGrade)random.Next(4),
            m_sandType = GameElementSand.SandType.Simple,
            m_clockSetting = new() { Type = (GameElementClock.ClockType)random.Next(2), Level = (GameElementClock.ClockLevel)random.Next(2) },
            m_gunDescription = new()
            {
                Type = (GameElementGun.GunType)random.Next(1, 4), Rotate = (GameElementGun.GunRotate)random.Next(1, 5), TouchColor = Color(), ChargeCount = random.Next(1, 4),
            },
        };
    }

    private void AddGift()
    {
        GiftCellDescription[] cells = [new() { Row = 8, Column = 10 }, new() { Row = 8, Column = 11 }, new() { Row = 7, Column = 11 }, new() { Row = 7, Column = 10 }];
        GiftDescription gift = new()
        {
            Colors = [Color(), Color(), Color(), Color(), Color()], TopLeftCell = cells[0], TopRightCell = cells[1], BottomRightCell = cells[2], BottomLeftCell = cells[3],
        };
        foreach (GiftCellDescription cell in cells)
            elements[cell.Row, cell.Column] = new() { m_type = Gift, m_giftDescription = gift };
    }

    private GeneratorDescription CreateGenerator(int column)
    {
        ElementType[] rare = [Stone, Balloon, Weight, CrystalBall, ChipMoves, MultilevelStone, Flower, SandBank, Paw, Super];
        return new()
        {
            m_Row = Rows - 1,
            m_Column = column,
            m_StepElements =
            [
                new()
                {
                    m_DropElements =
                    [
                        .. Enumerable.Range(1, 5).Select(static color => new GeneratorDropElementDescription
                        {
                            m_ElementType = Color6, m_ElementColor = (GameElementColor.Color)color, m_Weight = 10,
                        }),
                        new()
                        {
                            m_ElementType = rare[random.Next(rare.Length)], m_ElementColor = Color(), m_ElementSuperType = GameElementSuper.SuperElementType.FireRing, m_Weight = 5,
                            ContainerDescription = random.Next(3) == 0 ? new() { ContainerType = SecretsBox, ContainerColor = Color() } : null,
                        },
                    ],
                },
            ],
        };
    }
}
