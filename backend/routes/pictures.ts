/*
 * Serves pictures drawn on demand as PNG, and members' files by their id. `picture` makes one
 * handler for each kind, and all of these share the map `drawn`.
 */
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { Content } from '../http/Content';

/**
 * Widths in pixels; the height follows from the drawing's proportions.
 */
const WIDTHS = { face: 480, emoji: 192, scene: 960 };

/** Every picture is drawn when somebody first looks at it, and kept. */
const drawn = new Map<string, Promise<Content>>();

const drawings = {
  face: async ({ other }: ApiRequest) => (await import('../pictures/drawFace')).drawFace(other),
  emoji: async ({ id }: ApiRequest) => (await import('../pictures/drawPicture')).drawEmoji(id),
  scene: async ({ id }: ApiRequest) => (await import('../pictures/drawPicture')).drawScene(id),
};

const picture =
  (kind: keyof typeof drawings): Handler =>
  (request) => {
    // The kind is part of the key, so an emoji and a scene of the same name stay apart.
    const name = `${kind} ${request.id}`;
    const held = drawn.get(name);
    if (held) return held;
    const drawing = drawings[kind](request).then(async (svg) => {
      const { Resvg } = await import('@resvg/resvg-js');
      const image = new Resvg(svg, { fitTo: { mode: 'width', value: WIDTHS[kind] } }).render();
      return new Content(image.asPng(), 'image/png');
    });
    // The promise is stored before the drawing is done, so requests that come meanwhile wait for
    // the same one.
    drawn.set(name, drawing);
    // A failed drawing is forgotten, so the next request tries again. Those already waiting still
    // see the error.
    drawing.catch(() => drawn.delete(name));
    return drawing;
  };

export const pictures: Record<string, Handler> = {
  'GET /pictures/face/{id}.png': picture('face'),
  'GET /pictures/emoji/{name}.png': picture('emoji'),
  'GET /pictures/scene/{name}.png': picture('scene'),
  'GET /files/{id}': ({ world, id }) => {
    const { bytes, type } = world.files.get(id);
    // Whatever a member uploads is shown or played, never run as a page.
    return new Content(bytes, /^(image|audio|video)\/(?!svg)/.test(type) ? type : 'audio/aac');
  },
};
