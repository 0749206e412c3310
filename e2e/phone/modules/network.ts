/*
 * Answers an app's network modules with real connections from Node. Requests come in by Networking
 * or by Expo's fetch classes, and both end in send, which registers each one so that cutting the
 * network can break it. Networking's requests go through exchange, which turns the answer into a
 * row of events, while the fetch classes hand over the answer object itself. WebSocketModule keeps
 * its sockets by the app's ids and passes on what they emit. The flag isOff governs all three:
 * while it is set, nothing new is opened.
 */
import http from 'node:http';
import { WebSocket } from 'ws';
import { NativeObject } from '../Bridge';
import { fileAt } from './files';
import type { Native, Part } from './Native';

type Headers = readonly (readonly [string, string])[];

/**
 * encode takes the first field that is neither null nor undefined, in the order string, base64,
 * formData. An empty string therefore still counts as a body, of zero bytes.
 */
interface Body {
  readonly string?: string;
  readonly base64?: string;
  readonly formData?: readonly FormPart[];
}

interface Query {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly data?: Body;
  readonly responseType: string;
  readonly incrementalUpdates: boolean;
}

interface FormPart {
  readonly fieldName?: string;
  readonly string?: string;
  readonly uri?: string;
  readonly headers?: Readonly<Record<string, string>> | Headers;
}

/** All requests and sockets, until the connection is cut. */
export class Network {
  private readonly sockets = new Map<number, WebSocket>();
  /**
   * Holds requests of both kinds. Those of Expo's fetch have no id and stand only here, so cut
   * must go through this set and not through byId.
   */
  private readonly requests = new Set<http.ClientRequest>();
  private readonly byId = new Map<number, http.ClientRequest>();
  isOff = false;
  private type = 'WIFI';
  private last = 0;

  constructor(private readonly native: Native) {}

  /** An answer has yet to come. */
  get isAsking() {
    // A request counts until its close event, which Node emits when the exchange is over or
    // destroyed, so one whose body is still arriving counts too.
    return this.requests.size > 0;
  }

  /** Breaks all that is open, too. */
  cut(): void {
    // The flag goes first, so that whatever the app starts in response to a broken connection is
    // already refused.
    this.isOff = true;
    for (const socket of this.sockets.values()) socket.terminate();
    // If no answer has come yet, this error rejects the promise of send, and exchange passes its
    // message on to the app.
    for (const request of this.requests) request.destroy(new Error('Connection lost'));
  }

  /**
   * Being off hides the type behind NONE but does not forget it, so the same network shows again
   * on return.
   */
  private get state() {
    const isConnected = !this.isOff;
    return {
      type: isConnected ? this.type : 'NONE',
      isConnected,
      isInternetReachable: isConnected,
    };
  }

  /** Loses the network, or finds it again. */
  connect(isConnected: boolean): void {
    // Coming back only lifts the flag. What cut has broken stays broken, and the app must open it
    // anew.
    if (isConnected) this.isOff = false;
    else this.cut();
    this.native.tellFrom('ExpoNetwork', 'onNetworkStateChanged', this.state);
  }

  /** Open connections carry nothing any more, and neither end is told. */
  strand(): void {
    for (const socket of this.sockets.values()) socket.pause();
    // With the map empty, a later send, ping or close for these ids finds no socket and does
    // nothing.
    this.sockets.clear();
  }

  /** Goes on by another network. */
  change(): void {
    this.type = this.type === 'WIFI' ? 'CELLULAR' : 'WIFI';
    this.native.tellFrom('ExpoNetwork', 'onNetworkStateChanged', this.state);
  }

  private get unreachable() {
    return new Error('Unable to resolve host');
  }

  /** On a developer's phone the port of the backend leads to the computer. */
  private real = (address: string) =>
    address.replace(/^(http|ws):\/\/localhost:4310/, `$1://${new URL(this.native.service).host}`);

