/*
 * Tests guns, which are charged by touches of their own colour and then shoot along their barrel.
 * Put places a gun that listens to red, Touch sends it one touch and waits until the board rests,
 * and Gun reads its charge and direction. Two tests go other ways: one through the touch
 * controller, to see the order in which neighbours feel a match, and one through a new turn, to
 * see guns rotate.
 */
using MatchGame;
using static MatchGame.GameElementGun;

namespace Quarrowfall.Match3.Tests;

public class GunTests
{
    private static CellView Put(int row, int column, GunRotate direction, int charge, GunType type = GunType.Static)
    {
        BoardStage.Put(row, column, new()
        {
            m_type = GameElementBase.ElementType.Gun,
            m_gunDescription = new() { Type = type, Rotate = direction, TouchColor = GameElementColor.Color.Red, ChargeCount = charge },
        });
        return BoardStage.Cell(row, column);
    }

    private static GameElementGun Gun(CellView cell) => (GameElementGun)cell.ElementView!.ElementModel;

    private static void Touch(BoardStage stage, CellView gun, GameElementColor.Color color)
    {
        // The touch names the gun's own cell, as if a match of that colour had reached it.
        gun.ElementView!.Touch(new(1, gun.CellModel.m_row, gun.CellModel.m_column, TouchController.TouchType.TouchByColor6, color));
        stage.Fall();
        Assert.Empty(stage.Faults);
    }

    /// <summary>What falls while the gun shoots must not take its place.</summary>
    [Fact]
    public void AGunShootsAlongItsBarrelWhenItsColorHasChargedItAndStaysWhereItIs()
    {
        using BoardStage stage = new("kgyb / bykg");
        CellView gun = Put(0, 1, GunRotate.East, charge: 2);
        Touch(stage, gun, GameElementColor.Color.Blue);
        // Blue isn't its colour, so the charge is unchanged.
        Assert.Equal(2, Gun(gun).CurrentCharge);
        Touch(stage, gun, GameElementColor.Color.Red);
        Assert.Equal("kgyb / b+kg", BoardStage.Draw());
        Touch(stage, gun, GameElementColor.Color.Red);
        // The second red touch fires east: k and g in row 0 are gone, and y and b have dropped
        // into their cells. The g above the gun is still there.
        Assert.Equal("kg.. / b+yb", BoardStage.Draw());
        // After the shot the gun is loaded afresh with its full count.
        Assert.Equal(2, Gun(gun).CurrentCharge);
    }

    [Fact]
    public void TwoGunsThatFaceEachOtherShootOnceEach()
    {
        using BoardStage stage = new("kgybk");
        // With a charge of 1 a single touch fires. The left gun's shot then sets off the right
        // one.
        CellView left = Put(0, 1, GunRotate.East, charge: 1), right = Put(0, 3, GunRotate.West, charge: 1);
        Touch(stage, left, GameElementColor.Color.Red);

        // Only the other one's shot reaches what stands behind a gun.
        Assert.Equal(".+.+.", BoardStage.Draw());
        // Both are loaded again, yet neither answers the other's shot a second time.
        Assert.Equal((1, 1), (Gun(left).CurrentCharge, Gun(right).CurrentCharge));
    }

    /// <summary>A stone on the other side of the match breaks with it, and doesn't wait for the shot that comes its way.</summary>
    [Fact]
    public void AMatchIsFeltByGunsLast()
    {
        using BoardStage stage = new("kgy / brk / ykb");
        // The gun looks down from the top row, across the matched cell (1, 1), at the stone in the
        // bottom row.
        Put(2, 1, GunRotate.South, charge: 1);
        GameElementBaseView stone = BoardStage.Put(0, 1, new() { m_type = GameElementBase.ElementType.Stone });
        TouchController touches = GameControllerBase.TouchController;
        touches.CreateWaitTouchesAroundCells(BoardStage.Cell(1, 1), TouchController.TouchType.TouchByColor6, []);
        touches.StartWaitTouches();
        // Asked before any frame has passed: the stone's task must already run and not be held
        // back by the gun.
        Assert.False(stone.KillTask!.IsTaskOnPause);
        stage.Fall();
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void SomeGunsTurnOnceInATurn()
    {
        using BoardStage stage = new("....");
        CellView clockwise = Put(0, 0, GunRotate.West, 3, GunType.RotateClockwise), other = Put(0, 3, GunRotate.North, 3, GunType.RotateAntiClockwise);
        GameControllerBase.Instance.MakeTurn();
        // Two falls within one turn. A second rotation would leave the guns at East and South.
        for (int i = 0; i < 2; i++)
        {
            stage.Fall();
        }
        Assert.Equal((GunRotate.North, GunRotate.West), (Gun(clockwise).Description.Rotate, Gun(other).Description.Rotate));
        Assert.Empty(stage.Faults);
    }
}
