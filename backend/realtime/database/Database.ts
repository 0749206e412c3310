import { hashOf } from './hashOf';
import {
  fromJson,
  type Json,
  type Node,
  nodeAt,
  type Path,
  pathOf,
  toJson,
  withNode,
} from './tree';

/** What a listener is told: the value at its place (`d`), or what changed below, by relative path (`m`). */
interface Change {
  a: 'd' | 'm';
  b: { p: string; d: Json };
}

interface Listener {
  readonly place: Path;
  readonly path: string;
  readonly tell: (change: Change) => void;
}

const holds = (outer: Path, inner: Path) => outer.every((key, depth) => inner[depth] === key);

/** One instance of the realtime database: a tree of values, and whoever listens to parts of it. */
export class Database {
  private root: Node | undefined;
  private readonly listeners = new Set<Listener>();
  private pushes = 0;

  constructor(readonly now: () => number) {}

  read = (path: string): Json => this.at(pathOf(path));

  set = (path: string, json: Json): void => this.update({ [path]: json });

  /** Sets several places; whoever listens above them sees all of it at once. */
  update(values: Record<string, Json>): void {
    const places = Object.entries(values).map(([path, json]) => {
      const place = pathOf(path);
      const node = fromJson(json, this.now(), nodeAt(this.root, place));
      this.root = withNode(this.root, place, node);
      return place;
    });
    for (const listener of [...this.listeners]) this.announce(listener, places);
  }

  /** Adds a child under a key that sorts after all earlier ones. */
  push(path: string, json: Json): void {
    this.pushes += 1;
    const key = [this.now(), this.pushes].map((part) => part.toString(36).padStart(9, '0'));
    this.set(`${path}/-${key.join('')}`, json);
  }

  /** The digest of what stands there, by which devices say from what they have computed a new value. */
  hash = (path: string): string => hashOf(nodeAt(this.root, pathOf(path)));

  /** Tells the present value first, then every change. The result ends it. */
  listen(path: string, tell: Listener['tell']): () => void {
    const listener = { path, place: pathOf(path), tell };
    this.listeners.add(listener);
    this.announce(listener, [listener.place]);
    return () => this.listeners.delete(listener);
  }

  private at = (place: Path) => toJson(nodeAt(this.root, place));

  private announce({ place, path, tell }: Listener, places: Path[]) {
    if (places.some((changed) => holds(changed, place))) {
      tell({ a: 'd', b: { p: path, d: this.at(place) } });
      return;
    }
    const below = places.filter((changed) => holds(place, changed));
    if (below.length === 0) return;
    const children = below.map((changed) => [
      changed.slice(place.length).join('/'),
      this.at(changed),
    ]);
    tell({ a: 'm', b: { p: path, d: Object.fromEntries(children) } });
  }
}
