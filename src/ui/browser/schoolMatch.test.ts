/*
 * Checks which of three dialogs `enterSchoolMatch` opens for a given answer of the service and a
 * given stored record. The catalog is replaced by functions that pass a label to one shared mock,
 * so a row of the table only has to name the expected label.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { enterSchoolMatch } from './schoolMatch';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockOpen = jest.fn();
jest.mock('../dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    schoolEmailVerified: () => mockOpen('verified'),
    schoolEmailVerifing: () => mockOpen('mail on its way'),
    verifySchoolMatchHint: () => mockOpen('asks for the address'),
  }),
}));

const check = jest.spyOn(ApiClient.sharedInstance(), 'checkSchoolEmailVerify');
const sent = (hours: number, user_id = 1) =>
  JSON.stringify({ user_id, created_at: new Date(Date.now() - hours * 3_600_000) });

// The 24-hour row sits on the limit, because a mail must be less than a day old to count.
it.each([
  ['a verified member', true, '', 'verified'],
  ['a mail of an hour ago', false, sent(1), 'mail on its way'],
  ['a mail of yesterday', false, sent(24), 'asks for the address'],
  ['the mail of another member', false, sent(1, 2), 'asks for the address'],
  ['a damaged record', false, 'mail', 'asks for the address'],
])('%s', async (_, verified, record, expected) => {
  session.user = Object.assign(new User(), { id: 1 });
  check.mockResolvedValue({ verified });
  await storage.set(Constants.SCHOOL_EMAIL_VERIFYING, record);
  await enterSchoolMatch('Riverside', {} as Navigator);
  expect(mockOpen.mock.lastCall).toEqual([expected]);
});
