/*
 * Reads the options, opens the log in their folder and runs the window until it closes. The exit
 * code is 2 for arguments that can't be read, 1 for a file fault and 0 otherwise.
 */
namespace Orlenta;

public static class Program
{
    public static int Main(string[] arguments)
    {
        StartOptions options;
        try { options = StartOptions.Read(arguments); }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{fault.Message}\n\n{StartOptions.Usage}");
            return 2;
        }
        // Set before the window runs, so that faults during launch are logged too.
        Log.File = new LogFile(Path.Combine(options.Folder, "log.txt"));
        AppDomain.CurrentDomain.UnhandledException += (_, end) => Log.File.Add($"{end.ExceptionObject}");
        var window = new WindowSetup(Game.Name, Assets.Shipped.Picture("art/shell/icon") ?? Picture.White, options.Size);
        try { Window.Run(window, setup => Game.Launch(options, setup)); }
        catch (FileFault fault)
        {
            Log.Error(fault.Message);
            return 1;
        }
        return 0;
    }
}
