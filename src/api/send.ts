import { EventBus } from '@/core/EventBus';
import { DAY } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { records } from '@/models/records';
import { request } from '@/platform/http';
import { runningTime } from '@/platform/runningTime';
import { SpokenError } from '@/platform/SpokenError';
import { type AnyRoute, address } from './address';
import { keyHeader, knowsKeys } from './keyHeader';
import { ownParameters } from './ownParameters';
import { readReply } from './readReply';
import { retryOnce } from './retry';
import { type Held, type Mapper, Once, type Outcome, type Reply } from './route';
import { common } from './routes/common';
import { BROKEN, ServerError } from './ServerError';
import { sendFile } from './sendFile';

declare module '@/core/EventBus' {
  interface Events {
    /** The server is down for maintenance; the app shows nothing but the page that says so. */
    SystemMaintenance: undefined;
    /** What the service has answered, and when it was asked, in running time. */
    Answered: { answer: unknown; askedAt: number };
  }
}

const JSON_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };
/** The timeout of reads in seconds: after that members may retry, instead of looking at an empty screen. */
const READ_LIMIT = 20;
const REFUSED = 400;
const MAINTENANCE = 503;

/**
 * Sends the request of one operation. A write whose reply is lost is repeated at once where the service knows
 * idempotency keys: members would take the lost reply for a no.
 */
export async function send(
  route: AnyRoute,
  args: readonly unknown[],
  held: Held,
): Promise<unknown> {
  const { verb, host, reply } = route;
  const mayRepeat = verb !== 'GET' && host === 'API_DOMAIN' && knowsKeys(held.settings);
  const last = args.at(-1);
  const given = last instanceof Once ? last : undefined;
  if (given?.kind === 'closed') return mayRepeat ? close(route, given, held) : refuseToSay();
  const own = given || route.once ? args.slice(0, -1) : args;
  const once = given ?? (mayRepeat ? new Once() : undefined);
  // Nobody waits a minute for an answer that can be asked for by its key.
  const asked = { limit: READ_LIMIT, ...route };
  const ask = async () => {
    if (route.upload) return sendFile(route, own, held, once);
    const answer = await sendRecord(given && mayRepeat ? asked : route, own, held, once);
    // An empty reply doesn't tell whether a payment was carried out.
    if (given?.kind === 'paid' && route.once && !hasFields(answer))
      throw unanswered(Strings.tryAgainLater);
    return answer;
  };
  const askedAt = runningTime();
  try {
    const answer = await (mayRepeat ? retryOnce(ask) : ask());
    EventBus.emit('Answered', { answer, askedAt });
    return shapeReply(reply, answer);
  } catch (error) {
    if (reply.otherwise) return reply.otherwise.value;
    if (reply.maintained) return openMaintenance(error);
    throw error;
  }
}

/** Asks what has come of an operation that was sent with this key. */
async function close(
  { reply }: AnyRoute,
  { key }: Once,
  held: Held,
): Promise<Outcome<unknown> | undefined> {
  // By then the service has forgotten the key, and would say that nothing was done.
  if (Date.now() - Number.parseInt(key, 10) > DAY) return refuseToSay();
  const { done, answer } = Object(await send(common.closeRequest, [key], held));
  if (done === false) return undefined;
  return done === true ? { answer: shapeReply(reply, answer) } : refuseToSay();
}

function refuseToSay(): never {
  throw new ServerError({ message: Strings.maybeDone });
}

async function sendRecord(route: AnyRoute, args: readonly unknown[], held: Held, once?: Once) {
  const { verb, reply, anyStatus } = route;
  const sent = route.carry(ownParameters(route, args), held);
  const isGet = verb === 'GET';
  const { status, body } = await request(
    address(route, args, isGet ? sent : (route.query?.(held) ?? {}), held),
    {
      method: verb,
      headers: {
        ...JSON_HEADERS,
        ...keyHeader(once),
        ...(await route.headers?.(held)),
      },
      body: isGet ? undefined : (route.body ?? JSON.stringify)(sent),
      limit: route.limit ?? (isGet ? READ_LIMIT : undefined),
      givesWay: route.givesWay,
    },
  );
  if (reply.format === 'none') return undefined;
  if (reply.format === 'text') return body;
  let message: string = Strings.tryAgainLater;
  try {
    const answer = readReply(body, reply);
    if ((anyStatus || status < BROKEN) && !isForeign(status, answer)) return answer;
  } catch (error) {
    if (status < BROKEN) throw error;
    message = (error as Error).message;
  }
  throw unanswered(message, status);
}

/** The service refuses with an `error`. A bare `message` comes from a gateway, such as "Too Many Requests". */
const isForeign = (status: number, answer: unknown) =>
  status >= REFUSED && String(Object.keys(Object(answer))) === 'message';

/** The message may be shown, but nobody knows whether the request was carried out. */
const unanswered = (message: string, code?: number) =>
  new ServerError({ message, code, answered: false });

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
