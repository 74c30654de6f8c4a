namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadSkills() => config.HeroSkillList = Build(data.heroSkills, row => new HeroSkill(row));
}
