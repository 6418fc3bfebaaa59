using System.Runtime.CompilerServices;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>
/// Vertices that change with every picture. They are written where the card can't still be reading those of earlier pictures.
/// </summary>
sealed unsafe class VertexBuffer
{
    /// <summary>Number of pictures by which a card may lag behind.</summary>
    const int Turns = 3;

    readonly (uint Id, int Size)[] buffers = new (uint, int)[Turns];
    int turn;

    public void Fill<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        turn = (turn + 1) % Turns;
        ref var buffer = ref buffers[turn];
        var need = data.Length * Unsafe.SizeOf<T>();
        if (need > buffer.Size)
        {
            if (buffer.Id != 0) Rlgl.UnloadVertexBuffer(buffer.Id);
            buffer.Size = Math.Max(need * 2, 4096);
            buffer.Id = Rlgl.LoadVertexBuffer(null, buffer.Size, true);
        }
        if (need == 0) return;
        Bind();
        fixed (T* first = data) Rlgl.UpdateVertexBuffer(buffer.Id, first, need, 0);
    }

    public void Bind() => Rlgl.EnableVertexBuffer(buffers[turn].Id);
}
