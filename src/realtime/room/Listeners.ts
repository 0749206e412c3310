import type { Stop } from '../database/Place';

/** The listeners of a room by name, one for each. They all end with the room. */
export class Listeners {
  private readonly stops = new Map<string, Stop>();

  attach(name: string, stop: Stop): void {
    this.detach(name);
    this.stops.set(name, stop);
  }

  detach(name: string): void {
    this.stops.get(name)?.();
    this.stops.delete(name);
  }

  clear(): void {
    for (const name of [...this.stops.keys()]) this.detach(name);
  }
}
