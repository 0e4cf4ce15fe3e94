/*
 * Builds notices from plain DOM elements and stacks them in one fixed list, which the first notice
 * creates and later ones share. Each notice runs its own timer, which pointer and focus events
 * stop and start again. Pressing the text closes the notice and then calls `onPress`; the cross
 * only closes it.
 */
import { addStyles, element } from './page';

/**
 * The list itself lets clicks through to the page, and only the notices take them. With
 * `--above-notices` at 56px and no safe area, the list starts at 12 + 56 = 68px.
 */
const STYLES = `
.korvel-notices { position: fixed; z-index: 100000;
  inset: calc(12px + max(var(--above-notices, 0px), env(safe-area-inset-top))) 12px auto; margin: auto;
  max-width: 420px; display: flex; flex-direction: column; gap: 8px; pointer-events: none;
  font: 400 14px/1.45 Inter_400Regular, system-ui, sans-serif; }
.korvel-notice { display: flex; align-items: stretch; border: 1px solid rgba(255, 255, 255, 0.14); border-radius: 18px;
  background: #1E1E1E; color: #FAFAFA; box-shadow: 0 12px 32px rgba(0, 0, 0, 0.5); pointer-events: auto; }
.korvel-notice button { border: 0; border-radius: 18px; background: none; color: inherit; font: inherit; cursor: pointer; }
.korvel-notice button:focus-visible { outline: 2px solid #C5A059; outline-offset: -3px; }
.korvel-notice .text { flex: 1; min-width: 0; min-height: 44px; padding: 12px 0 12px 16px; text-align: start;
  overflow-wrap: break-word; }
.korvel-notice strong { display: block; font-family: Inter_700Bold, system-ui, sans-serif; }
.korvel-notice .close { flex: none; width: 44px; font-size: 20px; color: #D4D4D4; }
.light .korvel-notice { border-color: rgba(0, 0, 0, 0.12); background: #FFFFFF; color: #0A0A0A;
  box-shadow: 0 12px 32px rgba(0, 0, 0, 0.2); }
.light .korvel-notice .close { color: #404040; }
@media (prefers-reduced-motion: no-preference) {
  .korvel-notice { animation: korvel-notice-in 180ms ease-out; }
  @keyframes korvel-notice-in { from { opacity: 0; transform: translateY(-12px); } }
}`;

const SHOWN_FOR = 8_000;
const MOST = 3;

let list: HTMLElement | undefined;

/** Screen readers announce only additions to a live region that already exists. */
function openList(): HTMLElement {
  if (list) return list;
  addStyles(STYLES);
  list = element('div', 'korvel-notices');
  list.setAttribute('role', 'status');
  document.body.append(list);
  return list;
}

interface PageNotice {
  title: string;
  body: string;
  /** Until it is pressed or closed. */
  stays?: boolean;
  onPress?: () => void;
}

/**
 * Shows a short notice at the top of the page. It closes by itself, but not while it is hovered or
 * focused.
 */
export function showPageNotice({ title, body, stays, onPress }: PageNotice): HTMLElement {
  // Title and body are appended as strings, so markup in them shows as plain text.
  const text = element('button', 'text', element('strong', '', title), body);
  const close = element('button', 'close', '×');
  close.ariaLabel = 'Fermer';
  const notice = element('div', 'korvel-notice', text, close);

  const remove = () => notice.remove();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const hold = () => clearTimeout(timer);
  // Clears first, because `pointerleave` and `focusout` can follow each other without a `hold`
  // between them. The older timer would then be out of reach and close the notice early. Each
  // release grants the full eight seconds again.
  const release = () => {
    clearTimeout(timer);
    if (!stays) timer = setTimeout(remove, SHOWN_FOR);
  };
  release();
  notice.addEventListener('pointerenter', hold);
  notice.addEventListener('pointerleave', release);
  notice.addEventListener('focusin', hold);
  notice.addEventListener('focusout', release);
  close.addEventListener('click', remove);
  text.addEventListener('click', () => {
    remove();
    onPress?.();
  });

  const shown = openList();
  shown.prepend(notice);
  // The newest is on top, so the last child is the oldest. A fourth notice pushes out the first,
  // even one that `stays`. Callers can see from `isConnected` on the returned element whether
  // theirs is still shown.
  while (shown.childElementCount > MOST) shown.lastElementChild?.remove();
  return notice;
}
