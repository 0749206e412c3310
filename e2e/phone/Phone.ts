import { readFileSync } from 'node:fs';
import { Engine } from './engine/Engine';
import { accounts, pressed } from './modules/accounts';
import { CallScreen } from './modules/callScreen';
import { everyday } from './modules/everyday';
import { files } from './modules/files';
import type { Native } from './modules/Native';
import { Network } from './modules/network';
import { sounds } from './modules/sounds';
import { type Payment, Store } from './modules/store';
import { Voice } from './modules/voice';
import { Reader, type Stop } from './Reader';
import { readNatives } from './readNatives';
import {
  isButton,
  isDisabled,
  isField,
  isText,
  nameOf,
  type Screen,
  textOf,
  type View,
} from './Screen';
import { Script } from './Script';
import { type Permission, type Reply, System, type SystemOptions } from './System';

export interface PhoneOptions extends SystemOptions {
  /** The script as it ships, and the app's manifest beside it. */
  readonly app: { readonly script: string; readonly manifest: string };
  /** The address of the local backend. */
  readonly service: string;
  /** There is no network when the app is started. */
  readonly isOffline?: boolean;
}

/** Exactly these words, or some that the pattern finds. */
export type Words = string | RegExp;

// biome-ignore lint/plugin: the library's own words
const sides = { left: 0, right: 0 };
/** The room that notch and bars take. */
const insets = {
  android: { ...sides, top: 24, bottom: 16 },
  ios: { ...sides, top: 47, bottom: 34 },
};

const PATIENCE_MS = 60_000;
const LOOK_MS = 50;

/** How long a member looks at a button that has changed. */
const READING_MS = 600;

/** Nothing is laid out, but each button is pressed in a place of its own. */
const placeOf = ({ tag }: View) => ({ x: 10, y: 30 * tag });

const fits = (text: string, wanted: Words) =>
  typeof wanted === 'string' ? text === wanted : wanted.test(text);

/** A phone with the app on it, as its owner uses it. Each wait fails after a minute. */
export class Phone {
  private readonly system: System;
  private readonly engine: Engine;
  private readonly script: Script;
  private readonly screen: Screen;
  private readonly network: Network;
  private readonly voice: Voice;
  private readonly store: Store;
  private readonly callScreen: CallScreen;
  private readonly reader: Reader;
  /** The button that was pressed last. */
  private pressed = 0;

  constructor(options: PhoneOptions) {
    const { os } = options;
    this.system = new System(options);
    const { system } = this;
    const failed = (error: unknown) =>
      system.failed(String((error as Error)?.stack ?? error), true);
    this.engine = new Engine(failed);
    const native: Native = {
      system,
      service: options.service,
      tell: (event, body) => this.script.tell(event, body),
      tellFrom: (module, event, body) => this.script.tellFrom(module, event, body),
    };
    this.network = new Network(native);
    this.network.isOff = options.isOffline ?? false;
    this.voice = new Voice(native);
    this.store = new Store(native);
    this.callScreen = new CallScreen(native);
    if (options.rungBy) this.callScreen.ring(options.rungBy);
    const manifest = readFileSync(options.app.manifest, 'utf8');
    const parts = [
      everyday(native, manifest),
      accounts(native),
      files(native),
      sounds(native),
      this.network.part,
      this.voice.part,
      this.store.part,
      this.callScreen.part,
    ];
    this.script = new Script(this.engine, readNatives(os), parts, insets[os], (line) =>
      system.failed(line, false),
    );
    this.screen = this.script.screen;
    this.reader = new Reader(os, this.screen, (words) => system.did('say', words));
    system.hasDialog = () => this.screen.dialogs.size > 0;
    this.screen.onDialogGone = () => system.dialogGone();
    system.onState = (state) => {
      // Android's clock for scripts stands still out of view, unless a service of the app runs.
      if (os === 'android') this.engine.tick(state === 'active' || this.voice.isServing);
      this.script.tell('appStateDidChange', { app_state: state });
    };
    this.script.start(readFileSync(options.app.script, 'utf8'));
  }

