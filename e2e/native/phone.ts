/**
 * A phone for tests: the exported bundle runs in Node on stand-ins for the native side. That executes the phones'
 * half of src/platform and of the backend's SDK. It says nothing of layout, gestures, speed or native code.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { assertFreshBuild } from '../../scripts/buildStamp.cjs';
import { Engine } from './engine';
import { expoGlobal } from './expoModules';
import { Network } from './network';
import { type Platform, reactNativeModules } from './reactNativeModules';
import { isField, isModal, type Path, textOf, type View, Views, WINDOW } from './views';

const PATIENCE_MS = 60_000;
const KEYBOARD_HEIGHT = 300;
const ICON_GLYPHS = /[\ue000-\uf8ff]/g;

/** A string must match whole. */
type Name = string | RegExp;
const matches = (name: Name, text: string) => (typeof name === 'string' ? text === name : name.test(text));

const nameOf = (view: View) =>
  String(view.props.accessibilityLabel ?? view.props.placeholder ?? textOf(view))
    .replace(ICON_GLYPHS, '')
    .trim();
const isText = (view: View) => view.name === 'RCTText';
const isButton = ({ props }: View) => Boolean(props.focusable) && !Object(props.accessibilityState).disabled;
const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants';

/** Whether a view around the field, in the field's own window, leaves room for the keyboard. */
function avoidsKeyboard([, ...above]: Path): boolean {
  const modal = above.findIndex(isModal);
  return (modal < 0 ? above : above.slice(0, modal)).some(
    ({ props }) => Number(props.paddingBottom) >= KEYBOARD_HEIGHT,
  );
}

export class Phone {
  readonly engine = new Engine();
  private readonly views = new Views(this.engine);
  private readonly unansweredCalls = new Set<string>();

  /** Starts the application, with the local backend on `port`. */
  constructor(
    private readonly platform: Platform,
    port: number,
  ) {
    const bundle = join(__dirname, `../../dist/native/${platform}.js`);
    assertFreshBuild('native');
    const { engine } = this;
    const network = new Network(engine, port);
    engine.define({
      expo: expoGlobal(network, this.unansweredCalls),
      nativeModuleProxy: reactNativeModules(engine, platform, network, this.unansweredCalls),
      nativeFabricUIManager: this.views.uiManager(),
      __nativeComponentRegistry__hasComponent: () => true,
    });
    engine.call(() => engine.evaluate(readFileSync(bundle, 'utf8'), bundle));
    this.run('main');
  }

  /** Shows a component of the bundle's registry. */
  run(name: string): void {
    const { engine } = this;
    engine.call(() =>
      engine.globals.RN$AppRegistry.runApplication(name, { rootTag: 1, initialProps: {}, fabric: true }),
    );
  }

  /** Whether any view has this label or text, even under a modal. */
  has(label: string): boolean {
    return this.views.paths.some(([view]) => (isText(view) ? textOf(view) : view.props.accessibilityLabel) === label);
  }

  async see(text: Name): Promise<void> {
    await this.until(`the text ${text}`, () => this.find(isText, text));
  }

  /** The first button of this name, or the first that follows the text `after`, such as a card's title. */
  async tap(name: Name, { after }: { after?: Name } = {}): Promise<void> {
    const [button] = await this.until(`the button ${name}`, () => this.find(isButton, name, after));
    await this.touch(button);
  }

  /** The test ids on the screen that match, in their order; undefined without any. */
  ids(pattern: RegExp): string[] | undefined {
    const ids = this.reachable().flatMap(([{ props }]) =>
      pattern.test(String(props.testID)) ? [String(props.testID)] : [],
    );
    return ids.length > 0 ? [...new Set(ids)] : undefined;
  }

  async tapId(id: string): Promise<void> {
    const [button] = await this.until(`the button "${id}"`, () =>
      this.reachable().find(([view]) => isButton(view) && view.props.testID === id),
    );
    await this.touch(button);
  }

