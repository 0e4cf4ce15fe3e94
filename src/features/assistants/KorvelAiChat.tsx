import { useEffect, useState } from 'react';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import { registerKorvelAiOpener } from './assistantOpeners';

const lateSheet = lateComponent(async () => (await import('./KorvelAiSheet')).KorvelAiSheet);

/** The sheet of the assistant, which menus open. The conversation lasts as long as the shell. */
export function KorvelAiChat() {
  const [isOpen, setOpen] = useState(false);
  const { Component: KorvelAiSheet } = lateSheet.useArrival(false);
  useEffect(
    () =>
      registerKorvelAiOpener(async () => {
        if (await fetchOrTell(lateSheet)) setOpen(true);
      }),
    [],
  );
  return KorvelAiSheet ? <KorvelAiSheet visible={isOpen} onClose={() => setOpen(false)} /> : null;
}
