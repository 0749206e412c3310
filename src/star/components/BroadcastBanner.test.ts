/*
 * Checks that only the first pair of brackets becomes the title, and that the spaces and line
 * breaks of the message are kept.
 */
import { readAnnouncement } from './BroadcastBanner';

it.each([
  ['[News] Come in', ['News', ' Come in']],
  ['Come in', ['', 'Come in']],
  ['[A] and [B]\nsoon', ['A', ' and [B]\nsoon']],
])('reads the announcement %j', (text, parts) => {
  expect(readAnnouncement(text)).toEqual(parts);
});
