namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMenus() => config.MenuActivationList = Build(data.menuActivations, row => new MenuActivation(row));
}
