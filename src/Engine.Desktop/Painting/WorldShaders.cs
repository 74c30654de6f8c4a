using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>What a mesh's program must be able to do. Without a graphics card every line costs, so each gets no more than it needs.</summary>
[Flags]
enum Needs { Nothing = 0, Bones = 1, Picture = 2, Soil = 4, Rim = 8, SceneryShadows = 16, FigureShadows = 32 }

/// <summary>
/// How the world's surfaces look. Light is worked out for each corner, since shapes have few of them; shadows, the edges of
/// ways and the air for each pixel.
/// </summary>
static class WorldShaders
{
    public static ShaderProgram ForMeshes(GL gl, Needs needs) => new(gl, Head(needs) + Corners + MeshCorner, Head(needs) + MeshPixel);

    /// <summary>Paints depths alone.</summary>
    public static ShaderProgram ForShadows(GL gl, Needs needs) => new(gl,
        Head(needs) + Corners + "void main() { gl_Position = vec4(point, 1.0) * toWorld() * toScreen; }", Head(needs) + "void main() { }");

    public static ShaderProgram ForParticles(GL gl) => new(gl, ParticleCorner, Head(Needs.Nothing) + ParticlePixel);

    static string Head(Needs needs) => $"#version 330\n#define MostBones {Mesh.MostBones}\n#define MostLamps {WorldPass.MostLamps}\n"
        + string.Concat(from need in Enum.GetValues<Needs>() select $"#define {need} {((needs & need) != 0 ? 1 : 0)}\n");

    const string Corners = """
        layout(location = 0) in vec3 point;
        uniform mat4 toScreen;
        #if Bones
        layout(location = 4) in vec4 bones;
        layout(location = 5) in vec4 weights;
        uniform mat4 places[MostBones];
        // A skirt follows three bones, and nothing more.
        mat4 toWorld() { return places[int(bones.x)] * weights.x + places[int(bones.y)] * weights.y + places[int(bones.z)] * weights.z; }
        #else
        uniform mat4 places[1];
        mat4 toWorld() { return places[0]; }
        #endif

        """;

    const string MeshCorner = """
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec3 normal;
        layout(location = 3) in vec4 color;
        layout(location = 6) in vec4 coverColor;
        uniform vec3 eye, sunDirection, sun, shade;
        uniform vec4 materialColor, textureArea;
        uniform float isLit, foot;
        uniform mat4 toShadows;
        uniform int lampCount;
        uniform vec4 lampPlaces[MostLamps], lampColors[MostLamps];
        out vec4 tint, cover, shadowPlace;
        out vec3 sunny, light;
        out vec2 place;
        out float height;

        vec3 lamplight(vec3 at, vec3 outwards)
        {
            vec3 sum = vec3(0.0);
            for (int i = 0; i < lampCount; i++)
            {
                vec3 way = (lampPlaces[i].xyz - at) * lampPlaces[i].w;
                float far = dot(way, way), near = max(1.0 - far, 0.0);
                sum += lampColors[i].rgb * near * near * near * max(0.6 + 0.4 * dot(outwards, way) * inversesqrt(far + 0.0001), 0.0);
            }
            return sum;
        }

        void main()
        {
            mat4 placing = toWorld();
            vec4 at = vec4(point, 1.0) * placing;
            vec3 outwards = normalize((vec4(normal, 0.0) * placing).xyz);
            float facing = -dot(outwards, sunDirection);
            vec3 sky = shade * (0.8 + 0.2 * outwards.y);
            // The sun reaches a little round the corner. A shadow takes away what comes straight from it, and some of the sky around it.
            vec3 all = sky + 1.15 * sun * (1.0 - sky) * max(0.25 + 0.75 * facing, 0.0);
            sunny = (sun * (1.0 - sky) + 0.14 * sky) * max(facing, 0.0);
            // By day a lamp is hardly noticed.
            all += lamplight(at.xyz, outwards) * min(2.6 - 2.2 * sun.g, 1.0);
            tint = vec4(color.rgb * color.a, color.a) * materialColor;
        #if Soil
            tint = color;
            cover = coverColor;
            light = all;
            height = at.y;
        #else
            sunny *= tint.rgb * isLit;
            tint.rgb *= mix(vec3(1.0), all, isLit);
        #endif
        #if Rim
            float aside = 1.0 - abs(dot(outwards, normalize(eye - at.xyz)));
            tint.rgb += (0.2 + 0.45 * color.rgb) * sun * aside * aside * aside * (0.65 + 0.35 * outwards.y) * tint.a * isLit;
            tint.rgb *= 1.0 + 0.1 * (1.0 - aside) * isLit;
            sunny *= 0.6;
        #endif
        #if SceneryShadows
            // Looked up a little above the surface, which would otherwise shade itself.
            shadowPlace.xyz = (vec4(at.xyz + outwards * 0.07, 1.0) * toShadows).xyz;
            // How far from the thing's foot it is; what looks up at the sky, like a floor, counts as far.
            shadowPlace.w = at.y - foot + 9.0 * max(outwards.y - 0.75, 0.0);
        #endif
            place = texturePoint * textureArea.xy + textureArea.zw;
            gl_Position = at * toScreen;
        }
        """;

