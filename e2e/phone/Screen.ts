import type { Engine } from './engine/Engine';

/** One native view, as the renderer has described it. */
export interface View {
  readonly tag: number;
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly View[];
  /** By which the renderer knows it. */
  readonly handle: unknown;
}

const SIZE = { width: 390, height: 844 };
/** Nothing is laid out here: each view stands at the top, a little high, and a screen fills the phone. */
const frameOf = ({ kind }: View) => ({
  x: 0,
  y: 0,
  width: SIZE.width,
  height: kind === 'RNSScreen' ? SIZE.height : 400,
});

/** How long a dialog takes to come or go. */
const MOVING_MS = 300;

type Handler = (handle: unknown, event: string, payload: object) => void;

/** The native half of the renderer: holds the tree of views that the script describes, and answers with their events. */
export class Screen {
  private readonly roots = new Map<number, readonly View[]>();
  private readonly known = new Set<number>();
  private readonly watchers = new Set<() => void>();
  private handler: Handler = () => {};
  /** Those in view, each with the stack that it stands on. */
  readonly dialogs = new Map<number, View>();
  private readonly leaving = new Set<number>();
  onDialogGone: () => void = () => {};
  /** Where the script has led the screen reader last. */
  led: View | undefined;

  get isMoving() {
    return this.leaving.size > 0;
  }

  constructor(
    private readonly engine: Engine,
    private readonly toScript: (value: unknown) => unknown,
    private readonly insets: object,
  ) {}

