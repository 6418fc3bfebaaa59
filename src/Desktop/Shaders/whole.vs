#version 330
uniform float upright;        // 1 to the window, -1 into a texture
out vec2 spot;                // (0, 0) upper left

// One triangle over everything.
void main()
{
    spot = vec2(gl_VertexID == 1 ? 2.0 : 0.0, gl_VertexID == 2 ? 2.0 : 0.0);
    gl_Position = vec4(spot.x * 2.0 - 1.0, (1.0 - spot.y * 2.0) * upright, 0, 1);
}
