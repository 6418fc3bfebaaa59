using System.Diagnostics;
using System.Numerics;

namespace FiveLanes.Races;

/// <summary>The words behind a program's name. Who mistypes one reads in a line what is wanted there.</summary>
static class Words
{
    public static T Number<T>(string word, string what, T least) where T : INumber<T> =>
        T.TryParse(word, null, out var number) && number >= least ? number : throw Refuse($"\"{word}\" stands where a number of {what} belongs, at least {least}");

    public static T Choose<T>(string word, IEnumerable<T> things, Func<T, string>? name = null) where T : notnull
    {
        name ??= thing => thing.ToString()!;
        foreach (var thing in things)
            if (name(thing) == word) return thing;
        throw Refuse($"\"{word}\" is none of {string.Join(", ", things.Select(name))}");
    }

    /// <summary>Ends the program.</summary>
    public static Exception Refuse(string why)
    {
        Console.Error.WriteLine(why);
        Environment.Exit(1);
        return new UnreachableException();
    }
}
