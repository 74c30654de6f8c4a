/*
 * Compares what the game can send and receive with what the realm plays and what the game's
 * handlers take. Nothing is listed by hand except the unheeded events: commands are found through
 * the type references in the game's compiled file, and handlers through reflection over their base
 * types. A new command or event is therefore checked as soon as it exists.
 */
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Protocol.ServerEventName;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever one side says, the other has somebody who takes it.</summary>
public sealed class HandlerTests
{
    /// <summary>A server may send these, and the game lets them pass on purpose.</summary>
    static readonly ServerEventName[] unheeded =
    [
        kEvent_None, kEvent_InventorySlotExtended, kEvent_WarehouseSlotExtended, kEvent_BossAnnihilationOpened, kEvent_SoldMarketProduct, kEvent_LevelUpPet,
        kEvent_WorldBuffUpdated,
        // No way leads into the battlefield of classes.
        kEvent_JobBattlefieldStart, kEvent_JobBattlefieldMemberPointChanged, kEvent_JobBattlefieldCompleted, kEvent_JobBattlefieldWinnerChange,
        kEvent_JobBattlefieldWinnerBuffStart,
    ];

    [Fact]
    public void The_realm_plays_every_command_that_the_game_can_send()
    {
        using var realm = new Realm(StartedGame.RealmOptions);
        Assert.All(Sendable(), name => Assert.True(realm.Commands.Plays(name), $"{name}"));
    }

    [Fact]
    public void The_realm_answers_every_question_to_the_web_servers()
    {
        using var realm = new Realm(StartedGame.RealmOptions);
        using var app = new App();
        Assert.Empty(Unplayed(typeof(GateServerCommand<>), realm.Web.Gate));
        Assert.Empty(Unplayed(typeof(AuthServerCommand<>), realm.Web.Auth));
        Assert.Empty(Unplayed(typeof(GameServerCommand<>), realm.Web.Game));

        static IEnumerable<string> Unplayed(Type family, WebCommands server)
        {
            // The bases are constructed types such as GateServerCommand<T>, which don't equal the
            // open type in family, so they are matched by Name, which is the same for both.
            var kinds = family.Assembly.GetTypes().Where(type => !type.IsAbstract && BasesOf(type).Any(kin => kin.Name == family.Name)).ToList();
            // Without this, a search that finds no kinds would pass as if all were played.
            Assert.NotEmpty(kinds);
            return kinds.Select(kind => ((JsonCommand)Activator.CreateInstance(kind)).Command).Where(name => !server.Plays(name));
        }
    }

    [Fact]
    public void Every_command_that_the_game_can_send_has_a_handler_for_its_reply() =>
        Assert.Empty(Sendable().Except(BodiesOf<PeerOperationHandler, ResponseBody>().Select(body => body.Name)));

    /// <summary>
    /// The equality works both ways: it fails for an event that has neither handler nor entry in
    /// unheeded, and also for an entry that has got a handler. Order is needed because the values
    /// of the enum come sorted.
    /// </summary>
    [Fact]
    public void Every_event_has_a_handler_unless_it_is_unheeded() =>
        Assert.Equal(unheeded.Order(), Enum.GetValues<ServerEventName>().Except(BodiesOf<PeerEventHandler, SEBServerEventBody>().Select(body => body.Name)));

    /// <summary>The commands whose bodies the game's compiled code refers to.</summary>
    static List<ClientCommandName> Sendable()
    {
        // Reflection doesn't list the types that an assembly refers to, so they are read from the
        // metadata of its file.
        using var file = new PEReader(File.OpenRead(typeof(GameUI).Assembly.Location));
        var code = file.GetMetadataReader();
        var used = code.TypeReferences.Select(type => code.GetString(code.GetTypeReference(type).Name)).ToHashSet();
        var bodies = typeof(CommandBody).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && used.Contains(type.Name) && type.IsSubclassOf(typeof(CommandBody)));
        var names = bodies.Select(type => ((CommandBody)Activator.CreateInstance(type)).Name).Order().ToList();
        // One command that must be among them shows that the scan found something; an empty list
        // would let both tests that use it pass.
        Assert.Contains(ClientCommandName.kCommand_EquipGear, names);
        return names;
    }

    /// <summary>A handler names the body that it is for. One that takes no controller is added by none.</summary>
    static IEnumerable<TBody> BodiesOf<THandler, TBody>() =>
        from handler in typeof(THandler).Assembly.GetTypes()
        where !handler.IsAbstract && handler.IsSubclassOf(typeof(THandler))
        where !handler.GetConstructors()[0].GetParameters()[0].ParameterType.IsSubclassOf(typeof(Delegate))
        where BodyOf(handler) != null
        select (TBody)Activator.CreateInstance(BodyOf(handler));

    /// <returns>null for a handler that no message has yet.</returns>
    internal static Type BodyOf(Type handler) => BasesOf(handler).FirstOrDefault(type => type.IsGenericType)?.GetGenericArguments()[0];

    /// <summary>
    /// Starts with the type itself and climbs to object. BodyOf relies on this order, since it
    /// takes the first generic type on the way, the one nearest to the handler.
    /// </summary>
    internal static IEnumerable<Type> BasesOf(Type type)
    {
        for (; type != null; type = type.BaseType) yield return type;
    }
}
