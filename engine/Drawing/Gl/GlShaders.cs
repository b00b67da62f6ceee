namespace Ludaro.Engine;

/// <summary>The GLSL of the renderer. A <see cref="Shader"/>'s own pieces take the place of the marks.</summary>
internal static class GlShaders
{
    public const string VertexMark = "//@vertex";
    public const string SurfaceMark = "//@surface";
    public const string ValuesMark = "//@values";

    /// <summary>Colours are blended as seen; light is added up with their squares, which is close to physical and cheap.</summary>
    public const string SceneVertex = """
        layout(location = 0) in vec3 aPosition;
        layout(location = 1) in vec3 aNormal;
        layout(location = 2) in vec2 aUv;
        layout(location = 3) in vec4 aColor;
        layout(location = 4) in vec4 aRowX;
        layout(location = 5) in vec4 aRowY;
        layout(location = 6) in vec4 aRowZ;
        layout(location = 7) in vec4 aTint;
        layout(location = 8) in vec4 aValues0;
        layout(location = 9) in vec4 aValues1;
        uniform mat4 uClip;
        uniform mat4 uShadow;
        uniform float uTime;
        out vec3 vWorld;
        out vec3 vNormal;
        out vec2 vUv;
        out vec4 vColor;
        out vec4 vTint;
        out vec3 vShadow;
        flat out vec4 vValues0;
        flat out vec4 vValues1;
        void main()
        {
            vec3 position = aPosition;
            vec3 normal = aNormal;
            vec2 uv = aUv;
            vec3 world = vec3(aRowX.w, aRowY.w, aRowZ.w);
            float time = uTime;
            vec4 values0 = aValues0;
            vec4 values1 = aValues1;
            //@values
            //@vertex
            vec4 place = vec4(position, 1.0);
            vWorld = vec3(dot(aRowX, place), dot(aRowY, place), dot(aRowZ, place));
            vNormal = vec3(dot(aRowX.xyz, normal), dot(aRowY.xyz, normal), dot(aRowZ.xyz, normal));
            vUv = uv;
            vColor = aColor;
            vTint = aTint;
            vValues0 = aValues0;
            vValues1 = aValues1;
            vShadow = (uShadow * vec4(vWorld, 1.0)).xyz * 0.5 + 0.5;
            gl_Position = uClip * vec4(vWorld, 1.0);
        }
        """;

