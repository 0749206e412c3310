/*
 * Makes a list of sample posts that differ in what they carry: text, picture, voice, price, links
 * or markup. Each call reads the clock anew and dates the posts back from that moment, so they
 * keep the same age whenever the page opens. The display flags are written next to the post's own
 * fields and parted from them at the end, where the ids are given too.
 */
import { HOUR } from '@/core/time/units';
import type { ArticleJson } from '@/models/ArticleJson';
import { hum } from './hum';

/**
 * Keeps what the server would send apart from what the page decides. Both flags may be undefined.
 */
interface Sample {
  post: ArticleJson;
  showFollowButton?: boolean;
  hasFollowed?: boolean;
}

/**
 * The three sizes share one address: scene('sunset') gives /pictures/scene/sunset.webp for the
 * full picture, the thumb and the normal one.
 */
const scene = (name: string) => {
  const url = `/pictures/scene/${name}.webp`;
  return { url, thumb: { url }, normal: { url } };
};
/**
 * Authors that the posts share by reference. Three of them also appear as recent likers, so
 * altering one changes several posts.
 */
const mia = { id: 101, name: 'Mia', gender: false, vip_badge_level: 9, callable: true };
const theo = { id: 102, name: 'Theodore Featherstonehaugh of the Northern Isles', gender: true };
const live = { id: 103, name: '思涵', gender: false, peep_roomname: 'a', peep_room_history_id: 1 };
const team = { id: 104, name: 'Orlem', official: true };

const SHORT = 'Chopin has a new leaf. I repeat, Chopin has a new leaf.';
const LONG =
  'Things people have told me over the counter this week: that they got the job. That they did not get the job. That oat milk is a scam. That their mother laughed again for the first time since spring.\n\nI write your names on cups all day. You have no idea how many of you I take home with me.';
/**
 * Mixes ordinary formatting with a script and two handlers. Each of those would show its own
 * number, 1 to 3, if it ran, which tells them apart.
 */
const MARKUP =
  '<p>Tonight at <b>ten</b>: <i>Three good things</i>, <u>live</u> &amp; for everybody.</p><p>What it is about stands <a href="https://orlem.example/three" onclick="alert(1)">here</a>.</p><script>alert(2)</script><img src=x onerror="alert(3)">';

/** One post for each thing that a post can be. */
export const samplePosts = (): Sample[] => {
  // Read once per call, so the gaps between posts are exact: hoursAgo(26) lies 26 hours before
  // hoursAgo(0). A call also makes a fresh sound address for the voice post.
  const now = Date.now();
  const hoursAgo = (hours: number) => new Date(now - hours * HOUR).toISOString();
  const posts: (Omit<ArticleJson, 'id'> & Omit<Sample, 'post'>)[] = [
    { user: mia, title: SHORT, created_at: hoursAgo(0), likes_count: 999, comments_count: 3 },
    {
      user: theo,
      title: LONG,
      created_at: hoursAgo(26),
      user_edited: true,
      liked: true,
      likes_count: 1999,
      comments_count: 120,
      catnip: 1234,
      picture: scene('hot-beverage'),
      tag_names: ['coffee', 'stories', 'goodnews'],
      recent_likers: [mia, live, team],
    },
    {
      user: live,
      title: '今晚十點，一起說三件好事。',
      created_at: hoursAgo(80),
      voice: { id: 1, asset: { url: hum(4, 220) }, duration: 4 },
      tag_names: ['晚安'],
    },
    {
      user: mia,
      title: 'What the café looks like when you have all gone home.',
      picture: scene('locked'),
      price: 20,
      locked: true,
      purchases_count: 7,
      created_at: hoursAgo(1),
    },
    {
      user: theo,
      title: 'For adults only.',
      category: 1,
      picture: scene('kiss-mark'),
      created_at: hoursAgo(2),
    },
    { user: mia, picture: scene('sunset'), created_at: hoursAgo(3), tempComment: 'How lovely!' },
    { user: team, title: MARKUP, created_at: hoursAgo(4) },
    {
      user: mia,
      title: 'Ours is number 14!',
      created_at: hoursAgo(5),
      article_links: [
        { link: 'https://quietcafes.example/map', description: 'Near the window:' },
        { link: 'https://nobody.example/knows' },
      ],
    },
    { user: theo, title: SHORT, created_at: hoursAgo(6), showFollowButton: true },
    {
      user: live,
      title: SHORT,
      created_at: hoursAgo(7),
      showFollowButton: true,
      hasFollowed: true,
    },
  ];
  // Takes the flags off, so that they do not end up in the post. The id is the place plus one,
  // which numbers the ten posts from 1 to 10; moving a post changes its id.
  return posts.map(({ showFollowButton, hasFollowed, ...post }, place) => ({
    showFollowButton,
    hasFollowed,
    post: { ...post, id: place + 1 },
  }));
};
