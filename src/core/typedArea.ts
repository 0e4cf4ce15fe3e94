/**
 * A part of the screen that closes with what is typed in it: a sheet, a pushed screen, a tab. A sheet and a pushed screen
 * ask before they drop a text; a tab that holds one stays mounted instead.
 *
 *   const leave = useLeave();
 *   <Button label="Fermer" onPress={() => leave(onClose)} />
 *
 * After a successful save, call `onClose` itself: nothing is lost then.
 */
import { createContext, useContext, useLayoutEffect, useMemo, useState } from 'react';
import { confirm } from '@/platform/dialog';

export interface TypedArea {
  /** The tabs around, the outermost first. */
  tabs: readonly object[];
  /** Counts a field, a form or an area inside, until the returned function is called. */
  add: (holdsText: () => boolean) => () => void;
  /** Whether closing it would lose what somebody has typed. */
  holdsText: () => boolean;
  /** Runs `go`, which closes the area, unless the user would rather keep what they have typed. Then `stay` runs. */
  leave: (go: () => void, stay?: () => void) => void;
  /** Called by whoever shows it. */
  setOpen: (isOpen: boolean) => void;
}

export function createTypedArea(tabs: readonly object[] = [], isTab = false): TypedArea {
  const parts = new Set<{ holdsText: () => boolean }>();
  let isAsking = false;
  let isOpen = true;
  const holdsText = () => [...parts].some(part => part.holdsText());

  async function ask(go: () => void, stay?: () => void): Promise<void> {
    isAsking = true;
    const gives = await confirm({
      title: 'Abandonner la saisie ?',
      message: 'Ce que vous avez écrit n’est pas enregistré.',
      cancel: 'Continuer',
      confirm: 'Abandonner',
      destructive: true,
    });
    isAsking = false;
    // A save that was still running may have closed the area meanwhile.
    if (gives && isOpen) go();
    else stay?.();
  }

  return {
    tabs: isTab ? [...tabs, {}] : tabs,
    add(holds) {
      const part = { holdsText: holds };
      parts.add(part);
      return () => void parts.delete(part);
    },
    holdsText,
    leave(go, stay) {
      if (isTab || !holdsText()) go();
      else if (!isAsking) void ask(go, stay);
    },
    setOpen(open) {
      isOpen = open;
    },
  };
}

export const TypedAreaContext = createContext<TypedArea | undefined>(undefined);

/** Counts `area` in the one around it, as long as it is open. */
export function useInnerArea(area: TypedArea, isOpen = true): void {
  const around = useContext(TypedAreaContext);
  useLayoutEffect(() => (isOpen ? around?.add(area.holdsText) : undefined), [around, area, isOpen]);
}

const justGo: TypedArea['leave'] = go => go();

/**
 * The area of a sheet or a pushed screen, for the `TypedAreaContext` around its content. Where its texts outlive it, as in
 * one step of a form, `keepsTexts` lets people go without a question.
 */
export function useTypedArea(isOpen = true, keepsTexts = false): TypedArea {
  const tabs = useContext(TypedAreaContext)?.tabs;
  const [area] = useState(() => createTypedArea(tabs));
  useInnerArea(area, isOpen);
  useLayoutEffect(() => {
    area.setOpen(isOpen);
    return () => area.setOpen(false);
  }, [area, isOpen]);
  return useMemo(() => (keepsTexts ? { ...area, leave: justGo } : area), [area, keepsTexts]);
}

/** For a control that closes the sheet or the pushed screen around it. */
export function useLeave(): TypedArea['leave'] {
  return useContext(TypedAreaContext)?.leave ?? justGo;
}
