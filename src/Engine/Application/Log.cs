namespace Zererizoz.Engine;

public enum LogKind { Info, Warning, Error }

/// <summary>The engine log of the running game. Whoever wants its lines listens to <see cref="App.Logged"/>.</summary>
public static class Log
{
    public static void Info(string text) => Write(LogKind.Info, text);
    public static void Warning(string text) => Write(LogKind.Warning, text);
    public static void Error(string text) => Write(LogKind.Error, text);

    public static void Exception(Exception error, string where)
    {
        App.Current?.ExceptionCount += 1;
        Write(LogKind.Error, $"{where}: {error}");
    }

    static void Write(LogKind kind, string text)
    {
        if (App.Current is { } app) app.WriteLog(kind, text);
        else Console.Error.WriteLine(text);
    }
}
