namespace FiveLanes.Game;

/// <summary>Dates as the saves hold them: "2/23/2016 7:59:57 PM", to the second.</summary>
public static class DateText
{
    const string Form = "M/d/yyyy h:mm:ss tt";

    public static string Of(DateTime date) => date.ToString(Form);

    /// <summary>Null for an empty or unreadable text.</summary>
    public static DateTime? Read(string? text) =>
        DateTime.TryParse(text, out var date) ? date : null;

    /// <summary>Whether the text holds a date of this very day; never for an empty text.</summary>
    public static bool IsDay(string? text, DateTime day) => Read(text)?.Date == day.Date;

    /// <summary>Whether a date lies in another month than the text's; also for an empty text, or when the clock was ahead.</summary>
    public static bool IsOtherMonth(DateTime date, string? text) =>
        Read(text) is not { } last || (date.Year, date.Month) != (last.Year, last.Month);
}
