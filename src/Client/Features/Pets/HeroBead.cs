namespace Zererizoz.Client;

/// <summary>A bead that the hero owns.</summary>
public partial class HeroBead(string accountHeroBeadId, int exp, int level, int beadId, int beadRankId)
{
    public string AccountHeroBeadId { get; set; } = accountHeroBeadId;
    public int Exp { get; set; } = exp;
    public int Level { get; set; } = level;
    public int BeadId { get; set; } = beadId;
    public int BeadRankId { get; set; } = beadRankId;

    /// <summary>What it is and does at its level, or none.</summary>
    public BeadLevel BeadLevel =>
        Config.BeadLevelList.Find(static row => (row.BeadId, row.Level, row.BeadRankId), (BeadId, Level, BeadRankId));

    /// <summary>Its name and rank, in the colour of its grade.</summary>
    public string Title => ColorUtility.CoverColorToStringByGrade(BeadLevel.Grade, Say("A31_TXT_041", BeadLevel.Name, BeadRankId));

    public Sprite Picture => PopupPetControl.Picture($"Beads_{BeadId}");
}

/// <summary>A bead in the bead inventory.</summary>
public partial class BeadInventorySlot(int slotNo, HeroBead heroBead)
{
    public int SlotNo { get; set; } = slotNo; // from 0
    public HeroBead HeroBead { get; set; } = heroBead;
}

/// <summary>A bead at work. It takes a pet at the hero's side.</summary>
public partial class BeadSocket(int socketId, HeroBead heroBead)
{
    public int SocketId { get; set; } = socketId;
    public HeroBead HeroBead { get; set; } = heroBead;
}
