/*
 * Keeps the markers of one scene's map and turns world positions into picture pixels. Initialize
 * clears the last scene, loads the picture and its offset, then lets the subclass lay out the map
 * in SetUp. After that the Add, Update and Remove calls keep one marker for each id in a
 * dictionary for its kind, while the hero has a single marker of his own. Subclasses decide
 * through HeroGround and ShowHeroAt whether the marker or the picture moves.
 */
using System.Numerics;
using static Zererizoz.Client.MapViewUtil;

namespace Zererizoz.Client;

/// <summary>What the minimap and the large map share: a scene's picture, and the markers that lie on it.</summary>
public abstract partial class MapView : Behaviour, IMapView
{
    /// <summary>Together they make the two pixels that a picture has for each unit of the world.</summary>
    protected const float PixelsPerUnit = 4, CorrectionScale = 0.5f;

    [Child("Offset")] protected Rectangle MapArea;
    [Child("Offset/Image")] protected SceneObject MapGround;
    /// <summary>
    /// The same object as MapGround, so scaling or moving the ground carries the picture and the
    /// markers on it along.
    /// </summary>
    [Child("Offset/Image")] protected Image MapPicture;

    protected readonly Dictionary<long, SceneObject> MonsterIcons = [], NpcIcons = [], PortalIcons = [], AirPortalIcons = [], PartyMemberIcons = [];

    /// <summary>
    /// Counted in PixelsPerUnit, before CorrectionScale: a middle at world x 290 gives 1160.
    /// </summary>
    protected Vector2 MapOffset;
    protected SceneObject PlayerIcon;
    protected bool IsInitialized;

    SceneObject sightIcon;
    (Vector3 Position, float RotationY)? shownHero;

    public string SceneName { get; private set; }

    /// <summary>The parent of the hero's marker.</summary>
    protected abstract SceneObject HeroGround { get; }

    public void Initialize(string sceneName)
    {
        // The last scene's routines may have gone on for a moment after its end.
        Terminate();
        SceneName = sceneName;
        // SetUp needs the picture for its size and MapOffset for placing markers, so both come
        // first.
        LoadMapImageSprite(MapPicture, sceneName);
        MapOffset = GetMapOffset(sceneName, PixelsPerUnit);
        SetUp();
        IsInitialized = true;
    }

    /// <summary>Lays out the picture and marks what stands still.</summary>
    protected abstract void SetUp();

    /// <summary>The party goes along into the next scene, and so do its markers.</summary>
    public void Terminate()
    {
        RemovePlayerIcon();
        foreach (var icons in new[] { MonsterIcons, NpcIcons, PortalIcons, AirPortalIcons })
        {
            foreach (var icon in icons.Values) icon.Destroy();
            icons.Clear();
        }
        IsInitialized = false;
    }

    /// <summary>
    /// With MapOffset.X at 1160, world x 300 gives (300 * 4 - 1160) * 0.5 = 20 pixels right of the
    /// middle.
    /// </summary>
    protected Vector2 OnMap(Vector3 position) => ToMapPosition(position, MapOffset, CorrectionScale, PixelsPerUnit);

    // --- The hero ---

    public void AddPlayerIcon(Vector3 position, float rotationY)
    {
        // Also forgets shownHero; otherwise an unchanged position would make UpdatePlayerIcon
        // return before it makes a marker.
        RemovePlayerIcon();
        UpdatePlayerIcon(position, rotationY);
    }

    public void UpdatePlayerIcon(Vector3 position, float rotationY)
    {
        // The large map calls this every frame, so a hero who neither moved nor turned ends here.
        if (shownHero == (position, rotationY)) return;
        shownHero = (position, rotationY);
        if (PlayerIcon == null)
        {
            PlayerIcon = AddIcon(IconType.Player, HeroGround);
            if (PlayerIcon == null) return;
            sightIcon = PlayerIcon.Find("Sight");
        }
        ShowHeroAt(position);
        // Unturned, the sight looks south.
        sightIcon.LocalAngles = new(0, 0, 180 - rotationY);
    }

    /// <summary>
    /// Runs only once PlayerIcon exists. The minimap shifts the picture here, the large map the
    /// marker.
    /// </summary>
    protected abstract void ShowHeroAt(Vector3 position);

    public void RemovePlayerIcon()
    {
        if (PlayerIcon != null) PlayerIcon.Destroy();
        (PlayerIcon, sightIcon, shownHero) = (null, null, null);
    }

    // --- All others ---

