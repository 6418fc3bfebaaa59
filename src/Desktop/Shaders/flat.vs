#version 330
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec2 vertexSpot;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in float vertexEdge;
uniform vec4 view[4];
out vec2 spot;
out vec4 color;
flat out float edge;

void main()
{
    spot = vertexSpot;
    color = vec4(vertexColor.rgb * vertexColor.a, vertexColor.a);
    edge = vertexEdge;
    gl_Position = mat4(view[0], view[1], view[2], view[3]) * vec4(vertexPlace, 1);
}
