namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public SkillBar SkillBar { get; private set; }
}
