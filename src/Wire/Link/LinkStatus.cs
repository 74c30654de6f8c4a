namespace Zererizoz.Wire;

/// <summary>What a link tells about itself. The game compares the numbers and shows the names.</summary>
public enum LinkStatus
{
    SecurityExceptionOnConnect = 1022,

    /// <summary>Nobody answered, or not in this protocol.</summary>
    ExceptionOnConnect = 1023,

    /// <summary>The server greeted back: messages can travel.</summary>
    Connect = 1024,

    /// <summary>The link ended, and nobody said why.</summary>
    Disconnect = 1025,

    Exception = 1026,
    QueueOutgoingReliableWarning = 1027,
    QueueOutgoingUnreliableWarning = 1029,

    /// <summary>More waits to be sent than can be kept.</summary>
    SendError = 1030,

    QueueOutgoingAcksWarning = 1031,
    QueueIncomingReliableWarning = 1033,
    QueueIncomingUnreliableWarning = 1035,
    QueueSentWarning = 1037,

    /// <summary>What arrived can't be understood.</summary>
    ExceptionOnReceive = 1039,

    /// <summary>The other end was silent for too long.</summary>
    TimeoutDisconnect = 1040,

    DisconnectByServer = 1041,
    DisconnectByServerUserLimit = 1042,
    DisconnectByServerLogic = 1043,
    EncryptionEstablished = 1048,
    EncryptionFailedToEstablish = 1049,
}

/// <summary>Why a server ends a link. The client hears it as the status of the same name.</summary>
public enum DisconnectReason : byte { ByServer, UserLimit, Logic }

/// <summary>How much a debug line matters.</summary>
public enum DebugLevel { OFF, ERROR, WARNING, INFO, ALL }
