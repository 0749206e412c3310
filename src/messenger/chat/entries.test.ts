/*
 * Checks how history from the server and live news become chat messages where kind or text has to
 * be derived. The strings are loaded first, since texts may come from them.
 */
import { loadStrings } from '@/i18n/Strings';
import { RoomDetail } from '@/models/RoomDetail';
import { RoomHistory } from '@/models/RoomHistory';
import { fromHistory, fromNews } from './entries';

beforeAll(() => loadStrings('en'));

it('knows a wave without words as one, whether it was heard or loaded', () => {
  const loaded = Object.assign(new RoomHistory(), { id: 1, roomType: 7 });
  expect(fromHistory(loaded, new RoomDetail())).toMatchObject({ kind: 'like', text: '👋' });
  expect(fromNews({ kind: 'like', room_id: 7 })).toMatchObject({ kind: 'like', text: '👋' });
});

it('knows the news of a live room by its host', () => {
  // The news calls itself a message; its streamer_info alone turns it into a share.
  const news = {
    kind: 'message',
    message: 'Come to my live room!',
    streamer_info: { id: 5 },
  } as const;
  expect(fromNews(news)).toMatchObject({ kind: 'share_streaming', text: news.message });
});
