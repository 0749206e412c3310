import type { Picture } from './Picture';

/** A member inside a payload that is kept as the server sends it. */
export interface MemberJson {
  id: number;
  name: string;
  gender?: boolean;
  age?: number;
  picture?: Picture;
}
