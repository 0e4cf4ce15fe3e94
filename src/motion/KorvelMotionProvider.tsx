/*
 * Shares the direction of the last navigation and whether a pane is busy. The provider splits this
 * over two contexts: one with the state and the commands, and one with the commands alone, for
 * callers that only write.
 */
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';

export type NavDirection = 1 | -1;

export interface MotionNavState {
  /** The direction of the last recorded navigation: 1 forward, -1 backward. */
  navDirection: NavDirection;
  isPaneBusy: boolean;
  setPaneBusy: (busy: boolean) => void;
  /** Without an order, the keys are compared as texts. */
  recordNav: (from: string, to: string, order?: readonly string[]) => NavDirection;
}

/**
 * Backward only if `to` is known and stands before `from`: in a, b, c, going from c to a compares
 * 0 with 2 and gives -1. An unknown key on either side, or the same key twice, gives 1.
 */
export const navDirectionFromOrder = (order: readonly string[], from: string, to: string): NavDirection =>
  order.includes(to) && order.indexOf(to) < order.indexOf(from) ? -1 : 1;

type MotionCommands = Pick<MotionNavState, 'setPaneBusy' | 'recordNav'>;

/**
 * Lets components work without a provider: the commands do nothing, and each navigation counts as
 * forward.
 */
const IDLE_COMMANDS: MotionCommands = { setPaneBusy: () => undefined, recordNav: () => 1 };
const CommandsContext = createContext(IDLE_COMMANDS);
const MotionContext = createContext<MotionNavState>({ navDirection: 1, isPaneBusy: false, ...IDLE_COMMANDS });

export function KorvelMotionProvider({ children }: { children: ReactNode }) {
  const [navDirection, setNavDirection] = useState<NavDirection>(1);
  const [isPaneBusy, setPaneBusy] = useState(false);
  // An empty order is treated like a missing one. The sort then compares text, so page9 to page10
  // counts as backward. The direction is also returned, because the new state is visible only from
  // the next render.
  const recordNav = useCallback<MotionNavState['recordNav']>((from, to, order) => {
    const direction = navDirectionFromOrder(order?.length ? order : [from, to].sort(), from, to);
    setNavDirection(direction);
    return direction;
  }, []);
  // Both commands keep their identity, so this object never changes and its readers don't render
  // again when the state does.
  const commands = useMemo(() => ({ setPaneBusy, recordNav }), [recordNav]);
  const value = useMemo(() => ({ navDirection, isPaneBusy, ...commands }), [navDirection, isPaneBusy, commands]);
  return (
    <CommandsContext value={commands}>
      <MotionContext value={value}>{children}</MotionContext>
    </CommandsContext>
  );
}

export const useKorvelMotion = (): MotionNavState => useContext(MotionContext);

/**
 * The commands without the state: a shell that also read the state would render three times per
 * switch.
 */
export const useMotionCommands = (): MotionCommands => useContext(CommandsContext);
