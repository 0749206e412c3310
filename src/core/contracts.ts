import type { User } from '@/models/User';
import { session } from './session/state';

/** Which contract a host has. Only administrators see it, in the language that they work in. */
const contracts = [
  ['isAngel', '天使'],
  ['isContracted', '合約A'],
  ['isTraining', '合約B'],
  ['isCStreamer', '合約C'],
] as const;

export const getUserAngelInfo = (host: User): string[] =>
  session.user?.isAdmin ? contracts.flatMap(([field, sign]) => (host[field] ? sign : [])) : [];
