/*
 * Defines the bodies for forming, joining, running and leaving a party. There are two ways in: an
 * application, named by an appId that PartyAccept or PartyReject then settles, and an invitation,
 * named by the party's own instance id. Replies that bring a hero into an existing party include
 * its master, settings and members, so no PartyMyParty request is needed after them.
 */
namespace Zererizoz.Protocol;

public sealed partial class PartyCreateCommandBody : CommandBody;
public sealed partial class PartyCreateResponseBody : ResponseBody
{
    public long instanceId;
    /// <summary>
    /// The command has no fields, so the starting settings are known only from this reply.
    /// </summary>
    public bool autoAccept;
    public int distributionType; // how loot is shared; 3: by dice
}

public sealed partial class PartyExitCommandBody : CommandBody;
public sealed partial class PartyExitResponseBody : ResponseBody;

public sealed partial class PartyApplyCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class PartyApplyResponseBody : ResponseBody
{
    public bool accepted; // joined at once; else appId names the waiting application
    public long appId;
    public long instanceId;
    public int masterId;
    public bool autoAccept;
    public int distributionType;
    public PDPartyMember[] members;
}

public sealed partial class PartyAcceptCommandBody : CommandBody
{
    public long appId;
}

public sealed partial class PartyAcceptResponseBody : ResponseBody;

public sealed partial class PartyRejectCommandBody : CommandBody
{
    public long appId;
}

public sealed partial class PartyRejectResponseBody : ResponseBody;

public sealed partial class PartyMyPartyCommandBody : CommandBody;
public sealed partial class PartyMyPartyResponseBody : ResponseBody
{
    /// <summary>
    /// No instance id is included here, so it has to be kept from the reply or invitation that
    /// brought the hero in.
    /// </summary>
    public int masterId;
    public bool autoAccept;
    public int distributionType;
    public PDPartyMember[] members;
}

public sealed partial class PartyBanishCommandBody : CommandBody
{
    public int targetMemberId;
}

public sealed partial class PartyBanishResponseBody : ResponseBody;

public sealed partial class PartyChangeMasterCommandBody : CommandBody
{
    public int targetMemberId;
}

public sealed partial class PartyChangeMasterResponseBody : ResponseBody;

public sealed partial class PartySettingsChangeCommandBody : CommandBody
{
    /// <summary>
    /// Both settings travel together, so send the current value of the one that stays. Changing
    /// only the sharing to dice in an auto-accepting party takes autoAccept true and
    /// distributionType 3; leaving the flag unset would send false.
    /// </summary>
    public bool autoAccept;
    public int distributionType;
}

public sealed partial class PartySettingsChangeResponseBody : ResponseBody;

public sealed partial class PartyInviteCommandBody : CommandBody
{
    /// <summary>
    /// Names a hero, not a member as banishing does, because the invited hero is not in the party
    /// yet.
    /// </summary>
    public int accountHeroId;
}

public sealed partial class PartyInviteResponseBody : ResponseBody
{
    public long partyInstanceId; // the inviter's party, made now if there was none
    public bool autoAccept;
    public int distributionType;
}

public sealed partial class PartyInvitationAcceptCommandBody : CommandBody
{
    public long partyInstanceId;
}

public sealed partial class PartyInvitationAcceptResponseBody : ResponseBody
{
    /// <summary>
    /// The party's instance id is not repeated; it is the one sent in the request.
    /// </summary>
    public int masterId;
    public bool autoAccept;
    public int distributionType;
    public PDPartyMember[] members;
}

public sealed partial class PartyInvitationRejectCommandBody : CommandBody
{
    public long partyInstanceId;
}

public sealed partial class PartyInvitationRejectResponseBody : ResponseBody;

public sealed partial class PartyApplicationListCommandBody : CommandBody;
public sealed partial class PartyApplicationListResponseBody : ResponseBody
{
    public PDPartyApplication[] apps;
}

public sealed partial class PartySurroundingPartyListCommandBody : CommandBody;
public sealed partial class PartySurroundingPartyListResponseBody : ResponseBody
{
    public PDPartyInstance[] partyInsts;
}

public sealed partial class PartySurroundingUserListCommandBody : CommandBody;
public sealed partial class PartySurroundingUserListResponseBody : ResponseBody
{
    public PDAccountHeroSimple[] users;
}
