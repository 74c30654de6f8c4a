namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadSystemMessages() => config.SystemMessageList = Build(data.systemMessages, row => new SystemMessage(row));
}
