/*
 * Answers requests for place names and for street maps as PNG pictures, with modules that are
 * loaded at the request and not at the start of the server. A place without a record gives an
 * empty list.
 */
import type { Handler } from '../http/ApiRequest';
import { Content } from '../http/Content';

/** The answers of map services. */
export const places: Record<string, Handler> = {
  'GET /place_names': async ({ number, text }) => {
    const { areaRecord } = await import('../records/area');
    return [areaRecord(number('lat'), number('lon'), text('language'))].filter(Boolean);
  },
  'GET /maps/api/staticmap': async ({ numbers }) => {
    // A centre that is not sent becomes 0, 0.
    const [lat = 0, lon = 0] = numbers('center');
    const { drawStreets } = await import('../pictures/drawStreets');
    const { Resvg } = await import('@resvg/resvg-js');
    const image = new Resvg(drawStreets(lat, lon), { font: { loadSystemFonts: false } }).render();
    return new Content(image.asPng(), 'image/png', 200, true);
  },
};