    public const string SceneFragment = """
        in vec3 vWorld;
        in vec3 vNormal;
        in vec2 vUv;
        in vec4 vColor;
        in vec4 vTint;
        in vec3 vShadow;
        flat in vec4 vValues0;
        flat in vec4 vValues1;
        uniform sampler2D uTexture;
        uniform sampler2DShadow uShadowMap;
        uniform mat4 uShadow;
        uniform vec3 uEye;
        uniform vec3 uToSun;
        uniform vec3 uSunLight;
        uniform vec3 uSky;
        uniform vec3 uGround;
        uniform float uGloss;
        uniform float uShadowBlur;
        uniform float uTime;
        #if LAMPS > 0
        uniform int uSpots;
        // Each lamp: its place and reach; the way it shines and where its cone ends; its light and how quickly that fades there.
        uniform mat4 uSpot[LAMPS];
        #endif
        out vec4 oColor;

        // The surface itself runs on beside the point: each look-up expects it as deep as it is there.
        float litAt(vec2 offset, vec2 slope)
        {
            return texture(uShadowMap, vec3(vShadow.xy + offset, vShadow.z + dot(offset, slope) - 0.0006));
        }

        float shadowAt(vec3 normal)
        {
            vec2 edge = abs(vShadow.xy - 0.5);
            float beyond = smoothstep(0.44, 0.49, max(edge.x, edge.y));
            if (beyond >= 1.0)
                return 1.0;
        #if TAPS == 1
            // Coarse as the picture is, a steep surface would shade itself.
            float ahead = 0.0006 / clamp(dot(normal, uToSun), 0.12, 1.0);
            float light = texture(uShadowMap, vec3(vShadow.xy, vShadow.z - ahead));
        #else
            vec3 seen = (uShadow * vec4(normal, 0.0)).xyz * vec3(1.0, 1.0, 2.0);
            vec2 slope = clamp(-0.5 * seen.xy / min(seen.z, -0.001), -1.5, 1.5);
        #endif
        #if TAPS == 4
            float blur = uShadowBlur * 0.6;
            float light = 0.25 * (litAt(vec2(-blur, -blur * 0.4), slope) + litAt(vec2(blur * 0.4, -blur), slope)
                + litAt(vec2(blur, blur * 0.4), slope) + litAt(vec2(-blur * 0.4, blur), slope));
        #elif TAPS > 4
            float turn = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) * 6.2831853;
            vec2 along = vec2(cos(turn), sin(turn));
            float light = 0.0;
            for (int i = 0; i < 4; i++)
            {
                light += litAt(along * 0.9 * uShadowBlur, slope);
                along = vec2(-along.y, along.x);
            }
            // Where the four outermost agree, as nearly everywhere, no edge lies between them.
            int more = light > 0.0 && light < 4.0 ? TAPS - 4 : 0;
            for (int i = 0; i < more; i++)
            {
                float reach = 0.8 * sqrt((float(i) + 0.5) / float(TAPS - 4));
                light += litAt(along * reach * uShadowBlur, slope);
                along = vec2(-0.7373688 * along.x - 0.6754902 * along.y, 0.6754902 * along.x - 0.7373688 * along.y);
            }
            light /= float(4 + more);
        #endif
            return mix(light, 1.0, beyond);
        }

        float shineOf(vec3 normal, vec3 toEye, vec3 toLight, float gloss)
        {
            float sharp = exp2(gloss * 8.0 + 2.0);
            return pow(max(dot(normal, normalize(toEye + toLight)), 0.0), sharp) * (sharp + 8.0) * 0.006 * (0.3 + gloss);
        }

        void main()
        {
            vec2 uv = vUv;
            vec3 world = vWorld;
            float time = uTime;
            vec4 values0 = vValues0;
            vec4 values1 = vValues1;
            vec4 color = texture(uTexture, uv);
            color.rgb /= max(color.a, 0.002);
            color *= vec4(vColor.rgb, 1.0) * vTint;
            vec3 normal = normalize(vNormal);
            float gloss = uGloss;
            float light = 1.0;
            vec3 glow = vec3(0.0);
            //@values
            //@surface
            vec3 lit = color.rgb * color.rgb;
            if (light > 0.0)
            {
                float open = vColor.a;
                vec3 toEye = normalize(uEye - vWorld);
                float facing = dot(normal, uToSun);
                float sun = max(facing, 0.0);
                float unshaded = sun > 0.0 ? shadowAt(normal) : 1.0;
                sun *= unshaded;
                vec3 around = mix(uGround, uSky, normal.y * 0.5 + 0.5) * open;
                vec3 seen = lit * (around + uSunLight * sun);
                seen += uSunLight * shineOf(normal, toEye, uToSun, gloss) * sun;
        #if LAMPS > 0
                for (int i = 0; i < uSpots; i++)
                {
                    vec3 toLamp = uSpot[i][0].xyz - vWorld;
                    float far = length(toLamp);
                    toLamp /= far;
                    float cone = smoothstep(0.0, 1.0, (dot(toLamp, uSpot[i][1].xyz) - uSpot[i][1].w) * uSpot[i][2].w);
                    float part = far / uSpot[i][0].w;
                    float lamp = max(dot(normal, toLamp), 0.0) * cone * max(1.0 - part * part, 0.0) * unshaded;
                    if (lamp > 0.0)
                        seen += uSpot[i][2].rgb * lamp * (lit + shineOf(normal, toEye, toLamp, gloss));
                }
        #endif
        #ifdef REFLECTIONS
                vec3 away = reflect(-toEye, normal);
                float grazing = 1.0 - max(dot(normal, toEye), 0.0);
                float mirror = (0.035 + 0.5 * grazing * grazing * grazing * grazing) * gloss * open;
                float window = smoothstep(0.55, 0.9, dot(away, normalize(vec3(-0.45, 0.8, 0.25))));
                seen += (mix(uGround * 0.4, uSky, smoothstep(-0.2, 0.5, away.y)) + vec3(2.2) * window) * mirror;
        #endif
                lit = mix(lit, seen, light);
            }
            lit += glow * glow;
            oColor = vec4(sqrt(lit) * color.a, color.a);
        }
        """;

    public const string ShadowFragment = """
        void main()
        {
        }
        """;

    /// <summary>Draws without light: for pictures that are made at run time.</summary>
    public const string FlatFragment = """
        in vec2 vUv;
        in vec3 vWorld;
        in vec4 vColor;
        in vec4 vTint;
        flat in vec4 vValues0;
        flat in vec4 vValues1;
        uniform sampler2D uTexture;
        uniform float uTime;
        out vec4 oColor;
        void main()
        {
            vec2 uv = vUv;
            vec3 world = vWorld;
            float time = uTime;
            vec4 values0 = vValues0;
            vec4 values1 = vValues1;
            vec4 color = texture(uTexture, uv);
            color.rgb /= max(color.a, 0.002);
            color *= vec4(vColor.rgb, 1.0) * vTint;
            vec3 normal = vec3(0.0, 0.0, -1.0);
            float gloss = 0.0;
            float light = 0.0;
            vec3 glow = vec3(0.0);
            //@values
            //@surface
            oColor = vec4(color.rgb * color.a, color.a);
        }
        """;

