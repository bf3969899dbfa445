/*
 * Hands effect, sound and colour to HitTask, whose ShowResult then opens the box.
 */
namespace MatchGame;

/// <summary>A secrets box opens.</summary>
public sealed class OpenSecretsBoxTask(GameElementSecretsBoxView box) : HitTask(box, "secretsbox_open", "secretsBox", box.SecretsBoxModel.BoxColor)
{
    protected override void ShowResult() => box.Open();
}
