#version 330
in vec2 spot;
uniform int step;             // 0 blur, 1 how soft by the depth, 2 the result
uniform vec3 offset;          // from point to point of a blur, in shares of the picture
uniform vec3 range;           // of the depth: nearest, farthest
uniform sampler2D picture, blurred, depth;
out vec4 result;

// Shares of the farthest distance: up to the first all is sharp, from the second on all is soft.
const float Sharp = 0.025, Soft = 0.12;

void main()
{
    if (step == 0)
    {
        result = texture(picture, spot) * 0.4;
        for (int side = -1; side <= 1; side += 2)
            result += texture(picture, spot + offset.xy * float(side)) * 0.2 + texture(picture, spot + offset.xy * float(side) * 2.0) * 0.1;
    }
    else if (step == 1) result = vec4(smoothstep(Sharp, Soft, range.x / (range.y - texture(depth, spot).r * (range.y - range.x))));
    else
    {
        // Where the softness was smeared over a border, the near side stays sharp.
        float share = clamp(texture(depth, spot).r * 2.0 - 1.0, 0.0, 1.0);
        result = vec4(mix(texture(picture, spot).rgb, texture(blurred, spot).rgb, share), 1);
    }
}
