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
    readonly List<CPartVO> parts = [];

    [Child("Skin/Character")] SceneObject body;
    [Child($"Skin/Character/{Chest}/pos_broom", Optional = true)] SceneObject broomPlace;
    [Child($"Skin/Character/{Chest}/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand/weapon_box01", Optional = true)] SceneObject rightHand;
    [Child($"Skin/Character/{Chest}/Bip01 L Clavicle/Bip01 L UpperArm/Bip01 L Forearm/Bip01 L Hand/weapon_box02", Optional = true)] SceneObject leftHand;
    [Child($"Skin/Character/{Spine}/pos_fx1", Optional = true)] SceneObject upperAnchor;

    internal SceneObject RightHand => rightHand;
    internal SceneObject LeftHand => leftHand;
    internal SceneObject UpperSpine => upperAnchor;

    CPlayerObject player;
    Animator animator;
    int layer, baseClass, weaponIndex, costumeId, mountTierId;
    bool showsWeapon = true, showsShield = true;

    protected override void Wake()
    {
        player = Get<CPlayerObject>();
        animator = Get<Animator>();
        layer = player != null && Get<PlayerControl>() == null ? Layers.User : Layers.Player;
    }

    Dress DressOf(int slot) => dresses.TryGetValue(slot, out var dress) ? dress : dresses[slot] = new();

    // --- The whole hero ---

    public void SetCharacterIdx(int heroId) => baseClass = Config.GetParentHeroId(heroId);

    /// <summary>A hero without gear.</summary>
    public void Init(int heroId)
    {
        SetCharacterIdx(heroId);
        ChangeEquipment(Weapon, 0, 0);
        for (int slot = Helmet; slot <= Boots; slot++) ChangeEquipment(slot, slot * 1000, 0);
    }

    /// <summary>Gives the slots that a hero leaves empty their plain parts, one a frame. The caller puts on the gear itself.</summary>
    public void Init(int heroId, PDAccountHeroGear[] gears) => Init(heroId, slot => IsGearSlot(gears, slot));

    public void Init(int heroId, List<EquippedHeroGear> gears) => Init(heroId, slot => IsGearSlot(gears, slot));

    void Init(int heroId, Func<int, bool> isWorn)
    {
        SetCharacterIdx(heroId);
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

    public CPartVO FindPart(int slotNo) => parts.Find(p => p.SlotNo == slotNo);

    public int GetGearid(int slotId) => FindPart(slotId)?.GearId ?? 0;

    public static bool IsGearSlot(PDAccountHeroGear[] gears, int slotId) => gears != null && Array.Exists(gears, g => g.equippedGearSlotId == slotId);

    public static bool IsGearSlot(List<EquippedHeroGear> gears, int slotId) => gears != null && gears.Exists(g => g.SlotId == slotId);

    // --- Hiding what is in the hands ---

    public void SetVisibleWeapon(bool isVisible)
    {
        if (showsWeapon == isVisible) return;
        showsWeapon = isVisible;
        Show(Weapon, isVisible);
        SetActiveWeaponEnchantEffect(isVisible);
    }

    public void SetVisibleShield(bool isVisible)
    {
        if (showsShield == isVisible) return;
        showsShield = isVisible;
        Show(Shield, isVisible);
    }

    void Show(int slot, bool isVisible)
    {
        var mesh = DressOf(slot).Mesh;
        if (mesh != null) mesh.Active = isVisible;
    }

    public void SetActiveWeaponEnchantEffect(bool isActive)
    {
        if (rightHand != null) rightHand.Active = isActive;
        if (leftHand != null) leftHand.Active = isActive;
    }

    // --- Called by name only ---

    /// <summary>Plain parts don't count.</summary>
    public bool IsEquippedSlot(int slotId) => GetGearid(slotId) % 1000 != 0;
}
