/*
 * Uploads one picture or recording with its form fields, and returns the parsed reply. Failures
 * are sorted by what the caller may conclude from them: `answered` is true only for a status below
 * `BROKEN`, and otherwise nobody knows whether the upload was taken.
 */
import { Strings } from '@/i18n/Strings';
import { documentsPath } from '@/platform/files';
import { upload } from '@/platform/http';
import type { UploadedFile } from '@/platform/http/types';
import { SpokenError } from '@/platform/SpokenError';
import { type AnyRoute, address } from './address';
import { keyHeader } from './keyHeader';
import { ownParameters } from './ownParameters';
import { readReply, spokenText } from './readReply';
import type { Held, Once, Upload } from './route';
import { BROKEN, ServerError } from './ServerError';

const TOO_LARGE = 413;

/** Uploads a file. Screens show the messages of its errors. */
export async function sendFile(route: AnyRoute, args: readonly unknown[], held: Held, once?: Once) {
  const form = ownParameters(route, args) as Upload;
  // An undefined `recording` selects the picture, so a form that has both sends the recording.
  const { status, body } = await upload(address(route, args, form.query ?? {}, held), {
    file: form.recording === undefined ? pictureFile(form.picture) : recordingFile(form.recording),
    fields: { ...route.carry(form.fields ?? {}, held) },
    headers: keyHeader(once),
    onProgress: form.onProgress,
  });
  if (status > 300) {
    const reason = form.explained ? spokenText(body) : Strings.tryAgainLater;
    // Status 413 gets its own text for pictures only; a recording that is too large keeps the
    // general reason.
    const message = status === TOO_LARGE && form.picture ? 'image file too large' : reason;
    throw new ServerError({ message, code: status, answered: status < BROKEN });
  }
  // An empty body is a failure here even when the status is good.
  if (!body) throw new Error('fail');
  try {
    return readReply(body);
  } catch (error) {
    // A `ServerError` from `readReply` keeps its code and message. Any other failure, such as a
    // body that can't be parsed, is replaced by the text found in that body.
    throw error instanceof ServerError ? error : new SpokenError(spokenText(body));
  }
}

const pictureFile = (uri: string): UploadedFile => ({
  field: 'image',
  uri,
  name: 'image.jpg',
  type: 'image/jpeg',
});

/**
 * Takes a file name within the documents folder, whereas `pictureFile` takes a whole address.
 */
const recordingFile = (name: string): UploadedFile => ({
  field: 'asset',
  uri: `file://${documentsPath()}/${name}`,
  name: 'myaudio2',
  type: 'multipart/form-data',
});
