#version 330
in vec2 spot;
in vec4 color;
flat in float edge;           // 0: a picture, else text: seen where its distance is greater
uniform sampler2D picture;    // colours multiplied with their alpha
out vec4 result;

void main()
{
    // Rather the sharper copy of two.
    vec4 seen = texture(picture, spot, -0.6);
    if (edge > 0.0)
    {
        float soft = fwidth(seen.r) * 0.7;
        seen = vec4(smoothstep(edge - soft, edge + soft, seen.r));
    }
    result = seen * color;
}
