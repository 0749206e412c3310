import { EventBus } from '@/core/EventBus';
import { CallEngine } from '@/media/calling/CallEngine';

interface Channel {
  roomName: string;
  /** Between channels of the same project members can switch without leaving first. */
  projectId?: string;
  token?: string;
}

/** The timeout for leaving: without the engine's event the next room or call could never begin. */
const PATIENCE_MS = 2_000;

const engine = () => CallEngine.sharedInstance();

let joined: Channel | undefined;
/** The channel that was asked for last. Joining an older one is given up. */
let wanted: Channel | undefined;
/** Resolves when the last channel has been left. */
let left: Promise<void> = Promise.resolve();

const leaveNotice = () =>
  new Promise<void>((resolve) => {
    const done = () => {
      clearTimeout(timer);
      notice.remove();
      resolve();
    };
    const notice = EventBus.addListener('AgoraLeaveChannel', done);
    const timer = setTimeout(done, PATIENCE_MS);
  });

function leaveJoined(): Promise<void> {
  if (joined) {
    joined = undefined;
    left = leaveNotice();
    engine().leaveAgoraRoom();
  }
  return left;
}

/** Leaves the channel. Resolves when that is done. */
export function leaveVoice(): Promise<void> {
  wanted = undefined;
  return leaveJoined();
}

async function join(channel: Channel, isHost: boolean): Promise<void> {
  await leaveJoined();
  if (wanted !== channel) return;
  joined = channel;
  const { roomName, token = '', projectId: appID } = channel;
  const enter = isHost ? engine().joinAgoraAsHost : engine().joinAgoraAsAudience;
  try {
    await enter({ roomName, token, appID });
  } catch (error) {
    if (joined === channel) joined = undefined;
    throw error;
  }
}

/** Joins a channel, and leaves the one before. Resolves when that is done. */
export async function enterVoice(channel: Channel, isHost: boolean): Promise<void> {
  wanted = channel;
  const before = joined;
  if (isHost || !before || before.projectId !== channel.projectId) return join(channel, isHost);
  joined = channel;
  const { roomName, token = '' } = channel;
  // Switching fails when the last channel has ended meanwhile.
  await engine()
    .switchChannel({ roomName, token })
    .catch(() => join(channel, isHost));
}
