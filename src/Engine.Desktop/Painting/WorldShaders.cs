namespace Zererizoz.Engine.Desktop;

/// <summary>
/// How the world's surfaces look. Light is worked out for each corner, since shapes have few of them, and air for each
/// pixel, since a piece of ground may reach from here to the horizon.
/// </summary>
static class WorldShaders
{
    /// <summary>A mesh that moves as one has one place, a skinned one a place for each bone.</summary>
    public static string Mesh(int places) => $$"""
        #version 330
        layout(location = 0) in vec3 point;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec3 normal;
        layout(location = 3) in vec4 color;
        layout(location = 4) in vec4 bones;
        layout(location = 5) in vec4 weights;
        uniform mat4 places[{{places}}];
        uniform mat4 toScreen;
        uniform vec3 sunDirection;
        uniform vec3 sun;
        uniform vec3 shade;
        uniform vec4 materialColor;
        uniform vec4 textureArea;
        uniform float isLit;
        out vec2 place;
        out vec4 tint;
        out float distance;
        void main()
        {
            mat4 toWorld = {{(places == 1 ? "places[0]" : """
                places[int(bones.x)] * weights.x + places[int(bones.y)] * weights.y
                    + places[int(bones.z)] * weights.z + places[int(bones.w)] * weights.w
                """)}};
            vec3 outwards = normalize((vec4(normal, 0.0) * toWorld).xyz);
            vec3 light = shade * (0.8 + 0.2 * outwards.y);
            // The sun reaches a little round the corner, and gives at most the surface's own colour.
            light += sun * (1.0 - light) * max(0.25 - 0.75 * dot(outwards, sunDirection), 0.0);
            tint = vec4(color.rgb * color.a, color.a) * materialColor;
            tint.rgb *= mix(vec3(1.0), light, isLit);
            place = texturePoint * textureArea.xy + textureArea.zw;
            gl_Position = vec4(point, 1.0) * toWorld * toScreen;
            distance = gl_Position.w;
        }
        """;

    public const string Particle = """
        #version 330
        layout(location = 0) in vec3 point;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec4 color;
        uniform mat4 toScreen;
        out vec2 place;
        out vec4 tint;
        out float distance;
        void main()
        {
            tint = color;
            place = texturePoint;
            gl_Position = vec4(point, 1.0) * toScreen;
            distance = gl_Position.w;
        }
        """;

    public const string Surface = """
        #version 330
        uniform sampler2D picture;
        uniform vec3 glow;
        uniform float hides;
        uniform vec3 fog;
        uniform vec2 fogReach;
        in vec2 place;
        in vec4 tint;
        in float distance;
        out vec4 color;
        void main()
        {
            color = texture(picture, place) * tint;
            color.rgb += glow * color.a;
            color.rgb = mix(color.rgb, fog * color.a * hides, clamp((distance - fogReach.x) * fogReach.y, 0.0, 1.0));
            color.a *= hides;
        }
        """;

    /// <summary>One triangle that covers the whole view, behind everything.</summary>
    public const string SkyCorner = """
        #version 330
        uniform vec3 ahead;
        uniform vec3 across;
        uniform vec3 upwards;
        out vec3 way;
        void main()
        {
            vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
            way = ahead + across * corner.x + upwards * corner.y;
            gl_Position = vec4(corner, 1.0, 1.0);
        }
        """;

    public const string Sky = """
        #version 330
        uniform vec3 top;
        uniform vec3 bottom;
        uniform vec3 fog;
        uniform vec3 sun;
        uniform vec3 sunDirection;
        in vec3 way;
        out vec4 color;
        void main()
        {
            vec3 direction = normalize(way);
            vec3 sky = mix(mix(fog, bottom, clamp(direction.y * 12.0, 0.0, 1.0)), top, smoothstep(0.0, 0.6, direction.y));
            float near = max(-dot(direction, sunDirection), 0.0);
            near *= near;
            near *= near;
            near *= near;
            color = vec4(sky + sun * (0.12 * near + 0.3 * near * near * near * near), 1.0);
        }
        """;
}
