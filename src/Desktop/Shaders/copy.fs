#version 330
uniform sampler2D picture;
uniform vec3 corner;          // its lower left in the window
out vec4 result;

void main()
{
    result = texelFetch(picture, ivec2(gl_FragCoord.xy - corner.xy), 0);
}
