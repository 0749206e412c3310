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
import { isBetween, type Query, windowOf } from './windowOf';

/** News for a listener: the value at its place (`d`), or the changes below, by relative path (`m`). */
export interface Change {
  a: 'd' | 'm';
  b: { p: string; d: Json };
}

interface Listener {
  readonly place: Path;
  readonly path: string;
  readonly tell: (change: Change) => void;
  readonly query?: Query;
  /** The children that its query has brought it so far. */
  window: ReadonlySet<string>;
}

const holds = (outer: Path, inner: Path) => outer.every((key, depth) => inner[depth] === key);

/** One instance of the realtime database: a tree of values, and the listeners to its parts. */
export class Database {
  private root: Node | undefined;
  private readonly listeners = new Set<Listener>();
  private pushes = 0;
  /** Changes that listeners still have to hear. What one of them writes in answer is told after these. */
  private untold: Path[][] = [];

  constructor(readonly now: () => number) {}

  read = (path: string): Json => this.at(pathOf(path));

  set = (path: string, json: Json): void => this.update({ [path]: json });

  /** Sets several places; listeners above them see all of it at once. */
  update(values: Record<string, Json>): void {
    const places = Object.entries(values).map(([path, json]) => {
      const place = pathOf(path);
      const node = fromJson(json, this.now(), nodeAt(this.root, place));
      this.root = withNode(this.root, place, node);
      return place;
    });
    this.untold.push(places);
    if (this.untold.length === 1) this.tellAll();
  }

  private tellAll(): void {
    try {
      for (const places of this.untold)
        for (const listener of [...this.listeners]) this.announce(listener, places);
    } finally {
      this.untold = [];
    }
  }

  /** Adds a child under a key that sorts after all earlier ones. */
  push(path: string, json: Json): void {
    this.pushes += 1;
    const key = [this.now(), this.pushes].map((part) => part.toString(36).padStart(9, '0'));
    this.set(`${path}/-${key.join('')}`, json);
  }

  /** The digest of the value there, by which a device's transaction names its starting point. */
  hash = (path: string): string => hashOf(nodeAt(this.root, pathOf(path)));

  /** Forgets all children but those under the last keys. */
  keepNewest(path: string, count: number): void {
    const keys = windowOf(nodeAt(this.root, pathOf(path)), {}).slice(0, -count);
    if (keys.length > 0)
      this.update(Object.fromEntries(keys.map((key) => [`${path}/${key}`, null])));
  }

  /**
   * Tells the present value first, then every change. With a query it is only about the children in its window, which
   * others enter and leave. The result ends it.
   */
  listen(path: string, tell: Listener['tell'], query?: Query): () => void {
    const listener = { path, place: pathOf(path), tell, query, window: new Set<string>() };
    this.listeners.add(listener);
    this.announce(listener, [listener.place]);
    return () => this.listeners.delete(listener);
  }

  private at = (place: Path) => toJson(nodeAt(this.root, place));

  private announce(listener: Listener, places: Path[]) {
    const { tell, place, path } = listener;
    if (places.some((changed) => holds(changed, place))) {
      tell({ a: 'd', b: { p: path, d: this.valueFor(listener) } });
      return;
    }
    const below = places
      .filter((changed) => holds(place, changed))
      .map((changed) => changed.slice(place.length));
    const news = this.newsFor(listener, below);
    if (news.length > 0) tell({ a: 'm', b: { p: path, d: Object.fromEntries(news) } });
  }

  private valueFor(listener: Listener): Json {
    const { place, query } = listener;
    if (!query) return this.at(place);
    const keys = windowOf(nodeAt(this.root, place), query);
    listener.window = new Set(keys);
    return keys.length > 0
      ? Object.fromEntries(keys.map((key) => [key, this.at([...place, key])]))
      : null;
  }

  /** The changes below the listener's place. A child that leaves its window is removed. */
  private newsFor(listener: Listener, below: Path[]): [path: string, value: Json][] {
    const { place, query, window: before } = listener;
    const news = (child: Path): [string, Json] => [child.join('/'), this.at([...place, ...child])];
    if (!query) return below.map(news);
    if (!below.some(([key = '']) => isBetween(query, key))) return [];
    const window = new Set(windowOf(nodeAt(this.root, place), query));
    listener.window = window;
    const left = [...before].filter((key) => !window.has(key));
    const entered = [...window].filter((key) => !before.has(key));
    const changed = below.filter(([key = '']) => before.has(key) && window.has(key));
    return [
      ...left.map((key): [string, Json] => [key, null]),
      ...[...entered.map((key) => [key]), ...changed].map(news),
    ];
  }
}