    public const string ScreenVertex = """
        out vec2 vUv;
        void main()
        {
            vUv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
            gl_Position = vec4(vUv * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>The final touch: a little more depth of colour, and darker corners.</summary>
    public const string ScreenFragment = """
        in vec2 vUv;
        uniform sampler2D uTexture;
        uniform float uTouch;
        out vec4 oColor;
        void main()
        {
            vec3 color = texture(uTexture, vUv).rgb;
            float grey = dot(color, vec3(0.3, 0.59, 0.11));
            vec3 deeper = mix(vec3(grey), color, 1.08);
            deeper = mix(deeper, deeper * deeper * (3.0 - 2.0 * deeper), 0.22);
            vec2 from = vUv - 0.5;
            deeper *= 1.0 - dot(from, from) * 0.42;
            oColor = vec4(mix(color, deeper, uTouch), 1.0);
        }
        """;

    public const string UiVertex = """
        layout(location = 0) in vec2 aPosition;
        layout(location = 1) in vec2 aFromMiddle;
        layout(location = 2) in vec2 aHalf;
        layout(location = 3) in vec4 aShape;
        layout(location = 4) in vec2 aUv;
        layout(location = 5) in vec4 aColor;
        layout(location = 6) in vec4 aClip;
        layout(location = 7) in vec2 aClipShape;
        uniform vec2 uScreen;
        out vec2 vPosition;
        out vec2 vFromMiddle;
        out vec2 vUv;
        out vec4 vColor;
        flat out vec2 vHalf;
        flat out vec4 vShape;
        flat out vec4 vClip;
        flat out vec2 vClipShape;
        flat out vec2 vEnd;
        void main()
        {
            float end = aShape.w * 6.2831853;
            vEnd = vec2(sin(end), cos(end));
            vPosition = aPosition;
            vFromMiddle = aFromMiddle;
            vHalf = aHalf;
            vShape = aShape;
            vUv = aUv;
            vColor = aColor;
            vClip = aClip;
            vClipShape = aClipShape;
            gl_Position = vec4(aPosition / uScreen * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    public const string UiFragment = """
        in vec2 vPosition;
        in vec2 vFromMiddle;
        in vec2 vUv;
        in vec4 vColor;
        flat in vec2 vHalf;
        flat in vec4 vShape;
        flat in vec4 vClip;
        flat in vec2 vClipShape;
        flat in vec2 vEnd;
        uniform sampler2D uTexture;
        out vec4 oColor;

        float edge(vec2 at, vec2 size, float radius)
        {
            vec2 over = abs(at) - size + radius;
            return length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - radius;
        }

        void main()
        {
            float far = edge(vFromMiddle, vHalf, vShape.x);
            float blur = vShape.y;
            float cover = blur > 0.0 ? 1.0 - smoothstep(-blur, blur, far) : clamp(0.5 - far, 0.0, 1.0);
            if (vShape.z > 0.0)
                cover *= clamp(far + vShape.z + 0.5, 0.0, 1.0);
            else if (vShape.z < 0.0)
                cover = smoothstep(-blur, 0.0, far);
            // A part of a circle runs clockwise from the top. The software renderer would work an angle out at every point of all shapes.
            bool isRight = vFromMiddle.x >= 0.0;
            bool isBefore = vFromMiddle.x * vEnd.y < vFromMiddle.y * vEnd.x;
            if (vShape.w < 1.0 && !(vShape.w > 0.5 ? isRight || isBefore : isRight && isBefore))
                cover = 0.0;
            vec2 clipHalf = (vClip.zw - vClip.xy) * 0.5;
            float out1 = edge(vPosition - vClip.xy - clipHalf, clipHalf, vClipShape.x);
            cover *= vClipShape.y > 0.0 ? clamp(-out1 / vClipShape.y, 0.0, 1.0) : clamp(0.5 - out1, 0.0, 1.0);
            vec4 color = vec4(vColor.rgb * vColor.a, vColor.a);
            if (vUv.x >= 0.0)
                color *= texture(uTexture, vUv);
            oColor = color * cover;
        }
        """;

    public const string EffectVertex = """
        layout(location = 0) in vec3 aPosition;
        layout(location = 1) in vec2 aUv;
        layout(location = 2) in vec4 aColor;
        uniform mat4 uClip;
        out vec2 vUv;
        out vec4 vColor;
        void main()
        {
            vUv = aUv;
            vColor = aColor;
            gl_Position = uClip * vec4(aPosition, 1.0);
        }
        """;

    public const string EffectFragment = """
        in vec2 vUv;
        in vec4 vColor;
        uniform sampler2D uTexture;
        uniform int uPictured;
        out vec4 oColor;
        void main()
        {
            vec4 shape = uPictured == 1
                ? texture(uTexture, vec2(0.5 + vUv.x * 0.5, 0.5 - vUv.y * 0.5))
                : vec4(1.0 - smoothstep(0.35, 1.0, length(vUv)));
            oColor = vec4(vColor.rgb, 1.0) * vColor.a * shape;
        }
        """;
}
