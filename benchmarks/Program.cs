namespace Zererizoz.Benchmarks;

static class Program
{
    static int Main() => 0;
}
