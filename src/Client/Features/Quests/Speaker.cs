namespace Zererizoz.Client;

/// <summary>Somebody whose words a window shows.</summary>
public readonly record struct Speaker(string Name, Sprite Portrait)
{
    const string Portraits = "gui_quests", UnknownPortrait = "npc_0002";

    public static Speaker Hero
    {
        get
        {
            var hero = Config.SelectedPlayCharacter;
            return new(hero.Name, Config.LoadBundleAsset<Sprite>(Portraits, $"npc_{hero.ParentHeroId}00{hero.FaceId}"));
        }
    }

    /// <param name="npcId">somebody of the hero's continent or, failing that, of another one; 0 for the hero.</param>
    public static Speaker Of(int npcId)
    {
        if (npcId == 0) return Hero;
        var npc = In(Config.ContinentList.Find(Config.SelectedPlayCharacter.ContinentId)) ?? In(MainQuest.GetContinentByCompleteNpcId(npcId));
        return new(npc?.Name ?? "",
            Config.LoadBundleAsset<Sprite>(Portraits, $"npc_{npcId:0000}") ?? Config.LoadBundleAsset<Sprite>(Portraits, UnknownPortrait));

        Npc In(Continent continent) => continent?.NpcList.Find(npc => npc.NpcId == npcId);
    }
}
