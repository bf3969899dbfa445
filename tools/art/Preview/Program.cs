/*
 * Makes an icon when the first argument ends in .ico or .icns, and otherwise a sheet of pictures.
 * It returns 2 for too few arguments and 1 for a file that can't be read or written.
 */
using Quarrowfall.Art;

if (args.Length < 2)
{
    Console.Error.WriteLine("""
        Draws pictures side by side, to judge them as a player sees them.

          Preview out.png [options] PICTURE...

          PICTURE      an SVG file, a folder of them, or several files joined by '+' and drawn over each other;
                       FILE*#ff8000 tints it
          --on GROUND  what lies under every picture: a colour (#8fce52) or an SVG file (a board cell)
          --scale N    pixels for each unit of the pictures (default 1)
          --width N    width of the sheet in pixels (default 1280)

          Preview icon.ico PICTURE [SMALL]     makes a program's icon, .ico for Windows or .icns for macOS; SMALL is for its smallest sizes
        """);
    return 2;
}

try
{
    if (IconFile.IsIcon(args[0]))
    {
        // Without SMALL the last argument is PICTURE itself, which then serves for all sizes.
        IconFile.Save(args[0], args[1], args[^1]);
        return 0;
    }

    var sheet = new ContactSheet();
    // An option takes the next argument as its value. It holds for the whole sheet wherever it
    // stands, since nothing is drawn before Save.
    for (int i = 1; i < args.Length; i++)
    {
        switch (args[i])
        {
            case "--on": sheet.Ground = args[++i]; break;
            case "--scale": sheet.Scale = float.Parse(args[++i]); break;
            case "--width": sheet.Width = int.Parse(args[++i]); break;
            default: sheet.Add(args[i]); break;
        }
    }

    sheet.Save(args[0]);
    return 0;
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
