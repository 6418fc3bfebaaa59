#version 330
in vec2 spot;
in vec4 color;
#ifdef LETTERS
flat in float edge;           // seen where the distance is greater
#endif
uniform sampler2D picture;    // colours multiplied with their alpha
out vec4 result;

void main()
{
    vec4 seen = texture(picture, spot);
#ifdef LETTERS
    float soft = fwidth(seen.r) * 0.7;
    seen = vec4(smoothstep(edge - soft, edge + soft, seen.r));
#endif
    result = seen * color;
}
