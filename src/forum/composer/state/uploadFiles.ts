import { ApiClient } from '@/api/ApiClient';
import { addressOf, documentsPath, download } from '@/platform/files';
import type { UploadProgress } from '@/platform/http/types';
import type { Draft } from './Draft';
import { isLocal, recordingOf } from './keptPosts';

/** The progress of the sending; `progress` goes from 0 to 1 during an upload. */
export interface Stage {
  step: 'clip' | 'picture' | 'post';
  progress?: number;
}

/** Downloads the picture of an existing post: uploads need a local file. */
async function onDevice(picture: string): Promise<string> {
  if (isLocal(picture)) return picture;
  const path = `${documentsPath()}/post-picture`;
  await download(picture, path);
  return addressOf(path);
}

/** Sends the clip and then the picture of a post, which names both by their numbers. */
export async function uploadFiles({ voice, picture }: Draft, tell: (stage: Stage) => void) {
  const client = ApiClient.sharedInstance();
  function follow(step: Stage['step']) {
    tell({ step, progress: 0 });
    return ({ lengthComputable, loaded, total }: UploadProgress) => {
      if (lengthComputable) tell({ step, progress: loaded / total });
    };
  }
  let voice_id: unknown = voice?.id ?? null;
  if (voice && voice_id === null)
    voice_id = (await client.uploadVoiceIntro(recordingOf(voice), follow('clip'))).id;
  let picture_id: unknown = null;
  if (picture) {
    const progress = follow('picture');
    picture_id = (await client.uploadForumPicture(await onDevice(picture), progress)).id;
  }
  return { voice_id, picture_id };
}
