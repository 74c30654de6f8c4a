namespace Zererizoz.Client;

/// <summary>What a slot of a dressed model shows.</summary>
public sealed class CPartVO(int slotNo, int gearId, int enchantLevel)
{
    public int SlotNo => slotNo;
    public int GearId => gearId;
    public int EnchantLevel { get; set; } = enchantLevel;
}

/// <summary>
/// Dresses one hero model, in the world as in windows: the parts of the worn gear on the model's bones, the look of their
/// enchant levels, a costume over the armour, and the mount. It stands on the model's root, whose body is "Skin/Character".
/// </summary>
public sealed partial class SwitchEquipment : Behaviour
{
    const int Weapon = (int)EnGearSlot.Weapon, Shield = (int)EnGearSlot.Shield, Helmet = (int)EnGearSlot.Helmet,
        Suit = (int)EnGearSlot.Suit, Gauntlet = (int)EnGearSlot.Gauntlet, Boots = (int)EnGearSlot.Boots;
    const int Hat = 13, Wear = 14;

    const string Spine = "Bip01/Bip01 Pelvis/Bip01 Spine", Chest = Spine + "/Bip01 Spine1";

    /// <summary>A slot's part as it came, hidden while its copy on the model's own bones is drawn.</summary>
    sealed class Dress
    {
        public SceneObject Part, Mesh;
        public int Request;
    }

    readonly Dictionary<int, Dress> dresses = [];
    readonly List<CPartVO> m_partList = [];

    [Child("Skin/Character")] SceneObject m_trnfChar;
    [Child($"Skin/Character/{Chest}/pos_broom", Optional = true)] SceneObject m_trnfBroom;
    [Child($"Skin/Character/{Chest}/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand/weapon_box01", Optional = true)] SceneObject m_trnfWeponbox1;
    [Child($"Skin/Character/{Chest}/Bip01 L Clavicle/Bip01 L UpperArm/Bip01 L Forearm/Bip01 L Hand/weapon_box02", Optional = true)] SceneObject m_trnfWeponbox2;
    [Child($"Skin/Character/{Spine}/pos_fx1", Optional = true)] SceneObject upperAnchor;

    internal SceneObject RightHand => m_trnfWeponbox1;
    internal SceneObject LeftHand => m_trnfWeponbox2;
    internal SceneObject UpperSpine => upperAnchor;

    CPlayerObject player;
    Animator animator;
    int layer, m_nCharIdx, m_nWeaponIdx, m_nCostumeId, m_nMountTierId;
    bool m_bVisibleWeapon = true, m_bVisibleShield = true;

    protected override void Wake()
    {
        player = Get<CPlayerObject>();
        animator = Get<Animator>();
        layer = player != null && Get<PlayerControl>() == null ? Layers.User : Layers.Player;
    }

    Dress DressOf(int slot) => dresses.TryGetValue(slot, out var dress) ? dress : dresses[slot] = new();

    // --- The whole hero ---

    public void SetCharacterIdx(int nCharacterIdx) => m_nCharIdx = Config.GetParentHeroId(nCharacterIdx);

    /// <summary>A hero without gear.</summary>
    public void Init(int nCharacterIdx)
    {
        SetCharacterIdx(nCharacterIdx);
        ChangeEquipment(Weapon, 0, 0);
        for (int slot = Helmet; slot <= Boots; slot++) ChangeEquipment(slot, slot * 1000, 0);
    }

    /// <summary>Gives the slots that a hero leaves empty their plain parts, one a frame. The caller puts on the gear itself.</summary>
    public void Init(int nCharacterIdx, PDAccountHeroGear[] gears) => Init(nCharacterIdx, slot => IsGearSlot(gears, slot));

    public void Init(int nCharacterIdx, List<EquippedHeroGear> gears) => Init(nCharacterIdx, slot => IsGearSlot(gears, slot));

    void Init(int nCharacterIdx, Func<int, bool> isWorn)
    {
        SetCharacterIdx(nCharacterIdx);
        Stop<Func<int, bool>>(StartInit);
        Run(StartInit, isWorn);
    }

    IEnumerator<Wait> StartInit(Func<int, bool> isWorn)
    {
        int[] bare = Array.FindAll([Weapon, Helmet, Suit, Gauntlet, Boots], slot => !isWorn(slot));
        foreach (var (slot, request) in Array.ConvertAll(bare, slot => (slot, DressOf(slot).Request)))
        {
            if (DressOf(slot).Request != request) continue; // something was put on before the slot's turn came
            ChangeEquipment(slot, 0, 0);
            yield return Wait.Frame;
        }
    }

    // --- What is worn ---

    public CPartVO FindPart(int nSlotNo) => m_partList.Find(p => p.SlotNo == nSlotNo);

    public int GetGearid(int nSlotId) => FindPart(nSlotId)?.GearId ?? 0;

    /// <summary>Plain parts don't count.</summary>
    public bool IsEquippedSlot(int nSlotId) => GetGearid(nSlotId) % 1000 != 0;

    public static bool IsGearSlot(PDAccountHeroGear[] gears, int nSlotId) => gears != null && Array.Exists(gears, g => g.equippedGearSlotId == nSlotId);

    public static bool IsGearSlot(List<EquippedHeroGear> gears, int nSlotId) => gears != null && gears.Exists(g => g.SlotId == nSlotId);

    // --- Hiding what is in the hands ---

    public void SetVisibleWeapon(bool bSet)
    {
        if (m_bVisibleWeapon == bSet) return;
        m_bVisibleWeapon = bSet;
        Show(Weapon, bSet);
        SetActiveWeaponEnchantEffect(bSet);
    }

    public void SetVisibleShield(bool bSet)
    {
        if (m_bVisibleShield == bSet) return;
        m_bVisibleShield = bSet;
        Show(Shield, bSet);
    }

    void Show(int slot, bool isVisible)
    {
        var mesh = DressOf(slot).Mesh;
        if (mesh != null) mesh.Active = isVisible;
    }

    public void SetActiveWeaponEnchantEffect(bool bActive)
    {
        if (m_trnfWeponbox1 != null) m_trnfWeponbox1.Active = bActive;
        if (m_trnfWeponbox2 != null) m_trnfWeponbox2.Active = bActive;
    }
}
