import { EventBus } from '@/core/EventBus';
import { CallEngine } from '@/media/calling/CallEngine';

interface Channel {
  roomName: string;
  /** Rooms of one project are reached from each other without leaving the voice service. */
  projectId?: string;
  token?: string;
}

/** An engine that never says it has left must not keep the member from the next room, or from a call. */
const PATIENCE_MS = 2_000;

const engine = () => CallEngine.sharedInstance();

let joined: Channel | undefined;
/** Where the member wants to be; they may change their mind on the way. */
let wanted: Channel | undefined;
/** Done when the channel that was left is free. */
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

/** Resolves when the voice channel is free. */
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

/** Resolves when the member hears the room. Another one that is still heard goes silent. */
export async function enterVoice(channel: Channel, isHost: boolean): Promise<void> {
  wanted = channel;
  const before = joined;
  if (isHost || !before || before.projectId !== channel.projectId) return join(channel, isHost);
  joined = channel;
  const { roomName, token = '' } = channel;
  // The last room may have ended meanwhile, and its channel with it.
  await engine()
    .switchChannel({ roomName, token })
    .catch(() => join(channel, isHost));
}