    public void AddMonsterIcon(long monsterId, Vector3 position)
    {
        // A known id is only moved: a second marker would make Dictionary.Add throw in Keep.
        if (!MonsterIcons.ContainsKey(monsterId))
            Keep(MonsterIcons, monsterId, "monsterIcon", Upright(AddIcon(IconType.Default, MapGround, MonsterIconColor1, MonsterIconColor2)));
        UpdateMonsterIcon(monsterId, position);
    }

    /// <summary>
    /// An id without a marker is passed over in silence, as it is by removal.
    /// </summary>
    public void UpdateMonsterIcon(long monsterId, Vector3 position) => Place(MonsterIcons, monsterId, position);
    public void RemoveMonsterIcon(long monsterId) => Remove(MonsterIcons, monsterId);

    public void AddNpcIcon(int npcId, Vector3 position, bool hasQuestMark)
    {
        if (!NpcIcons.ContainsKey(npcId)) Keep(NpcIcons, npcId, "npcIcon", Upright(AddIcon(IconType.Npc, MapGround)));
        UpdateNpcIcon(npcId, position, hasQuestMark);
    }

    public void UpdateNpcIcon(int npcId, Vector3 position, bool hasQuestMark)
    {
        Place(NpcIcons, npcId, position);
        if (NpcIcons.TryGetValue(npcId, out var icon)) icon.Need<Image>("QuestMark").Enabled = hasQuestMark;
    }

    public void RemoveNpcIcon(int npcId) => Remove(NpcIcons, npcId);

    /// <summary>
    /// A portal already marked stays where it is, unlike a monster added again.
    /// </summary>
    public void AddPortalIcon(int portalId, Vector3 position) => AddOnce(PortalIcons, portalId, "portalIcon", IconType.Portal, position);
    public void RemovePortalIcon(int portalId) => Remove(PortalIcons, portalId);

    public void AddAirPortalIcon(int portalId, Vector3 position) => AddOnce(AirPortalIcons, portalId, "airPortalIcon", IconType.AirPortal, position);
    public void RemoveAirPortalIcon(int portalId) => Remove(AirPortalIcons, portalId);

    public void AddPartyMemberIcon(int accountHeroId, Vector3 position)
    {
        AddOnce(PartyMemberIcons, accountHeroId, "partyMemberIcon", IconType.PartyMember, position);
        // Moves a marker that AddOnce found and left alone, such as one kept from the last scene,
        // and lets the large map arrange its names.
        UpdatePartyMemberIcon(accountHeroId, position);
    }

    public virtual void UpdatePartyMemberIcon(int accountHeroId, Vector3 position) => Place(PartyMemberIcons, accountHeroId, position);
    public void RemovePartyMemberIcon(int accountHeroId) => Remove(PartyMemberIcons, accountHeroId);

    /// <summary>Of those who are in the hero's party now.</summary>
    public void AllRemovePartyMemberIcon()
    {
        foreach (var member in Hero.MyParty?.PartyMemberList ?? []) RemovePartyMemberIcon(member.AccountHeroId);
    }

    /// <summary>Also of a party that nobody remembers.</summary>
    public void ForgetParty()
    {
        // Removing entries does not upset a running enumeration of a Dictionary in modern .NET;
        // adding one would.
        foreach (long id in PartyMemberIcons.Keys) Remove(PartyMemberIcons, id);
    }

    /// <summary>Stands a marker on its feet, however the map is turned.</summary>
    protected static SceneObject Upright(SceneObject icon)
    {
        // This is the rotation in the world, not the local one, which would turn along with the
        // map.
        if (icon != null) icon.Rotation = Quaternion.Identity;
        return icon;
    }

    void AddOnce(Dictionary<long, SceneObject> icons, long id, string name, IconType type, Vector3 position)
    {
        if (icons.ContainsKey(id)) return;
        Keep(icons, id, name, AddIcon(type, MapGround));
        Place(icons, id, position);
    }

    static void Keep(Dictionary<long, SceneObject> icons, long id, string name, SceneObject icon)
    {
        // Without a template nothing is kept, so later updates skip the id and the next Add tries
        // again.
        if (icon == null) return;
        icon.Name = $"{name}_{id:0000}";
        icons.Add(id, icon);
    }

    void Place(Dictionary<long, SceneObject> icons, long id, Vector3 position)
    {
        if (icons.TryGetValue(id, out var icon)) Place(icon, OnMap(position));
    }

    protected static void Place(SceneObject icon, Vector2 mapPosition) => icon.Rectangle.AnchoredPosition = new(mapPosition, 0);

    static void Remove(Dictionary<long, SceneObject> icons, long id)
    {
        // Entry and object go together, so no id is left pointing at a destroyed marker.
        if (icons.Remove(id, out var icon)) icon.Destroy();
    }
}
