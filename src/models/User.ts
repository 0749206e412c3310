import { serverRecord } from './serverRecord';
import { appFields } from './user/appFields';
import { contentFields } from './user/contentFields';
import { hostFields } from './user/hostFields';
import { matchFields } from './user/matchFields';
import { personFields } from './user/personFields';
import { purchaseFields } from './user/purchaseFields';
import { unreadFields } from './user/unreadFields';

/** A member: the signed-in one and every other that is shown. */
export class User extends serverRecord({
  ...personFields,
  ...hostFields,
  ...purchaseFields,
  ...matchFields,
  ...contentFields,
  ...appFields,
  ...unreadFields,
}) {}
