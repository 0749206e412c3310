/*
 * Sends a picked picture into the room's conversation. The member sees it at once from its local
 * path, while the upload runs, and the uploaded address then goes out in a message of its own. A
 * failed upload withdraws the local message by its time stamp.
 */
import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import { mayUpload } from '@/media/pictures/mayUpload';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    pictures: ReturnType<typeof createPictures>;
  }
}

/** The member's pictures in the conversation. */
export function createPictures(room: LiveRoom) {
  const { messages } = room;
  /** The time stamps of uploading pictures, whose messages only the member sees. */
  const uploading = createStore<readonly number[]>([]);
  let last = 0;

  async function upload(path: string): Promise<string> {
    const { clear } = await ApiClient.sharedInstance().uploadForumPicture(path);
    const address = clear?.normal?.url;
    if (!address) throw new Error('The service has kept no picture');
    return address;
  }
  async function send(path: string): Promise<void> {
    // The check is awaited, so the room may have closed by the time it ends.
    if (!(await mayUpload(path, 'refuse')) || !room.isOpen) return;
    // The stamp identifies the message when it is withdrawn, so it must be unique: two pictures
    // sent at 1000 get 1000 and 1001, and a clock set back repeats none.
    last = Math.max(serviceNow(), last + 1);
    const timeStamp = last;
    uploading.set([...uploading.get(), timeStamp]);
    const picture = { type: 'Picture', message_picture_url: path, timeStamp } as const;
    messages.append({ ...messages.payload(), ...picture });
    try {
      const address = await upload(path);
      // The member may have left the room.
      if (room.isOpen) messages.send({ type: 'Picture', message_picture_url: address });
    } catch {
      messages.withdraw(timeStamp);
      if (room.isOpen) Alerts.alert('', Strings.forumCreate_failedToUploadPictureDesc, Strings.ok);
    }
    // Reads the list afresh, because other pictures may have joined it during the upload.
    uploading.set(uploading.get().filter((one) => one !== timeStamp));
  }
  return {
    uploading,
    send,
    choose(): void {
      if (messages.maySay('Picture'))
        showAddPictureActionSheet(room.navigator, (path) => path && void send(path));
    },
  };
}
