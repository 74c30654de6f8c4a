/*
 * Shows one scene as a large map and lets the player pick a destination on it. SetUp fits the
 * picture into MapArea, marks the continent's places and, if the hero is in this scene, loads him
 * and starts the drawing of his way. Frame then follows the hero and watches the path, while a tap
 * on a walkable colour raises OnClickMap with a world position.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The large map of one scene: what is there, where the hero is and the way he goes. A tap on open ground names a destination.</summary>
public sealed partial class MapViewPopup : MapView, IClickHandler
{
    static readonly Color WalkableColor = new(134, 118, 93, 154);

    /// <summary>The scene's name, and where in it the player wants to go.</summary>
    public readonly Signal<string, Vector3> OnClickMap = new();

    bool isHeroHere;
    PlayerControl control;

    protected override SceneObject HeroGround => MapGround;

    protected override void SetUp()
    {
        // Must come before any marker: AddIcon divides by this scale to keep markers at their own
        // size. A picture 1200 wide in an area of 600 gets 0.5, and its markers 2.
        if (MapPicture.Sprite != null) MapGround.LocalScale = new(MapArea.RealSize / MapPicture.Rectangle.RealSize, 1);
        var continent = ContinentOf(SceneName);
        // A scene without a continent counts as the one the hero is in.
        isHeroHere = continent == null || continent.ContinentId == Hero.ContinentId;
        if (continent != null) MarkPlaces(continent);
        if (isHeroHere) LoadHero();
        StartDrawPath();
    }

    /// <returns>null for the scenes of play modes. Those of flight dungeons are numbered like regions.</returns>
    static Continent ContinentOf(string scene) =>
        scene == "Town" || scene.Split('_') is [not "flydg", _] ? Config.ContinentList.Find(FieldScene.ContinentOf(scene)) : null;

    void LoadHero()
    {
        var hero = InGameController.Inst?.FindPlayer();
        if (hero == null) return;
        (control, heroAgent) = (hero.Control, hero.Agent);
        AddPlayerIcon(hero.Position, hero.Object.Angles.Y);
    }

    void MarkPlaces(Continent continent)
    {
        foreach (var monster in continent.MonstersOnMap)
        {
            AddMonsterIcon(monster.MonsterCharacterId, new(monster.XPosition, monster.YPosition, monster.ZPosition));
            Label(MonsterIcons, monster.MonsterCharacterId, monster.Name);
        }
        // Without a main quest the compared id is null, which equals no NpcId, so nobody gets the
        // mark.
        foreach (var npc in continent.NpcList)
            AddNpcIcon(npc.NpcId, new(npc.XPosition, npc.YPosition, npc.ZPosition), npc.NpcId == Hero.MainQuest?.CompleteNpcId);
        foreach (var portal in continent.PortalList)
        {
            AddPortalIcon(portal.PotalId, new(portal.StartXPosition, portal.StartYPosition, portal.StartZPosition));
            Label(PortalIcons, portal.PotalId, portal.Name);
        }
        foreach (var place in Config.LinkPlaceList.Where(place => place.ContinentId == continent.ContinentId))
        {
            AddAirPortalIcon(place.PlaceId, new(place.XPosition, place.YPosition, place.ZPosition));
            Label(AirPortalIcons, place.PlaceId, place.Name);
        }
        foreach (var member in Hero.MyParty?.PartyMemberList ?? [])
        {
            if (member.AccountHeroId == Hero.CharacterAccountId || !member.IsSamePlace) continue;
            AddPartyMemberIcon(member.AccountHeroId, member.position);
            Label(PartyMemberIcons, member.AccountHeroId, member.Name);
        }
        // AddPartyMemberIcon arranges names before Label has written the new one, so a last pass
        // is needed.
        ArrangeNames();
    }

    public override void UpdatePartyMemberIcon(int accountHeroId, Vector3 position)
    {
        base.UpdatePartyMemberIcon(accountHeroId, position);
        ArrangeNames();
    }

    /// <summary>Each name stands above its mark, or on another side where it crosses less.</summary>
    void ArrangeNames()
    {
        const float lineHeight = 22;
        // Order is precedence: NPC names choose their side first, and each later name avoids those
        // already set down.
        SceneObject[] icons = [.. new[] { NpcIcons, PortalIcons, AirPortalIcons, MonsterIcons, PartyMemberIcons }.SelectMany(kind => kind.Values)];
        List<Area> taken = [.. icons.Select(icon => AreaAt(PlaceOf(icon), icon.Rectangle.RealSize))];
        foreach (var icon in icons)
        {
            var name = icon.Need<Text>("Text");
            if (name.Content == "") continue;
            Vector2 size = new(name.PreferredWidth, lineHeight), reach = (icon.Rectangle.RealSize + size) / 2;
            // Above comes first because MinBy keeps the first of equals. A mark of 20 by 20 with a
            // name 60 wide has a reach of (40, 21).
            Vector2[] sides = [new(0, reach.Y), new(0, -reach.Y), new(reach.X, 0), new(-reach.X, 0)];
            var side = sides.MinBy(side => taken.Sum(other => SizeOf(AreaAt(PlaceOf(icon) + side, size).Overlap(other))));
            name.Rectangle.AnchoredPosition = new(side, 0);
            taken.Add(AreaAt(PlaceOf(icon) + side, size));
        }

        // The marks keep their size, however large the picture is.
        Vector2 PlaceOf(SceneObject icon) => new Vector2(icon.LocalPosition.X, icon.LocalPosition.Y) * MapGround.LocalScale.X;
        static Area AreaAt(Vector2 middle, Vector2 size) => new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        static float SizeOf(Area area) => area.Width * area.Height;
    }

    /// <summary>
    /// The marker must have been added before; the indexer throws for an unknown id.
    /// </summary>
    static void Label(Dictionary<long, SceneObject> icons, long id, string name) => icons[id].Need<Text>("Text").Content = name;

    protected override void ShowHeroAt(Vector3 position) => Place(PlayerIcon, OnMap(position));

    protected override void Frame()
    {
        if (!IsInitialized || control == null) return;
        UpdatePlayerIcon(control.Position, control.Object.Angles.Y);
        if (isPathShown) WatchPath();
    }

    // --- Taps ---

    void IClickHandler.Click(PointerEvent e)
    {
        var point = MapGround.Rectangle.ToLocal(e.Point);
        if (!IsWalkable(MapPicture.Sprite, point)) return;
        // Undoes OnMap: with an offset of 1160, pixel 20 gives (1160 + 20 / 0.5) / 4 = 300. The
        // height is sent as 0.
        OnClickMap.Raise(SceneName, MapViewUtil.ToWorldPosition(point, MapOffset, 0, CorrectionScale, PixelsPerUnit));
        // Has the way redrawn 0.1 seconds from now instead of at the next regular repaint.
        ExpectPath();
    }

    /// <summary>A picture tells by its colours where one can walk. Without one, and beside it, nobody can.</summary>
    public static bool IsWalkable(Sprite picture, Vector2 mapPosition)
    {
        if (picture?.Texture is not { } texture) return false;
        // Map positions count upwards from the middle, rows downwards from the top: in a height of
        // 512, y 0 falls on row 255.
        int column = (int)MathF.Round(mapPosition.X + texture.Width / 2f), row = texture.Height - 1 - (int)MathF.Round(mapPosition.Y + texture.Height / 2f);
        // As uint a negative index becomes huge, so one comparison checks both ends.
        return (uint)column < (uint)texture.Width && (uint)row < (uint)texture.Height && IsWalkable(texture.ColorAt(column, row));
    }

    public static bool IsWalkable(Color color)
    {
        const int tolerance = 5;
        int red = color.R - WalkableColor.R, green = color.G - WalkableColor.G, blue = color.B - WalkableColor.B;
        // Not a plain box around the colour: too much red or too little blue rules a point out
        // alone, too little red only with too much green, too little green only with too much
        // blue. With the other two exact, red 139 passes and 140 fails. Alpha is not compared.
        return (red, green, blue) is not ((> tolerance, _, _) or (< -tolerance, > tolerance, _) or (_, < -tolerance, > tolerance) or (_, _, < -tolerance));
    }
}