  private async touch(button: View): Promise<void> {
    const touch = { identifier: 0, target: button.tag, pageX: 1, pageY: 1, timestamp: performance.now() };
    this.views.fire(button, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    this.views.fire(button, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    await pause(0);
  }

  /** Raises the keyboard, which must not cover the field, and replaces the field's text. */
  async type(name: Name, text: string): Promise<void> {
    const find = () => this.find(isField, name);
    const [field] = await this.until(`the field ${name}`, find);
    await pause(0); // until the field's page has been laid out
    this.moveKeyboard('Show', KEYBOARD_HEIGHT);
    const isClear = () => {
      const path = find();
      return path && avoidsKeyboard(path);
    };
    if (!(await poll(isClear, PATIENCE_MS)))
      this.engine.faults.add(`Nothing keeps the field "${nameOf(field)}" above the keyboard`);
    this.views.fire(field, 'topChange', { text, eventCount: 1 });
    this.moveKeyboard('Hide', 0);
    await pause(0);
  }

  /** Presses the keyboard's return key. */
  async submit(name: Name): Promise<void> {
    const [field] = await this.until(`the field ${name}`, () => this.find(isField, name));
    this.views.fire(field, 'topSubmitEditing', { text: field.props.text });
  }

  /** Waits until `look` finds something. A fault ends the wait, as nothing after it can be trusted. */
  async until<T>(what: string, look: () => T | undefined | false): Promise<T> {
    const { faults } = this.engine;
    await poll(() => faults.size > 0 || look(), PATIENCE_MS);
    const found = look();
    if (found && faults.size === 0) return found;
    throw new Error(this.report(`${faults.size > 0 ? 'A fault' : 'Timed out'} while waiting for ${what}`));
  }

  expectNoFaults(): void {
    if (this.engine.faults.size > 0) throw new Error(this.report('A fault after the last step'));
  }

  private moveKeyboard(move: 'Show' | 'Hide', height: number): void {
    const endCoordinates = { screenX: 0, screenY: WINDOW.height - height, width: WINDOW.width, height };
    for (const moment of this.platform === 'ios' ? ['Will', 'Did'] : ['Did'])
      this.engine.emit(`keyboard${moment}${move}`, { endCoordinates, duration: 0, easing: 'keyboard' });
  }

  /** What a user can reach: the uppermost modal if there is one, without hidden tabs and panes. */
  private reachable(): Path[] {
    const modal = this.views.paths.findLast(([view]) => isModal(view))?.[0];
    return this.views.paths.filter(path => (!modal || path.includes(modal)) && !path.some(isHidden));
  }

  private find(isKind: (view: View) => boolean, name: Name, after?: Name): Path | undefined {
    const paths = this.reachable();
    const start = after ? paths.findIndex(([view]) => isText(view) && matches(after, nameOf(view))) : 0;
    return start < 0 ? undefined : paths.slice(start).find(([view]) => isKind(view) && matches(name, nameOf(view)));
  }

  /** Takes the faults, so that each is reported once. */
  private report(headline: string): string {
    const names = (isKind: (view: View) => boolean) =>
      this.reachable()
        .flatMap(([view]) => (isKind(view) && nameOf(view)) || [])
        .join(' | ');
    const faults = [...this.engine.faults];
    this.engine.faults.clear();
    return [
      `${headline} on ${this.platform}.`,
      ...faults,
      `Texts: ${names(isText)}`,
      `Buttons: ${names(isButton)}`,
      `Fields: ${names(isField)}`,
      `Native calls that returned nothing (answer them in expoModules.ts or reactNativeModules.ts if that is the cause): ${[...this.unansweredCalls].join(', ')}`,
    ].join('\n\n');
  }
}

async function poll(isDone: () => unknown, patienceMs: number): Promise<boolean> {
  const end = Date.now() + patienceMs;
  while (!isDone()) {
    if (Date.now() > end) return false;
    await pause(25);
  }
  return true;
}
