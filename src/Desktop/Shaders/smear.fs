#version 330
in vec2 spot;
uniform sampler2D picture;
uniform float reach;
out vec4 result;

// Each point is smeared towards the middle, the further out the more. Alpha is its share in the result: the middle stays as it
// is, and as all this is coarse, a short reach shows little of it.
void main()
{
    vec3 sum = vec3(0);
    vec2 size = vec2(textureSize(picture, 0));
    for (int i = 1; i <= 7; i++) sum += texelFetch(picture, ivec2((spot + (0.5 - spot) * reach * float(i) / 7.0) * size), 0).rgb;
    float share = clamp(length((0.5 - spot) * vec2(1.0, 0.8)) * 4.0 - 1.0, 0.0, 1.0) * min(reach * 25.0, 1.0);
    result = vec4(sum / 7.0, share);
}
