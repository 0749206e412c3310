import { Unreached } from '../SpokenError';
import { words } from '../words';
import { appendFile } from './appendFile';
import { giveWay, goAhead } from './giveWay';
import type { Answer, RequestOptions, UploadOptions } from './types';

const LIMIT = 60;

type Exchange = Omit<RequestOptions, 'body' | 'givesWay'> &
  Pick<UploadOptions, 'onProgress'> & { body?: string | FormData };

/**
 * Sends a request; no status counts as a failure. It is cancelled after this many seconds without progress, but may
 * last longer in total, since slow connections need a minute for an answer.
 */
const exchange = (
  url: string,
  { method = 'GET', headers = {}, body, limit = LIMIT, onProgress }: Exchange,
): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new Unreached(words.late));
        xhr.abort();
      }, limit * 1000);
    };
    // A listener for the upload makes browsers ask other services for permission first.
    if (onProgress)
      xhr.upload.onprogress = (progress) => {
        wait();
        onProgress(progress);
      };
    xhr.onprogress = wait;
    xhr.onload = () => resolve({ status: xhr.status, body: xhr.responseText });
    // An iPhone also gives up by itself, without an error.
    xhr.onloadend = () => {
      clearTimeout(timer);
      reject(new Unreached(words.unreachable));
    };
    xhr.open(method, url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.send(body);
    wait();
  });

export const request = (
  url: string,
  { givesWay, ...options }: RequestOptions = {},
): Promise<Answer> =>
  givesWay ? giveWay(() => exchange(url, options)) : goAhead(exchange(url, options));

/** Posts a file with text fields as a form. */
export async function upload(
  url: string,
  { file, headers, fields = {}, onProgress = () => {} }: UploadOptions,
): Promise<Answer> {
  const body = new FormData();
  await appendFile(body, file);
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) body.append(name, String(value));
  }
  return exchange(url, { method: 'POST', headers, body, onProgress });
}
