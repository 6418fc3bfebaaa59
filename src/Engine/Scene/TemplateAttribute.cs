namespace FiveLanes.Engine;

/// <summary>
/// Marks a property that templates may set and that a copy takes over. Public fields count without it. Everything else starts
/// again in a copy, also what holds another class, such as a Texture, a Sound or an Action.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class TemplateAttribute : Attribute;

/// <summary>Marks a public field that templates don't set and copies don't take over.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OwnAttribute : Attribute;
