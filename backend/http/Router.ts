import { unreadable } from '../world/refusals';
import type { Handler } from './ApiRequest';

interface Entry {
  readonly verb: string;
  readonly pattern: RegExp;
  readonly parameters: number;
  readonly handle: Handler;
}

interface Found {
  readonly handle: Handler;
  readonly ids: string[];
}

function decoded(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    throw unreadable();
  }
}

/** Finds the handler of an address. A path written out wins over one with parameters. */
export class Router {
  private entries: Entry[] = [];

  /** `path` may hold parameters in braces: `/api/rooms/{id}/message`. */
  add(verb: string, path: string, handle: Handler): void {
    const source = path
      .replace(/\/$/, '')
      .replace(/[.*+?^$()|[\]\\]/g, '\\$&')
      .replace(/\{\w+\}/g, '([^/]+)');
    const parameters = path.split('{').length - 1;
    this.entries.push({ verb, pattern: new RegExp(`^${source}/?$`), parameters, handle });
    this.entries.sort((a, b) => a.parameters - b.parameters);
  }

  /** Handlers by "VERB /path". */
  addAll(routes: Readonly<Record<string, Handler>>): void {
    for (const [route, handle] of Object.entries(routes)) {
      const [verb = '', path = ''] = route.split(' ');
      this.add(verb, path, handle);
    }
  }

  find(verb: string, path: string): Found | undefined {
    for (const { verb: entryVerb, pattern, handle } of this.entries) {
      const match = entryVerb === verb && pattern.exec(path);
      if (match) return { handle, ids: match.slice(1).map(decoded) };
    }
    return undefined;
  }
}
