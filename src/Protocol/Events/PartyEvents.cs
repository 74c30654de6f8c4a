namespace Zererizoz.Protocol;

// Coming together

public sealed partial class SEBPartyApplicationReceivedEventBody : SEBServerEventBody
{
    public long appId;
}

/// <summary>The player's hero is in, and this is the party.</summary>
public sealed partial class SEBPartyApplicationAcceptedEventBody : SEBServerEventBody
{
    public long partyInstanceId;
    public int masterId; // a hero
    public bool autoAccept;
    public int distributionType; // how drops are shared, 1 to 3; 3: by dice
    public PDPartyMember[] members;
}

public sealed partial class SEBPartyInviteEventBody : SEBServerEventBody
{
    public long partyInstanceId;
    public int masterId;
    public string masterName;
}

public sealed partial class SEBPartyInvitationRejectEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public string accountHeroName;
}

public sealed partial class SEBPartyMemberEnterEventBody : SEBServerEventBody
{
    public PDPartyMember member;
}

public sealed partial class SEBPartyMemberExitEventBody : SEBServerEventBody
{
    public int memberId; // a hero
    public int reason;
}

/// <summary>The player's hero was sent away.</summary>
public sealed partial class SEBPartyMemberBanishedEventBody : SEBServerEventBody;

public sealed partial class SEBPartyMasterChangedEventBody : SEBServerEventBody
{
    public int masterId; // a hero
}

public sealed partial class SEBPartySettingsChangeEventBody : SEBServerEventBody
{
    public bool autoAccept;
    public int distributionType; // how drops are shared, 1 to 3; 3: by dice
}

// On the way

public sealed partial class SEBPartyMemberMonsterKillEventBody : SEBServerEventBody
{
    public int memberId; // a hero
    public int monsterid; // counts for the hero's quests too
}

public sealed partial class SEBPartyDropObjectAcquiredEventBody : SEBServerEventBody
{
    public int memberId; // who got it
    public int diceNumber; // that member's, when dice decide
    public PDPartyAcquiredDropObject dropObject;
    public int myDiceNumber; // the player's own, when dice decide
}

/// <summary>A member came to where the player's hero is.</summary>
public sealed partial class SEBPartyMemberPlaceEnterEventBody : SEBServerEventBody
{
    public int memberId; // a hero
    public PDVector3 position;
}

public sealed partial class SEBPartyMemberPlaceExitEventBody : SEBServerEventBody
{
    public int memberId; // a hero
}

public sealed partial class SEBPartyMemberPositionChangedEventBody : SEBServerEventBody
{
    public int memberId; // a hero
    public PDVector3 position;
}
