/** Of 16 KB each. No device has more to say at once. */
const MOST_PIECES = 16;

/**
 * A long message comes in pieces, after a frame that holds their number. A lone 0 keeps the line open. Takes a frame,
 * and answers the message that it completes.
 */
export function joinPieces(): (frame: string) => string | undefined {
  let pieces: string[] = [];
  let awaited = 0;
  return (frame) => {
    if (pieces.length === 0 && /^\d+$/.test(frame)) {
      awaited = Number(frame);
      return undefined;
    }
    pieces.push(frame);
    if (pieces.length < awaited && pieces.length < MOST_PIECES) return undefined;
    const message = pieces.join('');
    pieces = [];
    awaited = 0;
    return message;
  };
}
