import type { RecordClass } from './serverRecord';
import { User } from './User';

/** Every record class by the name under which mappings and routes refer to it. */
export interface Records {
  User: User;
}

export const records: { readonly [N in keyof Records]: RecordClass<Records[N]> } = { User };
