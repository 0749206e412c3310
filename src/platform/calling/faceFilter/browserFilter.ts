/*
 * Draws the camera's video onto a canvas 24 times a second and returns the canvas as a new stream.
 * The look outlives each stream, so settings changed before begin or between two cameras still
 * apply. While a stream runs, tell passes changes on to its drawing; end releases everything and
 * turns both back into functions that do nothing.
 */
import { createDrawing } from './drawing';
import { changedLook, type Look, natural } from './looks';
import type { FaceFilter } from './types';

const PICTURES_A_SECOND = 24;

/** Redraws each picture of the camera with the member's filter settings. */
export function createBrowserFilter(): FaceFilter {
  let look: Look = natural;
  let tell = (_: Look) => {};
  let end = () => {};

  return {
    change(change) {
      look = changedLook(look, change);
      tell(look);
    },
    begin(camera) {
      // Stops the earlier timer and drawing, which nothing could reach once end is replaced.
      end();
      const canvas = document.createElement('canvas');
      const drawing = createDrawing(canvas);
      if (!drawing) return camera;
      const video = document.createElement('video');
      Object.assign(video, { muted: true, playsInline: true, srcObject: camera });
      // The camera may end before the video has started.
      video.play().catch(() => {});

      tell = (next) => {
        for (const [name, value] of Object.entries(next)) drawing.set(name, value);
      };
      tell(look);
      const timer = setInterval(() => drawing.draw(video), 1000 / PICTURES_A_SECOND);
      const changed = canvas.captureStream(PICTURES_A_SECOND);
      end = () => {
        clearInterval(timer);
        for (const track of changed.getTracks()) track.stop();
        video.srcObject = null;
        drawing.close();
        tell = () => {};
        end = () => {};
      };
      return changed;
    },
    // Looks end up at each call, as begin replaces it.
    end: () => end(),
  };
}
