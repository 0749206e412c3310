import type { Picture } from './Picture';
import type { Voice } from './user/personFields';

type MemberFields = Readonly<Record<string, unknown>> & { readonly id?: number };

/** A forum post as the service sends it. Changes make a new record. */
export interface ArticleJson {
  readonly id: number;
  /** The author; `ModelMapper` makes a `User` of it. */
  readonly user?: MemberFields;
  /** The text. An official author writes in simple markup. */
  readonly title?: string;
  readonly tag_names?: readonly string[];
  readonly article_links?: readonly ArticleLink[];
  readonly picture?: Picture | null;
  readonly voice?: Voice | null;
  /** 1 marks sensitive content. */
  readonly category?: number | null;
  /** Cans; 0 when everybody may see the picture. */
  readonly price?: number;
  /** The member has not bought it yet. */
  readonly locked?: boolean;
  readonly purchases_count?: number;
  readonly liked?: boolean;
  readonly likes_count?: number;
  /** The last few who liked it. */
  readonly recent_likers?: readonly MemberFields[];
  readonly comments_count?: number;
  /** The value of the gifts in its comments. */
  readonly catnip?: number;
  readonly created_at?: string;
  readonly user_edited?: boolean;
  /** The member's latest comment, written from a list. */
  readonly tempComment?: string;
  /** The member hears of new comments. */
  readonly enable_notif?: boolean;
}

export interface ArticleLink {
  readonly link: string;
  readonly description?: string;
}
