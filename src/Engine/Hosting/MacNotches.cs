namespace Quarrowfall.Engine.Hosting;

/// <summary>What Macs report of wheel and touchpad, in notches of a wheel.</summary>
internal static class MacNotches
{
    /// <summary>
    /// Both come as the same event, but their numbers tell them apart: a touchpad's are whole tenths, a wheel's whole parts of 1/65536. What is
    /// both is the wheel's if it is whole, unless the number for the other direction is a touchpad's. A wheel that turns slowly reports a tenth or
    /// less for a notch; a touchpad reports a way that would move lists too far.
    /// </summary>
    public static Vector2 OfScroll(Vector2 amount) => IsOfWheel(amount.X) && IsOfWheel(amount.Y) ? new(WholeOf(amount.X), WholeOf(amount.Y)) : amount / 3;

    /// <param name="scale">How much the fingers have moved apart since the last report; 1 is not at all.</param>
    public static float OfPinch(float scale) => (scale - 1) * 9;

    private static bool IsOfWheel(float amount) => float.IsInteger(amount) || float.IsInteger(amount * 65536) && MathF.Round(amount * 10) / 10 != amount;

    private static float WholeOf(float amount) => MathF.CopySign(MathF.Ceiling(MathF.Abs(amount)), amount);
}
