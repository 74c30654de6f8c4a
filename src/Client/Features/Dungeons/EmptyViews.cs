namespace Zererizoz.Client;

// The views that the dungeons' scenes name.
public sealed partial class Dungeon : InGame;
public sealed partial class ExpDungeonView : InGame;
public sealed partial class GoldDungeonView : InGame;