  /**
   * The promise settles when the headers arrive, with the body still unread. The caller has to
   * read or destroy the answer. Only requests with an id can be reached by abortRequest.
   */
  send(
    method: string,
    address: string,
    headers: Headers,
    body: Uint8Array | undefined,
    id?: number,
  ): Promise<http.IncomingMessage> {
    return new Promise((resolve, reject) => {
      if (this.isOff) return reject(this.unreachable);
      // Of pairs with the same name the last one wins, which is how the multipart headers that
      // encode appends prevail.
      const given = Object.fromEntries(headers);
      // Node tells the length of what is deleted by itself no more than of what is fetched.
      if (body) given['content-length'] = String(body.length);
      // An address that cannot be parsed throws here, inside the promise's executor, and so
      // becomes a rejection as well.
      const request = http.request(this.real(address), { method, headers: given }, resolve);
      this.requests.add(request);
      if (id !== undefined) this.byId.set(id, request);
      request.on('close', () => {
        this.requests.delete(request);
        if (id !== undefined) this.byId.delete(id);
      });
      // After the answer has arrived a rejection changes nothing, but without a listener Node
      // would throw the error.
      request.on('error', reject);
      request.end(body);
    });
  }

  private readonly networking = {
    // The call comes in two shapes: loose arguments that already hold the id, or one object and a
    // callback that wants to be told the id.
    sendRequest: (...given: unknown[]) => {
      // An iPhone names the request itself.
      if (typeof given[0] === 'string') {
        const [method, url, id, headers, data, responseType, incrementalUpdates] = given as [
          string,
          string,
          number,
          Headers,
          Body,
          string,
          boolean,
        ];
        const query = { method, url, data, responseType, incrementalUpdates };
        void this.exchange(id, headers, query);
        return;
      }
      const [query, named] = given as [Record<string, never>, (id: number) => void];
      const id = ++this.last;
      // The app must know the id before exchange runs, because that can tell its first event
      // before it first waits.
      named(id);
      const { headers, ...rest } = query as never as Query;
      void this.exchange(id, Object.entries(headers), rest);
    },
    abortRequest: (id: number) => void this.byId.get(id)?.destroy(),
    clearCookies: (done: (cleared: boolean) => void) => done(true),
  };

  /**
   * The app hears of the body sent, the response, the data and last the completion, each under the
   * same id. A failure on the way skips to the completion with its message, so callers need not
   * wait for the promise.
   */
  private async exchange(
    id: number,
    given: Headers,
    { method, url, data = {}, responseType, incrementalUpdates }: Omit<Query, 'headers'>,
  ) {
    const { tell } = this.native;
    // The third value marks a timeout by the wording: "connect ETIMEDOUT" and "timed out" match,
    // "Connection lost" does not.
    const end = (error: string | null) =>
      tell('didCompleteNetworkResponse', [id, error, /timed? ?out/i.test(error ?? '')]);
    try {
      const { content, headers } = encode(this.native, data, given);
      if (content) tell('didSendNetworkData', [id, content.length, content.length]);
      const answer = await this.send(method, url, headers, content, id);
      tell('didReceiveNetworkResponse', [id, answer.statusCode, flat(answer.headers), url]);
      if (incrementalUpdates && responseType === 'text') {
        let loaded = 0;
        // A total of -1 stands for an answer that does not give its length.
        const total = Number(answer.headers['content-length'] ?? -1);
        // Decoding in the stream keeps a character whole when its bytes fall into two chunks. The
        // count stays in bytes: "é" adds 2.
        for await (const part of answer.setEncoding('utf8')) {
          loaded += Buffer.byteLength(part);
          tell('didReceiveNetworkIncrementalData', [id, part, loaded, total]);
        }
      } else {
        // Every other case waits for the whole body, and all types but base64 get it as UTF-8
        // text.
        const text = (await read(answer)).toString(responseType === 'base64' ? 'base64' : 'utf8');
        tell('didReceiveNetworkData', [id, text]);
      }
      end(null);
    } catch (error) {
      end(String(error instanceof Error ? error.message : error));
    }
  }

