using System.Numerics;
using static Zererizoz.Client.MapViewUtil;

namespace Zererizoz.Client;

/// <summary>What the minimap and the large map share: a scene's picture, and the markers that lie on it.</summary>
public abstract partial class MapView : Behaviour, IMapView
{
    /// <summary>Together they make the two pixels that a picture has for each unit of the world.</summary>
    protected const float m_fPixelPerUnit = 4, m_fCorrectionScale = 0.5f;

    [Child("Offset")] protected Rectangle m_rtrnfMapOffset;
    [Child("Offset/Image")] protected SceneObject m_rtrnfMapImage;
    [Child("Offset/Image")] protected Image m_mapImageComponent;

    protected readonly Dictionary<long, SceneObject> m_dicMonsterIcons = [], m_dicNpcIcons = [], m_dicPortalIcons = [], m_dicAirPortalIcons = [],
        m_dicPartyMemberIcons = [];

    protected Vector2 m_mapOffset;
    protected SceneObject m_rtrnfPlayerIcon;
    protected bool m_bInitialized;

    SceneObject m_rtrnfPlayerSightIcon;
    (Vector3 Position, float RotationY)? shownHero;

    public string SceneName { get; private set; }

    /// <summary>The parent of the hero's marker.</summary>
    protected abstract SceneObject HeroGround { get; }

    public void Initialize(string sceneName)
    {
        // The last scene's routines may have gone on for a moment after its end.
        Terminate();
        SceneName = sceneName;
        LoadMapImageSprite(m_mapImageComponent, sceneName);
        m_mapOffset = GetMapOffset(sceneName, m_fPixelPerUnit);
        SetUp();
        m_bInitialized = true;
    }

    /// <summary>Lays out the picture and marks what stands still.</summary>
    protected abstract void SetUp();

    /// <summary>The party goes along into the next scene, and so do its markers.</summary>
    public void Terminate()
    {
        RemovePlayerIcon();
        foreach (var icons in new[] { m_dicMonsterIcons, m_dicNpcIcons, m_dicPortalIcons, m_dicAirPortalIcons })
        {
            foreach (var icon in icons.Values) icon.Destroy();
            icons.Clear();
        }
        m_bInitialized = false;
    }

    protected Vector2 OnMap(Vector3 position) => ToMapPosition(position, m_mapOffset, m_fCorrectionScale, m_fPixelPerUnit);

    // --- The hero ---

    public void AddPlayerIcon(Vector3 position, float fRotationY)
    {
        RemovePlayerIcon();
        UpdatePlayerIcon(position, fRotationY);
    }

    public void UpdatePlayerIcon(Vector3 position, float fRotationY)
    {
        if (shownHero == (position, fRotationY)) return;
        shownHero = (position, fRotationY);
        if (m_rtrnfPlayerIcon == null)
        {
            m_rtrnfPlayerIcon = AddIcon(IconType.Player, HeroGround);
            if (m_rtrnfPlayerIcon == null) return;
            m_rtrnfPlayerSightIcon = m_rtrnfPlayerIcon.Find("Sight");
        }
        ShowHeroAt(position);
        // Unturned, the sight looks south.
        m_rtrnfPlayerSightIcon.LocalAngles = new(0, 0, 180 - fRotationY);
    }

    protected abstract void ShowHeroAt(Vector3 position);

    public void RemovePlayerIcon()
    {
        if (m_rtrnfPlayerIcon != null) m_rtrnfPlayerIcon.Destroy();
        (m_rtrnfPlayerIcon, m_rtrnfPlayerSightIcon, shownHero) = (null, null, null);
    }

    // --- All others ---

    public void AddMonsterIcon(long lnMonsterId, Vector3 position)
    {
        if (!m_dicMonsterIcons.ContainsKey(lnMonsterId))
            Keep(m_dicMonsterIcons, lnMonsterId, "monsterIcon", Upright(AddIcon(IconType.Default, m_rtrnfMapImage, MonsterIconColor1, MonsterIconColor2)));
        UpdateMonsterIcon(lnMonsterId, position);
    }

    public void UpdateMonsterIcon(long lnMonsterId, Vector3 position) => Place(m_dicMonsterIcons, lnMonsterId, position);
    public void RemoveMonsterIcon(long lnMonsterId) => Remove(m_dicMonsterIcons, lnMonsterId);

    public void AddNpcIcon(int nNpcId, Vector3 position, bool bVisibleQuestMark)
    {
        if (!m_dicNpcIcons.ContainsKey(nNpcId)) Keep(m_dicNpcIcons, nNpcId, "npcIcon", Upright(AddIcon(IconType.Npc, m_rtrnfMapImage)));
        UpdateNpcIcon(nNpcId, position, bVisibleQuestMark);
    }

    public void UpdateNpcIcon(int nNpcId, Vector3 position, bool bVisibleQuestMark)
    {
        Place(m_dicNpcIcons, nNpcId, position);
        if (m_dicNpcIcons.TryGetValue(nNpcId, out var icon)) icon.Need<Image>("QuestMark").Enabled = bVisibleQuestMark;
    }

    public void RemoveNpcIcon(int nNpcId) => Remove(m_dicNpcIcons, nNpcId);

    public void AddPortalIcon(int portalId, Vector3 position) => AddOnce(m_dicPortalIcons, portalId, "portalIcon", IconType.Portal, position);
    public void RemovePortalIcon(int portalId) => Remove(m_dicPortalIcons, portalId);

    public void AddAirPortalIcon(int portalId, Vector3 position) => AddOnce(m_dicAirPortalIcons, portalId, "airPortalIcon", IconType.AirPortal, position);
    public void RemoveAirPortalIcon(int portalId) => Remove(m_dicAirPortalIcons, portalId);

    public void AddPartyMemberIcon(int nAccountHeroId, Vector3 position)
    {
        AddOnce(m_dicPartyMemberIcons, nAccountHeroId, "partyMemberIcon", IconType.PartyMember, position);
        UpdatePartyMemberIcon(nAccountHeroId, position);
    }

    public virtual void UpdatePartyMemberIcon(int nAccountHeroId, Vector3 position) => Place(m_dicPartyMemberIcons, nAccountHeroId, position);
    public void RemovePartyMemberIcon(int nAccountHeroId) => Remove(m_dicPartyMemberIcons, nAccountHeroId);

    /// <summary>Of those who are in the hero's party now.</summary>
    public void AllRemovePartyMemberIcon()
    {
        foreach (var member in Hero.MyParty?.PartyMemberList ?? []) RemovePartyMemberIcon(member.AccountHeroId);
    }

    /// <summary>Also of a party that nobody remembers.</summary>
    public void ForgetParty()
    {
        foreach (long id in m_dicPartyMemberIcons.Keys) Remove(m_dicPartyMemberIcons, id);
    }

    /// <summary>Stands a marker on its feet, however the map is turned.</summary>
    protected static SceneObject Upright(SceneObject icon)
    {
        if (icon != null) icon.Rotation = Quaternion.Identity;
        return icon;
    }

    void AddOnce(Dictionary<long, SceneObject> icons, long id, string name, IconType type, Vector3 position)
    {
        if (icons.ContainsKey(id)) return;
        Keep(icons, id, name, AddIcon(type, m_rtrnfMapImage));
        Place(icons, id, position);
    }

    static void Keep(Dictionary<long, SceneObject> icons, long id, string name, SceneObject icon)
    {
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
        if (icons.Remove(id, out var icon)) icon.Destroy();
    }
}
