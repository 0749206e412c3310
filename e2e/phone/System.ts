import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { PhoneName } from './readNatives';

export type Permission =
  'microphone' | 'camera' | 'location' | 'library' | 'notifications' | 'tracking';

/** A member's answer. "Once" counts until the app ends, and only Android offers it. */
export type Reply = 'allow' | 'once' | 'deny';

interface Standing {
  readonly status: 'granted' | 'denied' | 'undetermined';
  readonly canAskAgain: boolean;
}

const open: Standing = { status: 'undetermined', canAskAgain: true };

/** Kept by the phone when the app ends. */
interface Kept {
  readonly storage: Record<string, string>;
  /** The key store, which members can't read. */
  readonly secrets: Record<string, string>;
  readonly permissions: Partial<Record<Permission, Standing>>;
  /** The service can ring an iPhone. */
  rings?: boolean;
}

/** A window of the phone's own, with the app waiting behind it. */
interface SystemWindow {
  readonly kind: string;
  readonly content: unknown;
  readonly close: (answer: unknown) => void;
}

export interface SystemOptions {
  readonly os: PhoneName;
  /** Where the phone keeps its files. */
  readonly folder: string;
  /** Permissions that were granted before. */
  readonly allowed?: readonly Permission[];
  /** The app's storage at the start. */
  readonly storage?: Readonly<Record<string, string>>;
  /** Such as "zh-TW". */
  readonly language?: string;
  /** Some phones are sold without Google's services. */
  readonly hasGoogle?: boolean;
  /** The member listens to what is on the screen. */
  readonly isReaderOn?: boolean;
  /** The notification or link by which the member has started the app. */
  readonly openedBy?: Readonly<Record<string, string>>;
  readonly openedWith?: string;
  /** In place of a press: an iPhone rings by itself for this push, and starts the app unseen. */
  readonly rungBy?: object;
}

type State = 'active' | 'inactive' | 'background';

/** A dialog in the phone's own look, with the words on it and what its buttons do. */
interface Dialog {
  readonly words: readonly string[];
  readonly buttons: readonly { readonly text: string; readonly press: () => void }[];
  /** On Android the next one takes its place. */
  readonly dismiss?: () => void;
}

/** The phone itself, apart from the app: what it has stored and allowed, and which window stands on top. */
export class System {
  readonly os: PhoneName;
  private readonly kept: Kept;
  private readonly file: string;
  private readonly allowedOnce = new Set<Permission>();
  private window: SystemWindow | undefined;
  /** The app's requests to the phone outside of itself, such as "toast" or "open". */
  readonly deeds: { readonly kind: string; readonly content: unknown }[] = [];
  /** Those that wait for an answer, the newest last. */
  readonly dialogs: Dialog[] = [];
  /** Errors of the app. */
  readonly faults: string[] = [];
  /** No more fits on the phone. */
  isFull = false;
  state: State = 'active';
  /** Also behind a window of the phone's own the app can be seen. */
  isVisible = true;
  /** The sheet that stands on a dialog of the app. */
  private sheet: string | undefined;
  hasDialog: () => boolean = () => false;
  /** Pauses what plays and records. */
  onAlarm: () => void = () => {};
  /** Hears each change of the state. */
  onState: (state: State) => void = () => {};

  constructor(readonly options: SystemOptions) {
    this.os = options.os;
    if (options.rungBy) this.state = 'background';
    mkdirSync(options.folder, { recursive: true });
    this.file = join(options.folder, 'kept.json');
    this.kept = existsSync(this.file)
      ? JSON.parse(readFileSync(this.file, 'utf8'))
      : {
          storage: { ...options.storage },
          secrets: {},
          permissions: Object.fromEntries(
            (options.allowed ?? []).map((one) => [one, { status: 'granted', canAskAgain: true }]),
          ),
        };
  }

  get hasGoogle() {
    return this.options.hasGoogle ?? true;
  }

  get language() {
    return this.options.language ?? 'en-US';
  }

  get isRightToLeft() {
    return /^(ar|he|fa)/.test(this.language);
  }

  get isReaderOn() {
    return this.options.isReaderOn ?? false;
  }

  get storage() {
    return this.kept.storage;
  }

  get secrets() {
    return this.kept.secrets;
  }

  get rings() {
    return this.kept.rings ?? true;
  }

  set rings(isWanted: boolean) {
    this.kept.rings = isWanted;
    this.save();
  }

  /** At once, since the app may be ended at any moment. */
  save(): void {
    // In one piece: half a file would keep the phone from starting again.
    writeFileSync(`${this.file}.new`, JSON.stringify(this.kept));
    renameSync(`${this.file}.new`, this.file);
  }

  did(kind: string, content?: unknown): void {
    this.deeds.push({ kind, content });
  }

  dialog(dialog: Dialog): void {
    this.dialogs.push(dialog);
  }

  failed(message: string, isFatal: boolean): void {
    this.faults.push(isFatal ? `The app has ended: ${message}` : message);
  }

  become(state: State): void {
    this.state = state;
    this.onState(state);
  }

  /** Opens a window of the phone's own. Behind it Android counts the app as left, an iPhone as inactive. */
  show(kind: string, content?: unknown): Promise<unknown> {
    this.become(this.os === 'ios' ? 'inactive' : 'background');
    return new Promise((resolve) => {
      this.window = {
        kind,
        content,
        close: (answer) => {
          this.window = undefined;
          // The app comes back first, and then hears what was answered.
          this.become('active');
          resolve(answer);
        },
      };
    });
  }

  /** The same for a sheet, which an iPhone stands on the dialog in view, and takes away with it. */
  showSheet(kind: string, content?: unknown): Promise<unknown> {
    this.sheet = this.os === 'ios' && this.hasDialog() ? kind : undefined;
    return this.show(kind, content);
  }

  dialogGone(): void {
    if (this.sheet === undefined || this.window?.kind !== this.sheet) return;
    this.window = undefined;
    this.become('active');
  }

  /** Whether something of the phone's own lies over the app. */
  get isCovered() {
    return this.window !== undefined || this.dialogs.length > 0;
  }

  /** The same in words. */
  covers(): string[] {
    const { window, dialogs } = this;
    const all = [...(window ? [window.kind] : []), ...dialogs.map(({ words }) => words.join(' '))];
    return all.map((one) => `Over it: ${one}`);
  }

  /** The window on top, if it is of that kind. */
  shown(kind: string): SystemWindow | undefined {
    return this.window?.kind === kind ? this.window : undefined;
  }

  look(permission: Permission) {
    const standing = this.kept.permissions[permission] ?? open;
    const status = this.allowedOnce.has(permission) ? 'granted' : standing.status;
    return {
      ...standing,
      status,
      granted: status === 'granted',
      expires: 'never',
      android: { accuracy: 'fine', importance: 3 },
      ios: { status: 2, allowsAlert: true, allowsBadge: true, allowsSound: true },
    };
  }

  async ask(permission: Permission) {
    const { status, canAskAgain } = this.look(permission);
    if (status === 'granted' || !canAskAgain) return this.look(permission);
    const reply = (await this.show(permission)) as Reply;
    if (reply === 'once') this.allowedOnce.add(permission);
    else {
      // Android asks a second time, and then never again.
      const isLast = this.os === 'ios' || status === 'denied';
      this.kept.permissions[permission] =
        reply === 'allow'
          ? { status: 'granted', canAskAgain: true }
          : { status: 'denied', canAskAgain: !isLast };
      this.save();
    }
    return this.look(permission);
  }
}
