/**
 * Draws video pictures onto a canvas with WebGL, changing their colours on the way. The first
 * shader places the corners of the canvas, and the second computes each pixel from the picture and
 * the settings. createDrawing links both, prepares one rectangle and one texture, and returns set
 * for the settings and draw for each picture. Settings stay in the program until they are changed,
 * so draw only uploads and paints.
 */
const corners = `
attribute vec2 corner;
varying vec2 place;
void main() {
  place = vec2(corner.x, -corner.y) * 0.5 + 0.5;
  gl_Position = vec4(corner, 0.0, 1.0);
}`;

/** Smooths skin but not edges, brightens and reddens it, and then tints the whole picture. */
const colours = `
precision mediump float;
varying vec2 place;
uniform sampler2D picture;
uniform vec2 pixel;
uniform float smoothness, whiteness, redness, sharpness, saturation, contrast, strength;
uniform vec3 gain, lift;

float skinAt(vec3 c) {
  float blue = 0.5 - 0.169 * c.r - 0.331 * c.g + 0.5 * c.b;
  float red = 0.5 + 0.5 * c.r - 0.419 * c.g - 0.081 * c.b;
  return smoothstep(0.51, 0.55, red) * (1.0 - smoothstep(0.68, 0.74, red))
    * smoothstep(0.27, 0.32, blue) * (1.0 - smoothstep(0.49, 0.53, blue));
}

vec3 softened(vec3 c) {
  vec3 sum = c;
  float all = 1.0;
  for (int i = 0; i < 16; i++) {
    float turn = float(i) * 2.3999632;
    vec2 away = vec2(cos(turn), sin(turn)) * (1.5 + float(i) * 0.5);
    vec3 near = texture2D(picture, place + away * pixel).rgb;
    vec3 difference = near - c;
    float weight = exp(-dot(difference, difference) * 60.0);
    sum += near * weight;
    all += weight;
  }
  return sum / all;
}

void main() {
  vec3 c = texture2D(picture, place).rgb;
  float skin = skinAt(c);
  vec3 soft = softened(c);
  vec3 face = mix(c, soft, smoothness * skin) + (c - soft) * sharpness * (1.0 - skin * 0.5);
  face = clamp(face, 0.0, 1.0);
  face = mix(face, 1.0 - pow(1.0 - face, vec3(1.45)), whiteness * (0.3 + 0.7 * skin));
  face += vec3(0.09, -0.01, 0.01) * redness * skin;
  vec3 grey = vec3(dot(face, vec3(0.299, 0.587, 0.114)));
  vec3 tinted = ((mix(grey, face, saturation) - 0.5) * contrast + 0.5) * gain + lift;
  gl_FragColor = vec4(clamp(mix(face, tinted, strength), 0.0, 1.0), 1.0);
}`;

/** Prepares the canvas for drawing on the graphics chip. Returns undefined without one. */
export function createDrawing(canvas: HTMLCanvasElement) {
  const gl = canvas.getContext('webgl', { antialias: false, depth: false });
  const program = gl?.createProgram();
  if (!gl || !program) return undefined;
  const parts = [
    [gl.VERTEX_SHADER, corners],
    [gl.FRAGMENT_SHADER, colours],
  ] as const;
  for (const [kind, source] of parts) {
    const part = gl.createShader(kind);
    if (!part) return undefined;
    gl.shaderSource(part, source);
    gl.compileShader(part);
    gl.attachShader(program, part);
  }
  gl.linkProgram(program);
  // A shader that didn't compile also makes linking fail, so this one check covers both steps.
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) return undefined;
  // biome-ignore lint/correctness/useHookAtTopLevel: the graphics chip's word, no hook
  gl.useProgram(program);

  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  // Two triangles in a strip cover the whole canvas. The top left corner (-1, 1) becomes place (0,
  // 0), where the first row of the uploaded picture lies; without the changed sign it would stand
  // on its head.
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]), gl.STATIC_DRAW);
  const corner = gl.getAttribLocation(program, 'corner');
  gl.enableVertexAttribArray(corner);
  gl.vertexAttribPointer(corner, 2, gl.FLOAT, false, 0, 0);

  // The sampler is never set, so it reads texture unit 0, which is also the active unit here.
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  // Cameras deliver any size.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
  // WebGL 1 can repeat only textures with powers of two as sides, which 640 by 480 is not.
  // Clamping also gives samples beyond the edge the colour of the edge.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
  // The default expects smaller copies of the texture, which aren't made here, and the picture
  // would be black.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);

  const set = (name: string, value: number | readonly number[]) => {
    // A name that the shaders don't use gives null, and WebGL ignores values set there.
    const at = gl.getUniformLocation(program, name);
    if (typeof value === 'number') gl.uniform1f(at, value);
    else if (value.length === 2) gl.uniform2fv(at, value);
    else gl.uniform3fv(at, value);
  };

  // Below any video time, so that a first picture at time 0 is drawn too.
  let drawnAt = -1;

  return {
    set,
    draw(video: HTMLVideoElement): void {
      // The width is 0 until the video has loaded its size.
      const { videoWidth, videoHeight, currentTime } = video;
      // In the dark a camera delivers fewer pictures.
      if (!videoWidth || currentTime === drawnAt) return;
      drawnAt = currentTime;
      if (canvas.width !== videoWidth || canvas.height !== videoHeight) {
        Object.assign(canvas, { width: videoWidth, height: videoHeight });
        // Resizing a canvas leaves the viewport as it was, so it has to follow.
        gl.viewport(0, 0, videoWidth, videoHeight);
        // The size of one pixel in texture coordinates. The smoothing takes its samples between
        // 1.5 and 9 such steps away, whatever the camera's size.
        set('pixel', [1 / videoWidth, 1 / videoHeight]);
      }
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGB, gl.RGB, gl.UNSIGNED_BYTE, video);
      gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4);
    },
    /** A page can use only a few graphics contexts. */
    close: () => gl.getExtension('WEBGL_lose_context')?.loseContext(),
  };
}
