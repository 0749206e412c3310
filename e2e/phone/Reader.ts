import type { PhoneName } from './readNatives';
import { isField, isText, type Screen, shownIn, textOf, type View } from './Screen';

/** Where a screen reader stops, and what it says there. */
export interface Stop {
  readonly name: string;
  /** Missing where the phone has no word for it. */
  readonly role?: string;
  readonly value?: string;
  /** Such as "selected", "on" or "off". */
  readonly states: readonly string[];
}

const controls = ['button', 'toggle', 'link', 'switch', 'checkbox', 'radio', 'slider', 'field'];
/** Whether a stop of the reader does something, and so needs a name. */
export const isControl = ({ role = '' }: Stop) => controls.includes(role);

const onBoth: Readonly<Record<string, string>> = {
  button: 'button',
  togglebutton: 'toggle',
  link: 'link',
  switch: 'switch',
  checkbox: 'checkbox',
  radio: 'radio',
  adjustable: 'slider',
  heading: 'heading',
  header: 'heading',
  img: 'image',
  image: 'image',
};
/** The phones' words for a role, as React Native's native halves know them. An iPhone has fewer. */
const roles: Readonly<Record<PhoneName, Readonly<Record<string, string>>>> = {
  android: {
    slider: 'slider',
    tab: 'tab',
    tablist: 'tabs',
    radiogroup: 'radios',
    list: 'list',
    progressbar: 'progress',
    timer: 'timer',
    alert: 'alert',
    ...onBoth,
  },
  ios: onBoth,
};

const statesOf = ({ selected, checked, disabled, expanded, busy }: Record<string, unknown>) => [
  ...(selected ? ['selected'] : []),
  ...(checked === undefined ? [] : [checked ? 'on' : 'off']),
  ...(disabled ? ['disabled'] : []),
  ...(expanded ? ['expanded'] : []),
  ...(busy ? ['busy'] : []),
];

/** Reads the tree of views as the phone's own screen reader does. */
export class Reader {
  /** The last words of live regions. */
  private readonly regions = new Map<number, string>();

  constructor(
    private readonly os: PhoneName,
    private readonly screen: Screen,
    say: (words: string) => void,
  ) {
    if (os === 'android') screen.watch(() => this.follow(say));
  }

  /** All stops, in the order in which a finger swipes through them. */
  stops(): Stop[] {
    return this.screen.ground().flatMap((view) => this.read(view));
  }

  /** The view that the script has led to last, unless it is within a single stop, where no reader can go. */
  led(): string {
    const { led } = this.screen;
    const holds = (view: View): boolean =>
      view.children.some((part) => part.tag === led?.tag || holds(part));
    const isPart = (of: View) => this.isOne(of) && holds(of);
    if (!led || (!this.isOne(led) && this.screen.reachable().some(isPart))) return '';
    return this.nameOf(led);
  }

  private read(view: View): Stop[] {
    const within = () => this.within(view).flatMap((part) => this.read(part));
    if (this.os === 'ios') return this.isOne(view) ? [this.stop(view)] : within();
    const stop = this.stop(view);
    if (this.isOne(view)) return [stop, ...this.ownStops(view)];
    // Whatever has a label or a role is a stop too, if there is something to say.
    const isSpeaking = isText(view) || view.props.accessibilityLabel || stop.role;
    return isSpeaking && stop.name ? [stop, ...within()] : within();
  }

  /** On Android what can be reached by itself stays a stop within another one. */
  private ownStops(view: View): Stop[] {
    return this.within(view).flatMap((part) =>
      this.isOne(part) ? this.read(part) : this.ownStops(part),
    );
  }

  /** Read as a single stop. */
  private isOne({ props: { accessible, focusable } }: View): boolean {
    return accessible === true || (this.os === 'android' && focusable === true);
  }

  /** A view's content, unless something else lies in front. */
  private within(view: View): View[] {
    if (isText(view)) return [];
    const parts = shownIn(view);
    const isInFront = ({ props, children }: View) =>
      this.os === 'ios'
        ? props.accessibilityViewIsModal === true
        : children.some(({ kind }) => kind === 'ViewManagerAdapter_Foreground');
    const front = parts.findLast(isInFront);
    return front ? [front] : parts;
  }

  private stop(view: View): Stop {
    const { role, accessibilityRole, accessibilityState, accessibilityValue } = view.props;
    const { text, now } = Object(accessibilityValue);
    return {
      name: this.nameOf(view),
      role: isField(view) ? 'field' : roles[this.os][String(role ?? accessibilityRole)],
      value: text ?? (now === undefined ? undefined : String(now)),
      states: statesOf(Object(accessibilityState)),
    };
  }

  private nameOf(view: View): string {
    const { accessibilityLabel, accessibilityState, placeholder } = view.props;
    if (accessibilityLabel) return String(accessibilityLabel);
    // Android writes it into the label, and reads no other words in the view any more.
    if (this.os === 'android' && Object(accessibilityState).busy) return 'busy';
    if (isText(view)) return textOf(view);
    if (isField(view)) return String(placeholder ?? '');
    return shownIn(view)
      .filter((part) => this.os === 'ios' || !this.isOne(part))
      .map((part) => this.nameOf(part))
      .filter(Boolean)
      .join(', ');
  }

  /** Android's readers say what comes up in a live region, or changes there. */
  private follow(say: (words: string) => void): void {
    for (const view of this.screen.reachable()) {
      const { accessibilityLiveRegion: region = 'none' } = view.props;
      if (region === 'none') continue;
      const words = this.nameOf(view);
      if (words && words !== this.regions.get(view.tag)) say(words);
      this.regions.set(view.tag, words);
    }
  }
}
