import { EventBus } from '@/core/EventBus';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { records } from '@/models/records';
import { request } from '@/platform/http';
import { type AnyRoute, address } from './address';
import { ownParameters } from './ownParameters';
import { readReply } from './readReply';
import { rejectAfter } from './rejectAfter';
import type { Held, Mapper, Reply } from './route';
import { ServerError } from './ServerError';
import { sendFile } from './sendFile';

declare module '@/core/EventBus' {
  interface Events {
    /** The server is down for maintenance; the app shows nothing but the page that says so. */
    SystemMaintenance: undefined;
  }
}

const JSON_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };
/** So many seconds somebody looks at a screen that is still empty; after that they may ask again. */
const READ_LIMIT = 20;
const BROKEN = 500;
const MAINTENANCE = 503;

/** Carries out one operation of the catalogue: a single request, never repeated and never remembered. */
export async function send(route: AnyRoute, args: readonly unknown[], held: Held) {
  const { reply, limit = route.verb === 'GET' && READ_LIMIT } = route;
  try {
    const pending = route.upload ? sendFile(route, args, held) : sendRecord(route, args, held);
    return shapeReply(reply, await (limit ? rejectAfter(limit, pending) : pending));
  } catch (error) {
    if (reply.otherwise) return reply.otherwise.value;
    if (reply.maintained) return openMaintenance(error);
    throw error;
  }
}

async function sendRecord(route: AnyRoute, args: readonly unknown[], held: Held) {
  const { verb, reply, anyStatus } = route;
  const sent = route.carry(ownParameters(route, args), held);
  const isGet = verb === 'GET';
  const { status, body } = await request(
    address(route, args, isGet ? sent : (route.query?.(held) ?? {}), held),
    {
      method: verb,
      headers: { ...JSON_HEADERS, ...(await route.headers?.(held)) },
      body: isGet ? undefined : (route.body ?? JSON.stringify)(sent),
    },
  );
  if (reply.format === 'none') return undefined;
  if (reply.format === 'text') return body;
  if (status === MAINTENANCE && !isGet && !anyStatus) throw new ServerError({ code: status });
  const answer = readReply(body, reply);
  // What a broken service says is no answer, however well it reads; nobody knows what it has done.
  if (status >= BROKEN && !anyStatus)
    throw new ServerError({ message: Strings.tryAgainLater, code: status, answered: false });
  return answer;
}

const map = ((name, json) => ModelMapper(json, records[name])) as Mapper;

function shapeReply({ member, record, list, shape }: Reply<unknown>, json: unknown): unknown {
  if (shape) return shape(json as never, map);
  const value = member ? (json as Record<string, unknown> | null)?.[member] : json;
  if (list && !Array.isArray(value)) {
    if (member) return null;
    throw new Error(Strings.tryAgainLater, { cause: 'The answer is no list.' });
  }
  if (record) return map(record, value);
  return list ? (value as unknown[]).filter((row) => row !== null) : value;
}

function openMaintenance(error: unknown): undefined {
  const failure =
    error instanceof ServerError
      ? error
      : new ServerError({ message: (error as Error).message, answered: false });
  if (failure.code !== MAINTENANCE) throw failure;
  EventBus.emit('SystemMaintenance');
}
