namespace Zererizoz.Client;

public partial class TaskEntry;