  private readonly webSocket = {
    connect: (address: string, protocols: string[] | null, options: unknown, id: number) => {
      const { tell } = this.native;
      if (this.isOff) {
        // The failure is told after connect has returned, as a real one would be.
        setTimeout(() => tell('websocketFailed', { id, message: this.unreachable.message }));
        return;
      }
      // Object turns null or undefined into an empty object, so missing options give no headers.
      const { headers } = Object(options);
      const socket = new WebSocket(this.real(address), protocols ?? [], { headers });
      this.sockets.set(id, socket);
      socket.on('open', () => tell('websocketOpen', { id, protocol: socket.protocol }));
      // Text arrives as a Buffer as well, so only the flag tells the two kinds apart. Binary data
      // crosses to the app as base64.
      socket.on('message', (data: Buffer, isBinary) =>
        tell('websocketMessage', {
          id,
          type: isBinary ? 'binary' : 'text',
          data: data.toString(isBinary ? 'base64' : 'utf8'),
        }),
      );
      socket.on('close', (code, reason) => {
        this.sockets.delete(id);
        tell('websocketClosed', { id, code, reason: String(reason) });
      });
      // The library emits close after an error too, so the entry in the map is removed there and
      // the app hears both events.
      socket.on('error', ({ message }) => tell('websocketFailed', { id, message }));
    },
    send: (message: string, id: number) => this.sockets.get(id)?.send(message),
    sendBinary: (message: string, id: number) =>
      this.sockets.get(id)?.send(Buffer.from(message, 'base64')),
    close: (code: number, reason: string, id: number) => this.sockets.get(id)?.close(code, reason),
    ping: (id: number) => this.sockets.get(id)?.ping(),
  };

  get part(): Part {
    // Inside the classes below, this is their own instance, so they reach send by this name.
    const network = this;
    // Created empty by the app and filled by NativeRequest.start. Until then the status is 0 and
    // the body has no bytes.
    class NativeResponse extends NativeObject {
      answer?: http.IncomingMessage;
      accessor bodyUsed = false;
      get _rawHeaders() {
        return Object.entries(flat(this.answer?.headers ?? {}));
      }
      get status() {
        return this.answer?.statusCode ?? 0;
      }
      get statusText() {
        return this.answer?.statusMessage ?? '';
      }
      get url() {
        return this.answer?.url ?? '';
      }
      get redirected() {
        // Node's http follows no redirects, so an answer such as 302 reaches the app as it is.
        return false;
      }
      startStreaming() {
        // There is no streaming in pieces: the whole body comes at once.
        return this.arrayBuffer();
      }
      cancelStreaming() {
        this.answer?.destroy();
      }
      async arrayBuffer() {
        this.bodyUsed = true;
        return this.answer ? read(this.answer) : Buffer.alloc(0);
      }
      async text() {
        return (await this.arrayBuffer()).toString();
      }
    }
    class NativeRequest extends NativeObject {
      constructor(private readonly response: NativeResponse) {
        super();
      }
      async start(
        address: string,
        { method = 'GET', headers = [] }: { method?: string; headers?: Headers },
        body: Uint8Array | null,
      ) {
        this.response.answer = await network.send(method, address, headers, body ?? undefined);
        return this.response;
      }
      cancel() {
        this.response.answer?.destroy();
      }
    }
    return {
      modules: { Networking: this.networking, WebSocketModule: this.webSocket },
      expoModules: {
        ExpoFetchModule: { NativeRequest, NativeResponse },
        ExpoNetwork: { getNetworkStateAsync: async () => this.state },
      },
    };
  }
}

/**
 * Node gives repeated cookies as a list, which String joins: a=1 and b=2 become "a=1,b=2".
 */
const flat = (headers: http.IncomingHttpHeaders) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));

async function read(answer: http.IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  for await (const part of answer) parts.push(part as Buffer);
  return Buffer.concat(parts);
}

function encode(native: Native, { string, base64, formData }: Body, headers: Headers) {
  if (string != null) return { content: Buffer.from(string), headers };
  if (base64 != null) return { content: Buffer.from(base64, 'base64'), headers };
  if (!formData) return { content: undefined, headers };
  const boundary = `phone-${Date.now()}`;
  const parts = formData.flatMap(({ headers: own = {}, string: text, uri }) => {
    const lines = (Array.isArray(own) ? own : Object.entries(own)) as Headers;
    const head = lines.map(([name, value]) => `${name}: ${value}\r\n`).join('');
    const content = uri == null ? Buffer.from(String(text ?? '')) : fileAt(native, uri).read();
    // The second line break after the head is the blank line that parts it from the content.
    return [Buffer.from(`--${boundary}\r\n${head}\r\n`), content, Buffer.from('\r\n')];
  });
  const content = Buffer.concat([...parts, Buffer.from(`--${boundary}--\r\n`)]);
  const type = ['content-type', `multipart/form-data; boundary=${boundary}`] as const;
  const length = ['content-length', String(content.length)] as const;
  return { content, headers: [...headers, type, length] };
}
