import type { Clock } from './Clock';
import type { Member, Picture, Voice } from './Member';
import type { Present } from './presents';
import { Refusal } from './Refusal';

export interface Comment {
  readonly id: number;
  readonly author: Member;
  readonly at: number;
  message?: string;
  voice?: Voice;
  present?: Present;
  edited?: boolean;
}

export interface PostFields {
  title: string;
  tag_names: string[];
  language: number;
  picture?: Picture;
  voice?: Voice;
  /** Cans; 0 when everybody may see the picture. */
  price: number;
  /** 1 marks sensitive content. */
  category: number;
  article_links: { link: string; description: string }[];
}

export interface Post extends PostFields {
  readonly id: number;
  readonly author: Member;
  readonly at: number;
  readonly likers: Set<Member>;
  readonly buyers: Set<Member>;
  readonly comments: Comment[];
  /** Members who want no notices about this post. */
  readonly silent: Set<Member>;
  edited?: boolean;
}

/** A line that runs over the top of every member's screen. */
export interface Megaphone {
  readonly id: number;
  readonly author: Member;
  readonly title: string;
  readonly language: number;
  readonly at: number;
}

export class Forum {
  readonly posts: Post[] = [];
  readonly megaphones: Megaphone[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  publish(author: Member, fields: Partial<PostFields>, at = this.clock.now()): Post {
    const post: Post = {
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
      likers: new Set(),
      buyers: new Set(),
      comments: [],
      silent: new Set(),
    };
    this.posts.push(post);
    return post;
  }

  withId(id: unknown): Post {
    const post = this.posts.find((candidate) => candidate.id === Number(id));
    if (!post) throw new Refusal('This post does not exist.');
    return post;
  }

  /** A post that the member wrote; administrators may change every one. */
  ownedBy(member: Member, id: unknown): Post {
    const post = this.withId(id);
    if (post.author !== member && !member.is_admin) throw new Refusal('This is not your post.');
    return post;
  }

  delete(post: Post): void {
    this.posts.splice(this.posts.indexOf(post), 1);
  }

  comment(post: Post, author: Member, content: Partial<Comment>, at = this.clock.now()): Comment {
    const comment: Comment = { ...content, id: this.nextId(), author, at };
    post.comments.push(comment);
    return comment;
  }

  /** A comment with the post it stands under. Besides its writer, the post's writer and administrators may delete it. */
  commentOf(member: Member, id: unknown, isDeletion = false): { post: Post; comment: Comment } {
    for (const post of this.posts) {
      const comment = post.comments.find((candidate) => candidate.id === Number(id));
      if (!comment) continue;
      const mayDelete = isDeletion && (post.author === member || member.is_admin);
      if (comment.author === member || mayDelete) return { post, comment };
      throw new Refusal('This is not your comment.');
    }
    throw new Refusal('This comment does not exist.');
  }

  shout(author: Member, title: string, language: number, at = this.clock.now()): Megaphone {
    const megaphone = { id: this.nextId(), author, title, language, at };
    this.megaphones.push(megaphone);
    return megaphone;
  }
}
