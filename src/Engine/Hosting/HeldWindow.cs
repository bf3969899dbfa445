using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// While the player moves or resizes the window, Windows keeps the program where it takes events, and so do Macs while it is resized.
/// SDL asks for pictures then.
/// </summary>
internal sealed unsafe class HeldWindow : IDisposable
{
    private readonly Action makePicture;
    private readonly GCHandle<HeldWindow> self;
    private ExceptionDispatchInfo? failure;

    public HeldWindow(Action makePicture)
    {
        this.makePicture = makePicture;
        self = new(this);
        SDL_AddEventWatch(&Notice, GCHandle<HeldWindow>.ToIntPtr(self));
    }

    /// <summary>What went wrong meanwhile: no exception gets through the system's own code.</summary>
    public void ThrowFailure() => failure?.Throw();

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Notice, GCHandle<HeldWindow>.ToIntPtr(self));
        self.Dispose();
    }

    /// <summary>Hears of every event, on whichever thread it happens; but pictures are asked for on the window's own.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Notice(nint self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
            GCHandle<HeldWindow>.FromIntPtr(self).Target.MakePicture();
        return true;
    }

    private void MakePicture()
    {
        try
        {
            makePicture();
        }
        catch (Exception error)
        {
            failure = ExceptionDispatchInfo.Capture(error);
        }
    }
}
