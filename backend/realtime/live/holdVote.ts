import { CAMPAIGN } from '../../seed/campaigns';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';

/** Members of Chinese rooms vote on what the event's last evening shall bring. */
export const holdVote = ({ files }: World, live: Database): void =>
  live.set('radio_vote', {
    enabled: true,
    end_at: '2999-01-01',
    event: CAMPAIGN,
    button_name: '投票',
    title: '剩餘票數：',
    host_desc: '請大家為最後一晚的主題投票！',
    user_desc: '最後一晚，你想聽什麼？',
    left_button: {
      key: 'songs',
      title: '點歌之夜',
      image_url: files.address('/pictures/emoji/microphone.webp'),
    },
    right_button: {
      key: 'stories',
      title: '故事之夜',
      image_url: files.address('/pictures/emoji/open-book.webp'),
    },
  });
