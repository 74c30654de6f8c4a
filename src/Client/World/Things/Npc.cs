namespace Zererizoz.Client;

/// <summary>Somebody who stands in the town or in the field.</summary>
public partial class Npc(WPDNpc row)
{
    public int NpcId { get; } = row.npcId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public int ContinentId { get; } = row.continentId; // 0 is the town
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
    public float YRotation { get; } = (float)row.yRotation;
}
