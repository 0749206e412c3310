/*
 * Checks which menu entries a comment offers, depending on who wrote it, whose post it is under
 * and whether the viewer is an administrator. The viewer is member 7 in each case, and the
 * expected acts are compared as one string, so their order counts too.
 */
import type { CommentJson } from '@/api/routes/forum';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { actsOn } from './commentMenu';

const ME = 7;
const OTHER = 8;
/**
 * Later fields win, so a case can add a voice or a present to a plain comment.
 */
const by = (id: number, fields: Partial<CommentJson> = {}): CommentJson => ({
  id: 1,
  message: 'Hi',
  user: { id, name: '' },
  ...fields,
});

// The last case gives the viewer every right at once, to show that a present still offers nothing.
it.each([
  ['my words', by(ME), OTHER, false, 'edit copy delete'],
  ['my voice', by(ME, { voice: { id: 1 } }), OTHER, false, 'copy delete'],
  ['words under my post', by(OTHER), ME, false, 'copy delete report block'],
  ['words that an administrator reads', by(OTHER), OTHER, true, 'copy delete report block'],
  ['words of somebody else', by(OTHER), OTHER, false, 'copy report block'],
  ['a present', by(ME, { present: {} }), ME, true, ''],
])('offers for %s what the member may do', (_, comment, postAuthor, isAdmin, acts) => {
  session.user = Object.assign(new User(), { id: ME, isAdmin });
  expect(actsOn(comment, postAuthor).join(' ')).toBe(acts);
});
