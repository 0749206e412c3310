/*
 * Rounds the amount and groups its digits; a missing one shows as 0.
 */
import { commafy } from '@/core/wording';
import type { User } from '@/models/User';
import { Amount } from '../Amount';

export const Hearts = ({ catnip = 0 }: Pick<User, 'catnip'>) => (
  <Amount sign="ic_fill_heart">{commafy(Math.round(catnip))}</Amount>
);