  /** Runs whenever something else is shown. */
  watch(watcher: () => void): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }

  fire({ handle, tag }: View, event: string, payload: object = {}): void {
    this.engine.enter(() =>
      this.handler(handle, event, this.toScript({ ...payload, target: tag }) as object),
    );
  }

  /** All views, those below another screen or a dialog included. */
  every(): View[] {
    const all: View[] = [];
    const add = (view: View) => {
      all.push(view);
      view.children.forEach(add);
    };
    for (const views of this.roots.values()) views.forEach(add);
    return all;
  }

  /** The views on the phone's ground. */
  ground(): View[] {
    return [...this.roots.values()].flat().filter((view) => !isHidden(view));
  }

  /** The views that a member can see and reach. */
  reachable(): View[] {
    const withAll = (view: View): View[] => [view, ...shownIn(view).flatMap(withAll)];
    return this.ground().flatMap(withAll);
  }

  /** Where views stand, as the script asks for it. */
  readonly places = {
    measure: (view: View, tell: (...frame: number[]) => void) => {
      const { width, height } = frameOf(view);
      tell(0, 0, width, height, 0, 0);
    },
    measureInWindow: (view: View, tell: (...frame: number[]) => void) => {
      const { width, height } = frameOf(view);
      tell(0, 0, width, height);
    },
    measureLayout: (
      view: View,
      _other: unknown,
      _failed: unknown,
      tell: (...frame: number[]) => void,
    ) => this.places.measureInWindow(view, tell),
    getBoundingClientRect: (view: View) => {
      const { width, height } = frameOf(view);
      return this.toScript([0, 0, width, height]);
    },
    getTextContent: textOf,
    compareDocumentPosition: () => 0,
    isConnected: () => true,
    linkRootNode: () => null,
    getParentNode: () => null,
    getChildNodes: ({ children }: View) => this.toScript(children.map(({ handle }) => handle)),
    getTagName: (view: View) => `RN:${isText(view) ? 'Paragraph' : view.kind}`,
    setNativeProps: () => {},
  };

  /** The functions for the script's renderer. */
  readonly renderer = {
    createNode: (
      tag: number,
      kind: string,
      _root: number,
      props: object,
      handle: unknown,
    ): View => ({
      tag,
      kind,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNode: (view: View) => ({ ...view }),
    cloneNodeWithNewChildren: (view: View, children: readonly View[] = []) => ({
      ...view,
      children: [...children],
    }),
    cloneNodeWithNewProps: (view: View, props: object) => ({
      ...view,
      props: { ...view.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, first: unknown, second?: object) => {
      const [children, props] = Array.isArray(first) ? [first, second] : [[], first];
      return { ...view, children: [...children], props: { ...view.props, ...Object(props) } };
    },
    createChildSet: () => [] as View[],
    appendChild: (view: View, child: View) => {
      (view.children as View[]).push(child);
      return view;
    },
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (root: number, views: readonly View[]) => {
      this.roots.set(root, views);
      this.tellPlaces();
      this.moveDialogs();
      for (const watcher of [...this.watchers]) watcher();
    },
    registerEventHandler: (handler: Handler) => {
      this.handler = handler;
    },
    findNodeAtPoint: () => {},
    findShadowNodeByTag_DEPRECATED: () => null,
    configureNextLayoutAnimation: () => {},
    sendAccessibilityEvent: (view: View) => {
      this.led = view;
    },
    setIsJSResponder: () => {},
    dispatchCommand: () => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  /** A dialog is in view for a moment longer than the script wants it, and its stack tells when it has come or gone. */
  private moveDialogs(): void {
    const stacks = this.every().filter(({ kind }) => kind === 'RNSScreenStack');
    const wanted = new Map(
      stacks.flatMap((stack) =>
        stack.children
          .filter(({ props }) => props.stackPresentation === 'transparentModal')
          .map(({ tag }) => [tag, stack] as const),
      ),
    );
    for (const [tag, stack] of wanted) {
      if (this.dialogs.has(tag)) continue;
      this.dialogs.set(tag, stack);
      setTimeout(() => this.fire(stack, 'topFinishTransitioning'), MOVING_MS);
    }
    for (const [tag, stack] of this.dialogs) {
      if (wanted.has(tag) || this.leaving.has(tag)) continue;
      this.leaving.add(tag);
      setTimeout(() => {
        this.dialogs.delete(tag);
        this.leaving.delete(tag);
        this.onDialogGone();
        this.fire(stack, 'topFinishTransitioning');
      }, MOVING_MS);
    }
  }

  /** Each new view hears once where it stands. */
  private tellPlaces(): void {
    for (const view of this.every()) {
      if (this.known.has(view.tag)) continue;
      this.known.add(view.tag);
      if (view.kind === 'RNCSafeAreaProvider')
        setTimeout(() =>
          this.fire(view, 'topInsetsChange', {
            insets: this.insets,
            frame: { x: 0, y: 0, ...SIZE },
          }),
        );
      if (view.props.onLayout)
        setTimeout(() => this.fire(view, 'topLayout', { layout: frameOf(view) }));
    }
  }
}

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

/** A view's content: of the screens that lie on each other, the uppermost. */
export function shownIn({ children }: View): View[] {
  const top = children.findLast(({ kind }) => kind === 'RNSScreen');
  return children.filter((view) => (view.kind !== 'RNSScreen' || view === top) && !isHidden(view));
}

export const textOf = (view: View): string =>
  view.kind === 'RCTRawText' ? String(view.props.text ?? '') : view.children.map(textOf).join('');

/** The view's name for screen readers. */
export const nameOf = (view: View): string => {
  const { accessibilityLabel } = view.props;
  if (typeof accessibilityLabel === 'string') return accessibilityLabel.trim();
  return words([view]).join(' ');
};

/** Each text of the views, whole. */
export function words(views: readonly View[]): string[] {
  return views.flatMap((view) => {
    if (isText(view)) return [textOf(view)].filter(Boolean);
    return words(view.children);
  });
}

export const isText = ({ kind }: View) => /^RCT(Selectable)?Text$/.test(kind);
export const isField = ({ kind }: View) => /TextInput/.test(kind);
export const isButton = (view: View) =>
  !isText(view) &&
  Boolean(
    view.props.accessible ||
      view.props.focusable ||
      view.props.accessibilityRole ||
      view.props.role,
  );
export const isDisabled = ({ props }: View) =>
  Boolean((props.accessibilityState as { disabled?: boolean } | undefined)?.disabled);
