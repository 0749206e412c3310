import { Refusal } from '../world/Refusal';
import { somethingWrong } from '../world/words';

/**
 * Does what a device asks for by its socket, on every channel. What it may not do is refused; a fault of this program
 * is reported, and the service goes on for everybody else.
 */
export async function receive<T>(
  what: string,
  act: () => T,
): Promise<{ result?: Awaited<T>; refusal?: Refusal }> {
  try {
    return { result: await act() };
  } catch (error) {
    if (error instanceof Refusal) return { refusal: error };
    console.error(`${what} failed:`, error);
    return { refusal: new Refusal(somethingWrong) };
  }
}
