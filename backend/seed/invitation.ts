import { wordsIn } from './wordsIn';

/** Calls somebody into a live room: the writer's own, or that of the host named. */
const invitations = {
  1: (host?: string) => (host ? `Come with me to ${host}’s live room!` : 'Come to my live room!'),
  2: (host?: string) => (host ? `一起去 ${host} 的直播間吧！` : '來我的直播間坐坐吧！'),
  10: (host?: string) => (host ? `${host} 님의 라이브에 같이 가요!` : '제 라이브에 놀러 오세요!'),
};

export const invitation = (languages: readonly number[], host?: string): string =>
  wordsIn(languages, invitations)(host);
