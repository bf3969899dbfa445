namespace Quarrowfall.Engine.Graphics;

/// <summary>A renderer's own form of a texture.</summary>
internal interface ITextureOnCard
{
    void Release();
}
