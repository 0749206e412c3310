import type { ArticleJson, ArticleLink } from '@/models/ArticleJson';
import type { Voice } from '@/models/user/personFields';
import { SOUND_ENDING } from '@/platform/recording/types';

/** The service's verdict about the picture, in its own fields. */
export interface Moderation {
  readonly tupu_score?: number | null;
  readonly tupu_label?: number | null;
  /** 1 when the picture is sensitive. */
  readonly category: 0 | 1;
}

/** A post as it is being written. */
export interface Draft {
  readonly title: string;
  readonly tag_names: readonly string[];
  /** A recording without an id has not been uploaded yet. */
  readonly voice?: Voice;
  /** The picture's address, on this device or on the service's. */
  readonly picture?: string;
  /** Absent until a picture has been chosen or removed here. */
  readonly moderation?: Moderation;
  readonly isSexual: boolean;
  readonly links: readonly ArticleLink[];
}

/** The beginning of a new post. Its recording lies on this device, under `CLIP_FILE`. */
export type Beginning = Partial<Pick<Draft, 'title' | 'tag_names' | 'voice' | 'picture'>>;

/** The recording's file name. */
export const CLIP_FILE = `post${SOUND_ENDING}`;

export const draftOf = (post?: ArticleJson, beginning: Beginning = {}): Draft => ({
  title: post?.title ?? '',
  tag_names: post?.tag_names ?? [],
  voice: post?.voice ?? undefined,
  picture: post?.picture?.url,
  isSexual: false,
  links: [],
  ...beginning,
});

/** Removing a picture removes its verdict, too. */
export const withoutPicture: Pick<Draft, 'picture' | 'moderation'> = {
  picture: undefined,
  moderation: { tupu_score: null, tupu_label: null, category: 0 },
};
