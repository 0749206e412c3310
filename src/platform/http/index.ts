import { Unreached } from '../SpokenError';
import { words } from '../words';
import { appendFile } from './appendFile';
import type { Answer, RequestOptions, UploadOptions } from './types';

const PATIENCE_MS = 60_000;
const timeOut = () => new Unreached(words.late);
const unreachable = (cause?: unknown) => new Unreached(words.unreachable, { cause });

/** Sends one request. Fails when nothing is reached, or has answered after 60 s, but not for a status. */
export async function request(
  url: string,
  { method = 'GET', headers, body }: RequestOptions = {},
): Promise<Answer> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), PATIENCE_MS);
  try {
    const { signal } = controller;
    const response = await fetch(url, { method, headers, body, signal });
    return { status: response.status, body: await response.text() };
  } catch (error) {
    throw controller.signal.aborted ? timeOut() : unreachable(error);
  } finally {
    clearTimeout(timer);
  }
}

/** Posts a file with text fields as a form. However long it takes, only 60 s without progress end it. */
export async function upload(
  url: string,
  { file, headers = {}, fields = {}, onProgress }: UploadOptions,
): Promise<Answer> {
  const form = new FormData();
  await appendFile(form, file);
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) form.append(name, String(value));
  }

  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(timeOut());
        xhr.abort();
      }, PATIENCE_MS);
    };
    xhr.upload.onprogress = (progress) => {
      wait();
      onProgress?.(progress);
    };
    xhr.onprogress = wait;
    xhr.onload = () => resolve({ status: xhr.status, body: xhr.responseText });
    xhr.onerror = () => reject(unreachable());
    xhr.onloadend = () => clearTimeout(timer);
    xhr.open('POST', url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.send(form);
    wait();
  });
}