  private async until<T>(
    what: string,
    look: () => T | undefined | false,
    pause = LOOK_MS,
  ): Promise<T> {
    const end = Date.now() + PATIENCE_MS;
    for (;;) {
      const found = look();
      if (found) return found;
      if (Date.now() > end) {
        const shown = `The phone shows: ${this.words().join(' | ')}`;
        const faults = this.system.faults.map((fault) => `A fault: ${fault}`);
        throw new Error(
          [`Waited for ${what}`, shown, ...this.system.covers(), ...faults].join('\n'),
        );
      }
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }

  /** All that stands on the screen, in reading order. */
  words(): string[] {
    return this.screen.reachable().filter(isText).map(textOf).filter(Boolean);
  }

  /** Waits until all that the app has asked the service for is here, and drawn. */
  async settles(): Promise<void> {
    let calm = 0;
    const isCalm = () => {
      calm = this.network.isAsking || this.script.isDrawing ? 0 : calm + 1;
      // An answer may lead to another question a moment later.
      return calm > 3;
    };
    await this.until('a rest', isCalm, 1);
  }

  /** The buttons, by the names that a screen reader says. */
  buttons(): string[] {
    return this.screen.reachable().filter(isButton).map(nameOf);
  }

  /** A screen reader's stops, one after the other. Its announcements are deeds called "say". */
  stops(): Stop[] {
    return this.reader.stops();
  }

  /** The stop to which the app has led the reader last. */
  led(): string {
    return this.reader.led();
  }

  /** Waits until the words stand on the screen. */
  async sees(wanted: Words): Promise<void> {
    await this.until(`the words ${wanted}`, () => this.words().some((text) => fits(text, wanted)));
  }

  /** Waits until they are gone. */
  async loses(wanted: Words): Promise<void> {
    await this.until(
      `the end of ${wanted}`,
      () => !this.words().some((text) => fits(text, wanted)),
    );
  }

  /** Waits for a button of that name that can be pressed. */
  async finds(name: Words): Promise<void> {
    await this.button(name);
  }

  private button(name: Words): Promise<View> {
    const isMeant = (view: View) => isButton(view) && !isDisabled(view) && fits(nameOf(view), name);
    return this.until(
      `the button ${name}`,
      () => !this.system.isCovered && this.screen.reachable().findLast(isMeant),
    );
  }

  /** Presses the newest button of that name, with a finger. */
  async press(name: Words): Promise<void> {
    const view = await this.button(name);
    // A real member is slower on a button that has changed: the app takes a fast press for a second tap.
    if (view.tag === this.pressed) await new Promise((resolve) => setTimeout(resolve, READING_MS));
    this.pressed = view.tag;
    this.touch(view);
    // The next step looks for the result.
    await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
  }

  private touch(view: View): void {
    const { x, y } = placeOf(view);
    const touch = {
      identifier: 0,
      target: view.tag,
      force: 1,
      pageX: x,
      pageY: y,
      locationX: 10,
      locationY: 10,
      timestamp: performance.now(),
    };
    const all = { touches: [touch], changedTouches: [touch], targetTouches: [touch] };
    this.screen.fire(view, 'topTouchStart', { ...touch, ...all });
    this.screen.fire(view, 'topTouchEnd', { ...touch, ...all, touches: [], targetTouches: [] });
  }

  /** Moves the newest slider of that name by a step, as a screen reader does. */
  async adjust(name: Words, actionName: 'increment' | 'decrement'): Promise<void> {
    this.screen.fire(await this.button(name), 'topAccessibilityAction', { actionName });
  }

  /** Makes the gesture by which an iPhone's screen reader leads back. */
  async escape(): Promise<void> {
    const view = await this.until('something to leave', () =>
      this.screen.reachable().findLast(({ props }) => props.onAccessibilityEscape),
    );
    this.screen.fire(view, 'topAccessibilityEscape');
  }

  /** Writes into the field of that name, or with that hint in it. */
  async type(name: Words, text: string): Promise<void> {
    const field = await this.until(`the field ${name}`, () =>
      this.screen
        .reachable()
        .findLast(
          (view) =>
            isField(view) &&
            [view.props.accessibilityLabel, view.props.placeholder].some((one) =>
              fits(String(one ?? ''), name),
            ),
        ),
    );
    this.screen.fire(field, 'topFocus');
    this.screen.fire(field, 'topChange', { text, eventCount: 1 });
    this.screen.fire(field, 'topEndEditing', { text });
  }

  /** Chooses a day in the calendar of an Android phone, or on the wheel of an iPhone. */
  async picks(year: number, month: number, day: number): Promise<void> {
    const timestamp = new Date(year, month - 1, day).getTime();
    if (this.system.os === 'android') {
      await this.window('date', timestamp);
      return;
    }
    const wheel = await this.until('the wheel', () =>
      this.screen.reachable().find(({ kind }) => kind === 'RNDateTimePicker'),
    );
    this.screen.fire(wheel, 'topChange', { timestamp, utcOffset: 0 });
  }

  /** The phone asks whether the app may; waits for the question and answers it. */
  async answers(permission: Permission, reply: Reply): Promise<void> {
    await this.window(permission, reply);
  }

  /** Answers the store's window. */
  async pays(payment: Payment): Promise<void> {
    await this.window('payment', payment);
  }

  /** Answers any window of the phone's own, and tells what stood in it. */
  async window(kind: string, answer?: unknown): Promise<unknown> {
    const window = await this.until(
      `the phone's window: ${kind}`,
      () => !this.screen.isMoving && this.system.shown(kind),
    );
    window.close(answer);
    return window.content;
  }

  /** Presses a button of a dialog in the phone's own look, and tells what the dialog said. */
  async dialog(name: Words): Promise<string> {
    const { dialogs } = this.system;
    const found = await this.until(`a dialog with ${name}`, () =>
      dialogs.findLast(({ buttons }) => buttons.some(({ text }) => fits(text, name))),
    );
    dialogs.splice(dialogs.indexOf(found), 1);
    found.buttons.find(({ text }) => fits(text, name))?.press();
    return found.words.join('\n');
  }

  /** Looks at another app. */
  leave(): void {
    const { system } = this;
    if (system.os === 'ios') system.become('inactive');
    system.become('background');
    if (system.os === 'ios') return;
    system.isVisible = false;
    this.script.tellFrom('Visibility', 'hidden');
  }

  /** Lies in a pocket: the app is halted, and its connections end. */
  sleep(): void {
    this.leave();
    this.engine.sleep();
    this.network.cut();
  }

  comeBack(): void {
    this.network.isOff = false;
    this.engine.wake();
    this.system.isVisible = true;
    this.system.become('active');
  }

  /** Presses a notification, which leads back to the app. */
  follow(notification: Readonly<Record<string, string>>): void {
    const opened = pressed(notification, this.system.os);
    this.script.tellFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', opened);
    this.comeBack();
  }

  /** An alarm goes off, or the headphones are pulled out: the phone pauses what plays. */
  interrupt(): void {
    this.system.onAlarm();
  }

  /** Loses the connection, or gets it back. */
  connect(isConnected: boolean): void {
    this.network.connect(isConnected);
  }

  /** Leaves the house: open connections lead nowhere any more, without an error. */
  leaveHouse(): void {
    this.network.strand();
  }

  /** Goes on by mobile. */
  changeNetwork(): void {
    this.network.change();
  }

  /** No more fits on the phone, or there is room again. */
  fill(isFull: boolean): void {
    this.system.isFull = isFull;
  }

  /** An iPhone rings by itself for a push of the service, whether it is locked or not. */
  ring(push: object): void {
    this.callScreen.ring(push);
  }

  /** The member answers on the phone's own call screen, or ends the call there. */
  answerRing(): void {
    this.callScreen.answer();
  }
  endRing(): void {
    this.callScreen.hangUp();
  }

  /** Waits until the phone's own call screen has closed. */
  async stopsRinging(): Promise<void> {
    await this.until('the end of the call screen', () => !this.callScreen.isShown);
  }

  /** Waits until voices of others come in. */
  async hears(): Promise<void> {
    const before = this.voice.heard;
    await this.until('a voice', () => this.voice.heard > before + 25);
  }

  /** Microphones and cameras that are in use. */
  recording(): string[] {
    return [...this.voice.open];
  }

  /** Whether others can hear the phone's owner. */
  speaks = (): boolean => this.voice.isSpeaking;

  /** The app's requests to the phone outside of itself. */
  deeds(kind: string): unknown[] {
    return this.system.deeds.filter((deed) => deed.kind === kind).map(({ content }) => content);
  }

  /** Somebody else allows what the phone's owner has asked for in the store. */
  allows(): Promise<void> {
    return this.store.allow();
  }

  /** An iPhone's receipt lacks what is bought next, until it is renewed. */
  keepsOldReceipt(): void {
    this.store.isReceiptOld = true;
  }

  faults(): string[] {
    return this.system.faults;
  }

  /** Addresses of the pictures on the screen. */
  pictures(): string[] {
    const images = this.screen.reachable().filter(({ kind }) => kind === 'RCTImageView');
    return images.flatMap(({ props }) => (props.source as { uri: string }[]).map(({ uri }) => uri));
  }

  /** Calls a function in the app itself: what a file in `e2e/inside` exports under that name. */
  async inside(file: string, name: string, ...given: unknown[]): Promise<unknown> {
    const call = this.script.load(`${__dirname}/../inside/${file}.ts`)[name];
    return this.script.bridge.toNative(await call?.(...given.map(this.script.bridge.toScript)));
  }
}
