import { EventBus } from '@/core/EventBus';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { records } from '@/models/records';
import { request } from '@/platform/http';
import { SpokenError } from '@/platform/SpokenError';
import { type AnyRoute, address } from './address';
import { keyHeader } from './keyHeader';
import { ownParameters } from './ownParameters';
import { readReply } from './readReply';
import type { Held, Mapper, Once, Reply } from './route';
import { ServerError } from './ServerError';
import { sendFile } from './sendFile';

declare module '@/core/EventBus' {
  interface Events {
    /** The server is down for maintenance; the app shows nothing but the page that says so. */
    SystemMaintenance: undefined;
  }
}

const JSON_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };
/** The timeout of GET requests in seconds: after that members may retry, instead of looking at an empty screen. */
const READ_LIMIT = 20;
const BROKEN = 500;
const MAINTENANCE = 503;

/** Sends the request of one operation, without retries and without a cache. */
export async function send(route: AnyRoute, args: readonly unknown[], held: Held) {
  const { reply } = route;
  const [own, key] = route.once ? splitKey(args) : [args];
  try {
    return shapeReply(reply, await (route.upload ? sendFile : sendRecord)(route, own, held, key));
  } catch (error) {
    if (reply.otherwise) return reply.otherwise.value;
    if (reply.maintained) return openMaintenance(error);
    throw error;
  }
}

function splitKey(args: readonly unknown[]) {
  const once = args.at(-1) as Once | 'free';
  return [args.slice(0, -1), once === 'free' ? undefined : once.payment_key] as const;
}

async function sendRecord(route: AnyRoute, args: readonly unknown[], held: Held, key?: string) {
  const { verb, reply, anyStatus } = route;
  const sent = route.carry(ownParameters(route, args), held);
  const isGet = verb === 'GET';
  const { status, body } = await request(
    address(route, args, isGet ? sent : (route.query?.(held) ?? {}), held),
    {
      method: verb,
      headers: {
        ...JSON_HEADERS,
        ...keyHeader(key),
        ...(await route.headers?.(held)),
      },
      body: isGet ? undefined : (route.body ?? JSON.stringify)(sent),
      limit: route.limit ?? (isGet ? READ_LIMIT : undefined),
    },
  );
  if (reply.format === 'none') return undefined;
  if (reply.format === 'text') return body;
  let message: string = Strings.tryAgainLater;
  try {
    const answer = readReply(body, reply);
    // An empty reply doesn't tell whether a payment was carried out.
    const isAnswer = !key || hasFields(answer);
    if (isAnswer && (status < BROKEN || anyStatus)) return answer;
  } catch (error) {
    if (status < BROKEN) throw error;
    message = (error as Error).message;
  }
  // The message may be shown, but nobody knows whether the request was carried out.
  throw new ServerError({ message, code: status, answered: false });
}

const hasFields = (answer: unknown) =>
  typeof answer === 'object' && Object.keys(answer ?? {}).length > 0;

const map = ((name, json) => ModelMapper(json, records[name])) as Mapper;

function shapeReply({ member, record, list, shape }: Reply<unknown>, json: unknown): unknown {
  if (shape) return shape(json as never, map);
  const value = member ? (json as Record<string, unknown> | null)?.[member] : json;
  if (list && !Array.isArray(value)) {
    if (member) return null;
    throw new SpokenError(Strings.tryAgainLater, { cause: 'The answer is no list.' });
  }
  if (record) return map(record, value);
  return list ? (value as unknown[]).filter((row) => row !== null) : value;
}

function openMaintenance(error: unknown): undefined {
  const failure =
    error instanceof ServerError
      ? error
      : new ServerError({
          message: error instanceof SpokenError ? error.message : undefined,
          answered: false,
        });
  if (failure.code !== MAINTENANCE) throw failure;
  EventBus.emit('SystemMaintenance');
}
