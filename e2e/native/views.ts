/** The tree of native views that React renders. There is no layout: every view is told that it fills the window. */
import type { Engine } from './engine';
import { withFallback } from './standIns';

export const WINDOW = { x: 0, y: 0, width: 390, height: 844 };
export const SAFE_AREA = { frame: WINDOW, insets: { top: 47, right: 0, bottom: 34, left: 0 } };

export interface View {
  tag: number;
  name: string;
  /** With the style's properties among them. */
  props: Record<string, unknown>;
  children: View[];
  /** React's own record of the view, to which events are addressed. */
  handle: unknown;
}

/** A view and its ancestors, the nearest first. */
export type Path = [View, ...View[]];

export const pathsIn = (views: View[], above: View[] = []): Path[] =>
  views.flatMap(view => {
    const path: Path = [view, ...above];
    return [path, ...pathsIn(view.children, path)];
  });

export const isModal = (view: View) => view.name.endsWith('ModalHostView') && view.props.visible !== false;
export const isField = (view: View) => view.name.includes('TextInput');
const isRawText = (view: View) => view.name === 'RCTRawText';
export const textOf = (view: View): string =>
  isRawText(view) ? String(view.props.text) : view.children.map(textOf).join('');

/** What a browser shows without complaint and a phone can't. */
function faultsOf(paths: Path[]): string[] {
  const faults: string[] = [];
  const modals = new Map<View | undefined, View>();
  for (const [view, ...above] of paths) {
    const [parent] = above;
    if (isRawText(view) && !parent?.name.includes('Text'))
      faults.push(
        `Text outside <Text>: "${textOf(view)}" in ${parent?.name}, among "${textOf(parent ?? view).slice(0, 80)}"`,
      );
    if (!isModal(view)) continue;
    // iOS presents one modal from the screen and one from inside each modal. It drops any other.
    const presenter = above.find(isModal);
    const first = modals.get(presenter);
    if (first) faults.push(`Second modal: "${textOf(view).slice(0, 80)}" beside "${textOf(first).slice(0, 80)}"`);
    else modals.set(presenter, view);
  }
  return faults;
}

export class Views {
  /** Every view of the last commit, in the order of the tree. */
  paths: Path[] = [];
  private readonly laidOut = new Set<number>();
  private dispatch?: (handle: unknown, type: string, event: object) => void;

  constructor(private readonly engine: Engine) {}

  /** The global `nativeFabricUIManager`. React never changes a view: it clones it. */
  uiManager() {
    const clone = (view: View, children: View[], props?: object): View => ({
      ...view,
      children,
      props: { ...view.props, ...props },
    });
    const manager = {
      createNode: (tag: number, name: string, _root: number, props: View['props'] | null, handle: unknown): View => ({
        tag,
        name,
        props: props ?? {},
        children: [],
        handle,
      }),
      cloneNodeWithNewProps: (view: View, props: object) => clone(view, view.children, props),
      cloneNodeWithNewChildren: (view: View) => clone(view, []),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => clone(view, [], props),
      appendChild: (parent: View, child: View) => parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot: (_root: number, set: View[]) => this.commit(set),
      registerEventHandler: (dispatch: Views['dispatch']) => {
        this.dispatch = dispatch;
      },
    };
    return withFallback(manager, () => () => {});
  }

  fire(view: View, type: string, event: object = {}): void {
    this.engine.call(() => this.dispatch?.(view.handle, type, { target: view.tag, ...event }));
  }

  private commit(roots: View[]): void {
    this.paths = pathsIn(roots);
    for (const fault of faultsOf(this.paths)) this.engine.faults.add(fault);
    for (const [view] of this.paths) {
      const isSafeArea = view.name === 'RNCSafeAreaProvider';
      if (this.laidOut.has(view.tag) || !(view.props.onLayout || isSafeArea)) continue;
      this.laidOut.add(view.tag);
      this.engine.later(() =>
        isSafeArea ? this.fire(view, 'topInsetsChange', SAFE_AREA) : this.fire(view, 'topLayout', { layout: WINDOW }),
      );
    }
  }
}
