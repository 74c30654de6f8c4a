namespace Zererizoz.Protocol;

// The families of everything that travels. Their members come from the codec and from generated code.

public abstract partial class Body;
public abstract partial class CommandBody : Body;
public abstract partial class ResponseBody : Body;
public abstract partial class SEBServerEventBody : Body;
public abstract partial class CEBClientEventBody : Body;

/// <summary>A record nested in the bodies of the realtime protocol.</summary>
public abstract partial class PDPacketData;

/// <summary>A record of the downloaded game data, the client texts or a hero's snapshot.</summary>
public abstract partial class WPDPacketData;
