namespace Orlenta;

public static class Program
{
    public static int Main(string[] arguments)
    {
        if (StartOptions.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(StartOptions.Usage);
            return 2;
        }
        var window = new WindowSetup(Game.Name, Assets.Shipped.Picture("art/shell/icon")!, options.Size);
        Window.Run(window, setup => Game.Launch(options, setup));
        return 0;
    }
}
