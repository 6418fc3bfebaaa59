namespace FiveLanes.Game;

/// <summary>What a scripted monster is doing.</summary>
public enum MonState { None, Idle, Attacked, BeAttacked, Die, MoveAttack, MoveIdle, RotationIdle, CloseTo, KeepAway }

/// <summary>Types of a monster's steps, see <see cref="MonIntellAction"/>.</summary>
public enum MonEditor { None, Attack1, Attack2, Attack3, BeHit, Die, Stand, Taunt, CloseTo, KeepAway, MoveAttack, MoveIdle, RotationIdle }
