import type { KeyPress } from './shortcuts';

const isTyping = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea, select'));

/**
 * Reports the keys that are pressed while nobody types, and those with Ctrl or ⌘ always, until the returned function is
 * called. The listener returns true when it has acted, and the browser then doesn't. Dialogs keep their keys.
 */
export function onKeyPress(listener: (press: KeyPress) => boolean): () => void {
  function hear(event: KeyboardEvent): void {
    const command = event.ctrlKey || event.metaKey;
    if (event.repeat || event.altKey || event.defaultPrevented || document.querySelector('dialog[open]')) return;
    if (!command && isTyping(event.target)) return;
    if (listener({ key: event.key.length === 1 ? event.key.toLowerCase() : event.key, command }))
      event.preventDefault();
  }
  window.addEventListener('keydown', hear);
  return () => window.removeEventListener('keydown', hear);
}

export const commandKey = /Mac|iP(hone|ad)/.test(navigator.platform) ? '⌘' : 'Ctrl ';
