import { keepBlob } from '../files/blobs';
import { request, upload } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('request', () => {
  const answering = (fetch: typeof globalThis.fetch) => Object.assign(globalThis, { fetch });

  it('answers with status and text whatever the status, and says in one way that nothing is reached', async () => {
    answering(async () => ({ status: 500, text: async () => 'sorry' }) as Response);
    expect(await request('/any')).toEqual({ status: 500, body: 'sorry' });
    answering(() => Promise.reject(new TypeError('Load failed')));
    await expect(request('/any')).rejects.toThrow('Network request failed');
  });

  it('ends after 60 s, also while the text is still coming', async () => {
    answering(
      async (_url, init) =>
        ({
          status: 200,
          text: () =>
            new Promise((_, reject) => {
              init?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
            }),
        }) as Response,
    );
    const ended = jest.fn();
    const answer = request('/slow').catch((error) => ended(error.message));
    await jest.advanceTimersByTimeAsync(59_999);
    expect(ended).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    await answer;
    expect(ended).toHaveBeenCalledWith('Request Timeout');
  });
});

describe('upload', () => {
  class Connection {
    static last: Connection;
    upload: { onprogress?: (event: object) => void } = {};
    onload?: () => void;
    onloadend?: () => void;
    status = 200;
    responseText = '{"id":1}';
    sent?: FormData;
    abort = jest.fn();
    constructor() {
      Connection.last = this;
    }
    open() {}
    send(form: FormData) {
      this.sent = form;
    }
  }

  const start = async (onProgress = jest.fn()) => {
    Object.assign(globalThis, { XMLHttpRequest: Connection });
    keepBlob('file:///documents/take.aac', new Blob(['sound']));
    const file = {
      field: 'asset',
      uri: 'file:///documents/take.aac',
      name: 'a',
      type: 'audio/aac',
    };
    const fields = { price: null, free: true, unset: undefined };
    const answer = upload('/voices', { file, fields, onProgress });
    answer.catch(() => {});
    await jest.advanceTimersByTimeAsync(0);
    return { answer, onProgress, connection: Connection.last };
  };

  it('sends the file first, then the fields that have a value', async () => {
    const { answer, connection } = await start();
    const [[field, sent] = [], ...fields] = [...(connection.sent ?? new FormData())];
    expect([field, (sent as File).name, (sent as File).type]).toEqual(['asset', 'a', 'audio/aac']);
    expect(fields).toEqual([
      ['price', 'null'],
      ['free', 'true'],
    ]);
    connection.onload?.();
    expect(await answer).toEqual({ status: 200, body: '{"id":1}' });
  });

  it('lives as long as it moves, and ends after 60 s at a standstill', async () => {
    const { answer, connection, onProgress } = await start();
    for (const loaded of [1, 2, 3]) {
      await jest.advanceTimersByTimeAsync(59_000);
      connection.upload.onprogress?.({ lengthComputable: true, loaded, total: 3 });
    }
    expect(onProgress).toHaveBeenLastCalledWith({ lengthComputable: true, loaded: 3, total: 3 });
    expect(connection.abort).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(60_000);
    await expect(answer).rejects.toThrow('Request Timeout');
    expect(connection.abort).toHaveBeenCalled();
  });
});
