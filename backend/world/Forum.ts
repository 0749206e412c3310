import type { Clock } from './Clock';
import { keepNewest } from './keepNewest';
import type { Member, Picture, Voice } from './Member';
import type { Present } from './presents';
import { notThere, notYours } from './refusals';

export interface Comment {
  readonly id: number;
  readonly author: Member;
  readonly at: number;
  message?: string;
  voice?: Voice;
  present?: Present;
  edited?: boolean;
}

interface PostFields {
  title: string;
  tag_names: string[];
  language: number;
  picture?: Picture;
  voice?: Voice;
  /** Cans; 0 when everybody may see the picture. */
  price: number;
  /** 1 marks sensitive content. */
  category: number;
  article_links: { link: string; description?: string }[];
}

export interface Post extends PostFields {
  readonly id: number;
  readonly author: Member;
  readonly at: number;
  /** Who likes it, and since when; the latest last. */
  readonly likers: Map<Member, number>;
  readonly buyers: Set<Member>;
  comments: Comment[];
  /** Members who want no more notices about this post, and since when. */
  readonly silent: Map<Member, number>;
  edited?: boolean;
}

/** How many lists keep their order; older ones begin anew. */
const MOST_ORDERS = 500;

export class Forum {
  private readonly orders = new Map<string, readonly Post[]>();
  private lastOrder = 0;

  readonly posts: Post[] = [];
  /** Short words to everybody, which run over the top of the screen and stand in a list of their own. */
  readonly megaphones: Post[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  private write(author: Member, fields: Partial<PostFields>, at: number): Post {
    return {
      title: '',
      tag_names: [],
      language: author.favor_languages[0] ?? 1,
      price: 0,
      category: 0,
      article_links: [],
      ...fields,
      id: this.nextId(),
      author,
      at,
      likers: new Map(),
      buyers: new Set(),
      comments: [],
      silent: new Map(),
    };
  }

  publish(author: Member, fields: Partial<PostFields>, at = this.clock.now()): Post {
    const post = this.write(author, fields, at);
    this.posts.push(post);
    return post;
  }

  /** The order in which a list began, by the token that its first page was given; without one a list begins. */
  order(token: string, found: readonly Post[]): { token: string; order: readonly Post[] } {
    const known = this.orders.get(token);
    if (known) return { token, order: known };
    this.lastOrder += 1;
    const name = `order${this.lastOrder}`;
    this.orders.set(name, found);
    keepNewest(this.orders, MOST_ORDERS);
    return { token: name, order: found };
  }

  withId(id: unknown): Post {
    const post = [...this.posts, ...this.megaphones].find(({ id: own }) => own === Number(id));
    if (!post) throw notThere();
    return post;
  }

  /** A post that the member wrote; administrators may change every one. */
  ownedBy(member: Member, id: unknown): Post {
    const post = this.withId(id);
    if (post.author !== member && !member.is_admin) throw notYours();
    return post;
  }

  delete(post: Post): void {
    const list = this.posts.includes(post) ? this.posts : this.megaphones;
    list.splice(list.indexOf(post), 1);
  }

  /** Removes all that the member has written, and their likes. */
  forget(member: Member): void {
    const isOther = ({ author }: { author: Member }) => author !== member;
    for (const post of [...this.posts, ...this.megaphones]) {
      if (!isOther(post)) this.delete(post);
      post.comments = post.comments.filter(isOther);
      post.likers.delete(member);
    }
    for (const [token, order] of this.orders) this.orders.set(token, order.filter(isOther));
  }

  like(post: Post, reader: Member): void {
    if (!post.likers.has(reader)) post.likers.set(reader, this.clock.now());
  }

  comment(post: Post, author: Member, content: Partial<Comment>, at = this.clock.now()): Comment {
    const comment: Comment = { ...content, id: this.nextId(), author, at };
    post.comments.push(comment);
    return comment;
  }

  /** A comment with the post it stands under. Besides its writer, the post's writer and administrators may delete it. */
  commentOf(member: Member, id: unknown, isDeletion = false): { post: Post; comment: Comment } {
    for (const post of [...this.posts, ...this.megaphones]) {
      const comment = post.comments.find((candidate) => candidate.id === Number(id));
      if (!comment) continue;
      const mayDelete = isDeletion && (post.author === member || member.is_admin);
      if (comment.author === member || mayDelete) return { post, comment };
      throw notYours();
    }
    throw notThere();
  }

  shout(author: Member, title: string, language: number, at = this.clock.now()): Post {
    const megaphone = this.write(author, { title, language }, at);
    this.megaphones.push(megaphone);
    return megaphone;
  }
}
