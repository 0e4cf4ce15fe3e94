/*
 * Registers an opener through which the help can be shown from elsewhere, and loads the help's
 * code when that opener is called. The product line and the session role are passed on to it.
 */
import { useEffect, useState } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import { registerHelpOpener } from './assistantOpeners';

const lateHelp = lateComponent(async () => (await import('./help/PoleHelp')).PoleHelp);

/** The help of the pole around it, which menus open. */
export function PoleHelpChatbot() {
  const { productLine } = useProductLine();
  const role = useSessionProfile()?.role;
  const [isOpen, setOpen] = useState(false);
  const { Component: PoleHelp } = lateHelp.useArrival(false);
  useEffect(
    () =>
      registerHelpOpener(async () => {
        // A falsy result leaves the help closed, and a later call can try again.
        if (await fetchOrTell(lateHelp)) setOpen(true);
      }),
    [],
  );
  // Closing unmounts the help, so its local state starts afresh at the next opening.
  return PoleHelp && isOpen ? <PoleHelp line={productLine} role={role} onClose={() => setOpen(false)} /> : null;
}
