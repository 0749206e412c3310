/*
 * Runs `request` and `upload` against a fake connection that records what it is given and fires
 * its events only when a test calls them, while fake timers drive the limit on silence. The order
 * of events matters: `onloadend` rejects after every exchange, which has an effect only if neither
 * `onload` nor the timer has settled the promise before.
 */
import { keepBlob } from '../files/blobs';
import { request, upload } from '.';

class Connection {
  /**
   * The code under test creates its connection itself, so this is how a test gets hold of it.
   */
  static last: Connection;
  readonly upload: { onprogress?: (event: object) => void } = {};
  /**
   * Method, address and headers share one flat list, which also proves that `open` comes before
   * the headers, as browsers require.
   */
  readonly opened: unknown[] = [];
  onprogress?: () => void;
  onload?: () => void;
  onloadend?: () => void;
  status = 500;
  responseText = 'sorry';
  sent?: unknown;
  constructor() {
    Connection.last = this;
  }
  open(...given: unknown[]) {
    this.opened.push(...given);
  }
  setRequestHeader(...given: unknown[]) {
    this.opened.push(...given);
  }
  send(body: unknown) {
    this.sent = body;
  }
  /**
   * Aborting also ends the exchange, as in a browser. The error stays "Request Timeout" because
   * the timer rejects before it aborts.
   */
  abort = jest.fn(() => this.onloadend?.());
  /**
   * The other way round, each answer would count as unreached.
   */
  answer() {
    this.onload?.();
    this.onloadend?.();
  }
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { XMLHttpRequest: Connection });
});
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

describe('request', () => {
  it('answers with status and text whatever the status, and says in one way that nothing is reached', async () => {
    const answer = request('/any', { method: 'PUT', headers: { Accept: 'x' }, body: 'words' });
    expect(Connection.last).toMatchObject({
      opened: ['PUT', '/any', 'Accept', 'x'],
      sent: 'words',
    });
    Connection.last.answer();
    expect(await answer).toEqual({ status: 500, body: 'sorry' });

    const lost = request('/any');
    // An end without `onload` is the only sign of a lost connection here.
    Connection.last.onloadend?.();
    await expect(lost).rejects.toThrow('Network request failed');
  });

  it.each([60, 12])(
    'lives as long as the answer moves, and is cancelled after %i s of silence',
    async (limit) => {
      const answer = request('/slow', limit === 60 ? {} : { limit });
      // Attached before time moves, so that the rejection meets a handler when it comes.
      const failure = expect(answer).rejects.toThrow('Request Timeout');
      // With a limit of 12 the answer moves at 11, 22 and 33 s, and each part restarts the timer.
      // At 44 s it still lives, and at 45 s it is cancelled.
      for (let part = 0; part < 3; part++) {
        await pass(limit - 1);
        Connection.last.onprogress?.();
      }
      await pass(limit - 1);
      expect(Connection.last.abort).not.toHaveBeenCalled();
      await pass(1);
      await failure;
      expect(Connection.last.abort).toHaveBeenCalled();
    },
  );
});

describe('upload', () => {
  const start = async (onProgress = jest.fn()) => {
    keepBlob('file:///documents/take.aac', new Blob(['sound']));
    const file = {
      field: 'asset',
      uri: 'file:///documents/take.aac',
      name: 'a',
      type: 'audio/aac',
    };
    const fields = { price: null, free: true, unset: undefined };
    const answer = upload('/voices', { file, fields, onProgress });
    // A test may let the timeout pass before it looks at the answer; without this the rejection
    // would be unhandled until then.
    answer.catch(() => {});
    // The file is read before the connection is created, so `Connection.last` is the right one
    // only after pending promises have run.
    await pass(0);
    return { answer, onProgress, connection: Connection.last };
  };

  it('sends the file first, then the fields that have a value', async () => {
    const { answer, connection } = await start();
    // A form lists its parts in the order in which they were added. Null is sent as text, and only
    // undefined leaves a field out.
    const [[field, sent] = [], ...fields] = [...(connection.sent as FormData)];
    expect([field, (sent as File).name, (sent as File).type]).toEqual(['asset', 'a', 'audio/aac']);
    expect(fields).toEqual([
      ['price', 'null'],
      ['free', 'true'],
    ]);
    connection.answer();
    expect(await answer).toEqual({ status: 500, body: 'sorry' });
  });

  it('lives as long as the file moves', async () => {
    const { answer, connection, onProgress } = await start();
    // The three parts take 177 s together, far beyond the limit of 60.
    for (const loaded of [1, 2, 3]) {
      await pass(59);
      connection.upload.onprogress?.({ lengthComputable: true, loaded, total: 3 });
    }
    expect(onProgress).toHaveBeenLastCalledWith({ lengthComputable: true, loaded: 3, total: 3 });
    expect(connection.abort).not.toHaveBeenCalled();
    await pass(60);
    await expect(answer).rejects.toThrow('Request Timeout');
  });
});
