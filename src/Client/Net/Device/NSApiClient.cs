namespace Zererizoz.Client;

/// <summary>The publisher's SDK on the device: accounts, the store, push notices, support pages, tracking, advertisements.</summary>
public interface IDeviceSdk
{
    /// <summary>
    /// Takes a request. In a later frame the named object's method gets the answer: JSON with "asyncToken", the number that
    /// this call returned, and "content", the reply as text.
    /// </summary>
    long Request(string request, string objectName, string methodName);
}

/// <summary>The bridge to the device's SDK. It remembers who waits for which answer.</summary>
sealed class NSApiClient : Behaviour
{
    readonly Dictionary<long, Action<string>> waiting = [];

    public void Request(string request, Action<string> replied)
    {
        if (PKOmbrik.instance.isNativeBuild)
            waiting.Add(App.Part<ConnectionSettings>().DeviceSdk.Request(request, Name, nameof(OnResponse)), replied);
        else Log.Warning("이 기능은 네이티브 빌드에서 사용할 수 있습니다.");
    }

    /// <summary>The SDK calls it by its name. An answer that nobody waits for is dropped.</summary>
    void OnResponse(string response)
    {
        var answer = JsonDataUtil.Parse(response);
        string content = answer.Get<string>("content");
        if (waiting.Remove(answer.Get<long>("asyncToken"), out var replied)) replied(content);
    }
}

/// <summary>A question to the device's SDK. Without an SDK it is never answered.</summary>
public abstract class NativeApiCommand<TResponse>(string command) : JsonCommand<TResponse>(command) where TResponse : CommandResponse, new()
{
    private protected override void Send(string request) => Util.Single<NSApiClient>().Request(request, OnResult);
}

/// <summary>A question whose reply tells only whether it went well.</summary>
public abstract class NativeApiCommand(string command) : NativeApiCommand<CommandResponse>(command);
