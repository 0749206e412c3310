/*
 * Hands the counts of one check to the next, as a caller must, and follows a seated member, one
 * with a raised hand and one without any entry.
 */
import { type Heard, unseated } from './unseated';

it('reports speakers without a seat, but those who have asked for one only the second time', () => {
  const onAir = { 1: { id: 1, type: 'on_mic' }, 2: { id: 2, type: 'raise_hand' } };
  let heard: Heard = new Map();
  const check = (...speakers: string[]) => {
    const found = unseated(speakers, onAir, heard);
    heard = found.heard;
    return found.reported;
  };
  // "0" is the member's own voice.
  expect(check('0', '1', '2', '3', '3')).toEqual(['3']);
  expect(check('1')).toEqual([]);
  expect(check('2')).toEqual(['2']);
});
