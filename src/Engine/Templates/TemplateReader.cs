using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Templates;

public static class TemplateReader
{
    public static SceneObject? ReadObject(string path, byte[] data) => null;
    public static DataAsset? ReadAsset(string path, byte[] data) => null;
}
