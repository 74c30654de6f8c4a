/*
 * Puts a client scene together by hand, for tests that drive the hero, the camera and the
 * controller directly. The constructor loads texts and tables, connects, lays the ground, and then
 * adds the HUD, the view with its controller, the camera and the hero, in that order. Tests then
 * queue input or add monsters, let time pass with Frame, and read the outcome from Felt, Damages
 * and Heard.
 */
using System.Numerics;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A flat meadow to walk on, with the player's hero in its middle, the play camera, and what the hero needs of the HUD. The
/// server beside it only listens.
/// </summary>
sealed class PlayGround : IDisposable
{
    /// <summary>
    /// FlightHeight is also written into one byte of the height picture, so it can't go above 255.
    /// </summary>
    public const int HeroId = 7, FlightHeight = 50;
    const int Size = 100;

    /// <summary>
    /// Built once and shared by the grounds of a test run, while each ground hands its texts and
    /// tables to Config anew.
    /// </summary>
    static readonly GameData data = new(FrameClock.Start, []);

    readonly LinkedGame game = new();
    int monsterCount;

    public PlayGround(PlayerLocation location = PlayerLocation.Region)
    {
        Game.AddStateHooks(App);
        Config.LoadClientTexts(data.Texts.In(Language.English).SerializeBase64String());
        Config.ParseGameData(data.Tables);
        // The hero is described twice, here as the selected character and further down as the body
        // in the scene. Keep id, class, level and name alike in both.
        Config.SelectedPlayCharacter =
            new(new WPDAccountHero { accountHeroId = HeroId, heroId = 1, level = 30, name = "Mirabel" }) ;
        game.Connect();
        AddCeiling();

        // Two storeys over the same square: one to walk on at height 0, one to fly on at
        // FlightHeight.
        Navigation.Add(App.Scenes.Active, Storey(NavigationAreas.Walkable, 0));
        Navigation.Add(App.Scenes.Active, Storey(NavigationAreas.Flightable, FlightHeight));
        Hud = App.AddPlayScreen().MainCanvas;
        // NewController reads Kind, so the view is added to an inactive object and woken after
        // Kind is set. The controller can be fetched only after that.
        var view = new SceneObject("Scene") { Active = false }.Add<Meadow>();
        view.Kind = location;
        view.Object.Active = true;
        Controller = view.Controller;

        Eye = new SceneObject("Eye").Add<Camera>();
        Eye.IsMain = true;
        Camera = Eye.Object.Add<CameraControl>();
        Hero = App.Resources.Load<SceneObject>("Avatar/Player01").Copy().Get<CPlayerObject>();
        (Hero.Name, Hero.Id) = ("Player", HeroId);
        Controller.HeroManager[HeroId] = Hero;
        Hero.SetPlayer(new(new PDAccountHero { accountHeroId = HeroId, heroId = 1, level = 30, name = "Mirabel" }));
        Frame(3);
    }

    /// <summary>The ground is flat, but somewhere there is a mountain: heroes fly above it.</summary>
    void AddCeiling()
    {
        // A file of this kind becomes a picture of one pixel with an opacity of 50, which the
        // height map reads as a height. Its object stands at x = -100, outside the meadow that
        // reaches from -50 to 50, so the ground under the hero stays flat.
        App.AssetKinds.Add("heights", file => new Sprite(file.Name, new Texture(1, 1, [0, 0, 0, FlightHeight])));
        App.AddBundle("gui_map", "heights", ("HeightMap_", ""));
        new SceneObject("HeightMap_Zero").Position = new(-Size, 0, 0);
    }

    sealed class Meadow : InGame
    {
        public PlayerLocation Kind;

        protected override InGameController NewController() => new Ground(this, Kind);
    }

    /// <summary>
    /// Notes a blow before the base class applies it. Both lists grow together, so the same index
    /// means the same blow: a hpDamage of 30 with 5 added stands in Damages as 35.
    /// </summary>
    sealed class Ground : InGameController
    {
        public readonly List<SEBHeroHitEventBody> Felt = [];
        public readonly List<int> Damages = [];

