using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>Draws in a window with the graphics card.</summary>
internal sealed unsafe class SdlRenderer : Renderer
{
    private readonly SDL_Renderer* renderer;
    private readonly List<SdlTexture> textures = [];

    public SdlRenderer(SDL_Window* window)
    {
        renderer = SDL_CreateRenderer(window, (Utf8String)null);
        if (renderer == null)
            throw new InvalidOperationException($"Nothing can be drawn here: {SDL_GetError()}");
        SDL_SetRenderVSync(renderer, 0);
        long largest = SDL_GetNumberProperty(SDL_GetRendererProperties(renderer), SDL_PROP_RENDERER_MAX_TEXTURE_SIZE_NUMBER, 4096);
        LargestTexture = largest > 0 ? (int)Math.Min(largest, 8192) : 4096;
    }

    public override int LargestTexture { get; }

    /// <summary>"vulkan" or the like; "software" where there is no driver for the graphics card.</summary>
    public string Name => SDL_GetRendererName(renderer) ?? "";

    public override bool TrySetVSync(int interval) => SDL_SetRenderVSync(renderer, interval);

    public override CardTexture CreateTexture(int width, int height, bool isTarget)
    {
        SdlTexture made = new(this, width, height, isTarget);
        textures.Add(made);
        return made;
    }

    public override void SetTarget(CardTexture? target) => SDL_SetRenderTarget(renderer, target is SdlTexture texture ? texture.Handle : null);

    public override void Clear(Color color)
    {
        SDL_SetRenderDrawColorFloat(renderer, color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        SDL_SetRenderClipRect(renderer, null);
        SDL_RenderClear(renderer);
    }

    public override void Draw(CardTexture? texture, ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices, SKRectI clip, Blend blend)
    {
        SDL_Texture* handle = texture is SdlTexture { IsReleased: false } known ? known.Handle : null;
        SDL_Rect area = new() { x = clip.Left, y = clip.Top, w = clip.Width, h = clip.Height };
        SDL_SetRenderClipRect(renderer, &area);
        SDL_BlendMode mode = blend switch
        {
            Blend.Additive => SDL_BlendMode.SDL_BLENDMODE_ADD_PREMULTIPLIED,
            Blend.Multiplied => SDL_BlendMode.SDL_BLENDMODE_MUL,
            _ => SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED,
        };
        if (handle == null)
            SDL_SetRenderDrawBlendMode(renderer, mode);
        else
            SDL_SetTextureBlendMode(handle, mode);
        fixed (CardVertex* corners = vertices)
        fixed (int* order = indices)
            SDL_RenderGeometry(renderer, handle, (SDL_Vertex*)corners, vertices.Length, order, indices.Length);
    }

    public override SKBitmap Read(CardTexture? target)
    {
        SetTarget(target);
        SDL_Surface* read = SDL_RenderReadPixels(renderer, null);
        SetTarget(null);
        if (read == null)
            throw new InvalidOperationException($"The picture can't be read: {SDL_GetError()}");
        SDL_Surface* surface = SDL_ConvertSurface(read, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        SKBitmap bitmap = Texture.NewBitmap(surface->w, surface->h);
        using (SKPixmap pixels = new(bitmap.Info, surface->pixels, surface->pitch))
            pixels.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_DestroySurface(surface);
        SDL_DestroySurface(read);
        return bitmap;
    }

    public override void Present() => SDL_RenderPresent(renderer);

    public override void ForgetTextures()
    {
        while (textures.Count > 0)
            textures[^1].Release();
    }

    public override void Dispose()
    {
        ForgetTextures();
        SDL_DestroyRenderer(renderer);
    }

    private sealed class SdlTexture : CardTexture
    {
        private readonly SdlRenderer owner;

        public SdlTexture(SdlRenderer owner, int width, int height, bool isTarget) : base(width, height)
        {
            this.owner = owner;
            SDL_TextureAccess access = isTarget ? SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET : SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC;
            Handle = SDL_CreateTexture(owner.renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, access, width, height);
            if (Handle == null)
                throw new InvalidOperationException($"There is no room for a picture of {width} x {height}: {SDL_GetError()}");
        }

        public SDL_Texture* Handle { get; }

        public override void Update(int x, int y, SKPixmap pixels)
        {
            SDL_Rect area = new() { x = x, y = y, w = pixels.Width, h = pixels.Height };
            SDL_UpdateTexture(Handle, &area, pixels.GetPixels(), pixels.RowBytes);
        }

        public override void Release()
        {
            if (IsReleased)
                return;
            IsReleased = true;
            owner.textures.Remove(this);
            SDL_DestroyTexture(Handle);
        }
    }
}
