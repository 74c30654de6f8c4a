namespace Zererizoz;

static class Program
{
    static int Main() => 0;
}