        public Ground(InGame view, PlayerLocation location) : base(view) => Location = location;

        public override void HandlePlayerHitResult(SEBHeroHitEventBody body, int nAddDamage)
        {
            Felt.Add(body);
            Damages.Add(body.hitResult.hpDamage + nAddDamage);
            base.HandlePlayerHitResult(body, nAddDamage);
        }
    }

    /// <summary>
    /// The flags belong to cells and the heights to their corners, hence one more per side: 100 by
    /// 100 cells have 101 by 101 corners. The grid begins at -50, which puts its middle at the
    /// origin.
    /// </summary>
    public static NavigationMap Storey(NavigationAreas area, float height) =>
        new(area, new(-Size / 2), 1, Size, Size, [.. Enumerable.Repeat(true, Size * Size)], [.. Enumerable.Repeat(height, (Size + 1) * (Size + 1))]);

    public App App => game.App;
    public InGameController Controller { get; }

    /// <summary>The results of blows on heroes that have been applied, and how much each took off the bars.</summary>
    public List<SEBHeroHitEventBody> Felt => ((Ground)Controller).Felt;
    public List<int> Damages => ((Ground)Controller).Damages;

    public SceneObject Hud { get; }
    public Camera Eye { get; }
    public CameraControl Camera { get; }
    public CPlayerObject Hero { get; }
    public PlayerControl Control => Hero.Control;

    /// <summary>Something that can be hit.</summary>
    public CMonsterObject AddMonster(float x, float z, int hp = 100)
    {
        // The monster isn't entered in the controller's MonsterManager; a test in which the
        // controller has to find it by id does that itself. Ids count up from 1.
        var monster =
            new SceneObject("monster") { Tag = "Mob", Layer = Layers.Mob, Position = new(x, 0, z) }.Add<CapsuleCollider>().Object.Add<CMonsterObject>();
        monster.InstanceId = ++monsterCount;
        monster.Record = new(new PDContinentMonsterInstance
        {
            instanceId = monsterCount, monsterId = 1, nameKey = data.Tables.monsters[0].nameKey, hp = hp, maxHP = hp,
        });
        return monster;
    }

    public void Frame(int count = 1) => game.Frame(count);

    /// <summary>The client events that the server heard since it was asked last.</summary>
    public ClientEventName[] Heard()
    {
        // The names are copied into an array before the list is cleared; a lazy query would find
        // nothing left.
        var names = game.Received.Where(message => message.Code == 1).Select(message => (ClientEventName)Envelope.NameOf(message)).ToArray();
        game.Received.Clear();
        return names;
    }

    /// <summary>Those of one kind among them. They stay heard.</summary>
    public T[] Heard<T>() where T : CEBClientEventBody, new() =>
        [.. game.Received.Where(message => message.Code == 1 && Envelope.NameOf(message) == (short)new T().Name).Select(Envelope.EventBody<T>)];

    // --- The player ---

    Vector2 StickMiddle => Hud.Need("JoystickImg").Rectangle is var stick ? stick.ToScreen(stick.Area.Center) : default;

    /// <param name="angle">from 0, which is right, counter-clockwise.</param>
    public void HoldStick(float angle)
    {
        // The pointer goes down in the middle of the stick and is then dragged 100 pixels: angle 0
        // adds (100, 0), angle 90 adds (0, 100). This only queues input, so it takes a Frame to
        // act, and the stick stays held until ReleaseStick.
        App.Input.Add(new(InputKind.PointerDown, StickMiddle));
        App.Input.Add(new(InputKind.PointerMove, StickMiddle + 100 * new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180))));
    }

    public void ReleaseStick() => App.Input.Add(new(InputKind.PointerUp, StickMiddle));

    public void Dispose() => game.Dispose();
}
