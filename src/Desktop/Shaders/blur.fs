#version 330
in vec2 spot;
uniform sampler2D picture;
uniform float reach;
out vec4 result;

// Each point is smeared towards the middle, the further out the more; the middle stays as it is.
void main()
{
    vec2 way = 0.5 - spot;
    vec3 color = texture(picture, spot).rgb;
    float share = clamp(length(way * vec2(1.0, 0.8)) * 4.0 - 1.0, 0.0, 1.0);
    if (share > 0.0)
    {
        vec3 sum = vec3(0);
        for (int i = 1; i <= 7; i++) sum += texture(picture, spot + way * reach * float(i) / 7.0).rgb;
        color = mix(color, sum / 7.0, share);
    }
    result = vec4(color, 1);
}