    const string Air = """
        uniform vec3 fog;
        uniform vec2 fogReach;
        vec4 throughAir(vec4 color, float hides)
        {
            float thickness = clamp((1.0 / gl_FragCoord.w - fogReach.x) * fogReach.y, 0.0, 1.0);
            return vec4(mix(color.rgb, fog * color.a * hides, thickness), color.a * hides);
        }

        """;

    const string MeshPixel = Air + """
        uniform sampler2D picture;
        uniform sampler2DShadow sceneryShadows, figureShadows;
        uniform vec3 glow, toFigureShadows;
        uniform vec4 shore;
        uniform float hides;
        in vec4 tint, cover, shadowPlace;
        in vec3 sunny, light;
        in vec2 place;
        in float height;
        out vec4 color;

        float shadow()
        {
            float lit = 1.0;
        #if SceneryShadows
            lit = textureLod(sceneryShadows, shadowPlace.xyz, 0.0);
        #endif
        #if FigureShadows
            lit *= textureLod(figureShadows, vec3(shadowPlace.xy * toFigureShadows.z + toFigureShadows.xy, shadowPlace.z), 0.0);
        #endif
            return 1.0 - lit;
        }

        // The picture's red marks the open ground and its green what covers it; its blue makes all edges ragged.
        vec3 soil()
        {
            vec3 marks = texture(picture, place).rgb - 0.5;
            float spot = clamp((tint.a - 0.5 + marks.b * 0.3) * 70.0, -1.0, 1.0), inside = cover.a - 0.5 + marks.b * 0.22;
            // The turf has a light lip, and shades what lies below it.
            vec3 open = tint.rgb * (1.0 + marks.r + 0.045 * spot + 0.1 * clamp(1.0 + inside * 22.0, 0.0, 1.0));
            vec3 covered = cover.rgb * (1.0 + marks.g + 0.02 * spot) * min(0.7 + inside * 6.0, 0.86 + min(inside, 0.24) * 0.6);
            float dry = height - shore.a + marks.b * 0.1;
            vec3 ground = mix(open, covered, clamp(inside * 110.0, 0.0, 1.0)) * clamp(0.74 + dry * 0.8, 0.5, 1.0);
            return mix(ground, shore.rgb, clamp(3.0 - abs(dry - 0.03) * 45.0, 0.0, 1.0));
        }

        void main()
        {
        #if Soil
            color = vec4(soil() * (light - sunny * shadow()), 1.0);
        #else
            color = vec4(tint.rgb - sunny * shadow(), tint.a);
        #if SceneryShadows && !Bones
            // Little light gets to where a thing meets the ground.
            color.rgb *= min(0.62 + abs(shadowPlace.w) * 0.42, 1.0);
        #endif
        #if Picture
            color *= texture(picture, place);
        #endif
            color.rgb += glow * color.a;
        #endif
            color = throughAir(color, hides);
        }
        """;

    const string ParticleCorner = """
        #version 330
        layout(location = 0) in vec3 point;
        layout(location = 1) in vec2 texturePoint;
        layout(location = 2) in vec4 color;
        uniform mat4 toScreen;
        out vec2 place;
        out vec4 tint;
        void main()
        {
            tint = color;
            place = texturePoint;
            gl_Position = vec4(point, 1.0) * toScreen;
        }
        """;

    const string ParticlePixel = Air + """
        uniform sampler2D picture;
        in vec2 place;
        in vec4 tint;
        out vec4 color;
        void main() { color = throughAir(texture(picture, place) * tint, 1.0); }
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
