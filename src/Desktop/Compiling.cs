using System.Reflection;
using System.Runtime.CompilerServices;

namespace FiveLanes.Desktop;

/// <summary>
/// Turns the game's code into machine code while the title shows. Left alone this happens when something is first called: the
/// start of the first race, its first crash and its first boost would each hold up a picture.
/// </summary>
static class Compiling
{
    public static void Start(params Assembly[] code) =>
        new Thread(() => Compile(code)) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "compiling" }.Start();

    static void Compile(Assembly[] code)
    {
        foreach (var type in code.SelectMany(part => part.DefinedTypes))
        {
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate))) continue;
            foreach (var method in type.DeclaredMethods.Concat<MethodBase>(type.DeclaredConstructors))
            {
                if (method.IsAbstract || method.ContainsGenericParameters) continue;
                try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
                catch (Exception) { /* Its first call will report it. */ }
            }
        }
    }
}
