namespace Zererizoz.Client;

// Who is in the hero's guild.
public partial class GameUIController
{
    public void SendGuildRequestGuildMemberList() => SendGenericCommand(new GuildRequestGuildMemberListCommandBody());

    public void ResponseGuildRequestGuildMemberList(GuildRequestGuildMemberListResponseBody body)
    {
        if (Hero.Guild is not { } guild) return;
        guild.GuildMemberList =
            [.. body.guildMembers.Select(member => new GuildMember { AccountHeroId = member.accountHeroId, Grade = member.guildMemberGrade })];
        if (guild.GuildMemberGrade == 0 && guild.GuildMemberList.Find(member => member.AccountHeroId == Hero.CharacterAccountId) is { } own)
        {
            guild.GuildMemberGrade = own.Grade;
            Log.Info($"GuildMemberGrade : {own.Grade}");
        }
        _view.UpdateGuildRequestGuildMemberList();
    }

    /// <summary>The server knows of no guild that the hero is in.</summary>
    public void GuildException()
    {
        Hero.Guild = null;
        _view.GuildException();
    }
}

sealed class GuildRequestGuildMemberListHandler(GameUIController ui)
    : ReplyHandler<GuildRequestGuildMemberListResponseBody>(ui.ResponseGuildRequestGuildMemberList, refused: Only(ui.GuildException, 101));
