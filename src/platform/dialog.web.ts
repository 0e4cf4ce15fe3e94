/*
 * Shows dialogs in a browser as modal `<dialog>` elements, one at a time. `show` builds the
 * element with a submit button per entry, whose value is the entry's index; pressing one closes
 * the dialog, and the `close` handler turns that value into the answer. The helpers before it
 * choose the first focus, keep Tab inside, and stop the key or click that ended the dialog from
 * acting on the page below.
 */
import { type DialogButton, dialogsShownBy, inTurn, type ShowDialog } from './dialog.shared';
import { addStyles, element } from './page';

// Each weight is a family of its own (fonts.web.ts): `font-weight` alone would leave the regular face.
const STYLES = `
.korvel-dialog { box-sizing: border-box; width: min(400px, calc(100vw - 32px)); max-height: calc(100dvh - 48px);
  margin: auto; padding: 24px; overflow: auto; border: 1px solid rgba(255, 255, 255, 0.12); border-radius: 24px;
  background: #161616; color: #FAFAFA; box-shadow: 0 24px 64px rgba(0, 0, 0, 0.6);
  font: 400 15px/1.5 Inter_400Regular, system-ui, sans-serif; overflow-wrap: break-word; }
.korvel-dialog::backdrop { background: rgba(0, 0, 0, 0.6); }
.korvel-dialog h2 { margin: 0; font: 700 18px/1.35 Inter_700Bold, system-ui, sans-serif; }
.korvel-dialog p { margin: 0; color: #D4D4D4; white-space: pre-line; }
.korvel-dialog h2 + p { margin-top: 8px; }
.korvel-dialog form { position: sticky; bottom: -24px; display: flex; flex-wrap: wrap; gap: 12px;
  margin: 8px -24px -24px; padding: 16px 24px 24px; background: inherit; }
.korvel-dialog button { flex: 1 1 120px; min-height: 48px; padding: 10px 16px; border: 0; border-radius: 14px;
  background: #FAFAFA; color: #0A0A0A; font: 600 15px/1.5 Inter_600SemiBold, system-ui, sans-serif; cursor: pointer; }
.korvel-dialog button.cancel { background: #2A2A2A; color: #FAFAFA; }
.korvel-dialog button.destructive { background: #DC2626; color: #FFFFFF; }
.korvel-dialog form.many { flex-direction: column; }
.korvel-dialog form.many button { flex: none; }
.korvel-dialog button:hover { background-image: linear-gradient(var(--hover), var(--hover)); }
.korvel-dialog button:focus-visible { outline: 2px solid #C5A059; outline-offset: 3px; }
.light .korvel-dialog { border-color: rgba(0, 0, 0, 0.12); background: #FFFFFF; color: #0A0A0A;
  box-shadow: 0 24px 64px rgba(0, 0, 0, 0.25); }
.light .korvel-dialog::backdrop { background: rgba(0, 0, 0, 0.4); }
.light .korvel-dialog p { color: #404040; }
.light .korvel-dialog button:not(.destructive) { background-color: #0A0A0A; color: #FAFAFA; }
.light .korvel-dialog button.cancel { background-color: #EDEDED; color: #0A0A0A; }
.light .korvel-dialog button:focus-visible { outline-color: #0A0A0A; }
@media (prefers-reduced-motion: no-preference) {
  .korvel-dialog { animation: korvel-dialog-in 140ms ease-out; }
  @keyframes korvel-dialog-in { from { opacity: 0; transform: translateY(8px); } }
}`;

/**
 * Fixed ids are enough, because `inTurn` lets only one of these dialogs be in the document at a
 * time.
 */
const TITLE_ID = 'korvel-dialog-title';
const MESSAGE_ID = 'korvel-dialog-message';

/** The initial focus avoids destructive buttons, so that a stray Enter destroys nothing. */
function firstFocus(buttons: readonly DialogButton[]): DialogButton | undefined {
  const isRisky = buttons.some(({ kind }) => kind === 'destructive');
  // Beside a destructive button the cancel button is chosen, otherwise the first one without a
  // kind: "Annuler" before a destructive "Supprimer", but "Quitter" when it is a plain button next
  // to "Annuler".
  return buttons.find(({ kind }) => kind === (isRisky ? 'cancel' : undefined));
}

/**
 * Escape closes the dialog on `keydown`; the following `keyup` must not also close the sheet below.
 */
const keepReleaseOfEscape = () =>
  window.addEventListener('keyup', event => event.key === 'Escape' && event.stopImmediatePropagation(), {
    capture: true,
    once: true,
  });

const DOUBLE_CLICK_MS = 300;

/** The second half of a double click must not press what lay below the dialog. */
function catchSecondClick(): void {
  // `detail` counts the clicks in one place.
  const stopSecond = (event: MouseEvent) => event.detail > 1 && event.stopImmediatePropagation();
  // Capturing on the window comes before the handlers of the elements below, so a stopped click
  // doesn't reach them.
  window.addEventListener('click', stopSecond, { capture: true });
  // Removal needs the same function and the same `capture` value, or the listener would stay and
  // swallow later double clicks.
  setTimeout(() => window.removeEventListener('click', stopSecond, { capture: true }), DOUBLE_CLICK_MS);
}

/** Tab would go on to the browser's own buttons after the last one. */
function keepFocusInside(event: KeyboardEvent, row: HTMLFormElement): void {
  const buttons = [...row.querySelectorAll('button')];
  // Shift+Tab runs backwards, so the two ends swap. A lone button is both ends and keeps the
  // focus.
  const [last, next] = event.shiftKey ? [buttons.at(0), buttons.at(-1)] : [buttons.at(-1), buttons.at(0)];
  // Between the ends the browser moves the focus itself.
  if (event.key !== 'Tab' || document.activeElement !== last) return;
  event.preventDefault();
  next?.focus();
}

// A native `<dialog>` is above everything, makes the page inert, and restores the focus afterwards.
const show: ShowDialog = ({ title, message, buttons }) =>
  new Promise(resolve => {
    addStyles(STYLES);
    const dialog = element('dialog', 'korvel-dialog');
    dialog.setAttribute('role', 'alertdialog');
    // Without a title, the message has to name the dialog.
    dialog.setAttribute('aria-labelledby', title ? TITLE_ID : MESSAGE_ID);
    if (title) {
      const heading = element('h2', '', title);
      heading.id = TITLE_ID;
      dialog.append(heading);
    }
    if (message) {
      const text = element('p', '', message);
      text.id = MESSAGE_ID;
      dialog.append(text);
      dialog.setAttribute('aria-describedby', MESSAGE_ID);
    }
    const row = element('form', buttons.length > 2 ? 'many' : '');
    // Submitting with this method sends no request: it closes the dialog and makes the pressed
    // button's value its `returnValue`.
    row.method = 'dialog';
    const focused = firstFocus(buttons);
    for (const [place, button] of buttons.entries()) {
      const drawn = element('button', button.kind ?? '', button.label);
      drawn.value = String(place);
      // `showModal` gives the focus to the button marked here, so the mark must be set before it
      // is called.
      drawn.autofocus = button === focused;
      row.append(drawn);
    }
    dialog.append(row);
    dialog.addEventListener('keydown', event => keepFocusInside(event, row));
    row.addEventListener('submit', catchSecondClick);
    // `cancel` comes with Escape and not with a pressed button, so the `keyup` is held back only
    // when one is due.
    dialog.addEventListener('cancel', keepReleaseOfEscape);
    dialog.addEventListener('close', () => {
      // Removed before the answer is given, since the answer lets the next dialog in the queue
      // open.
      dialog.remove();
      // The first button's value is the text "0", which is truthy and becomes the index 0. Escape
      // sets no value, so the answer is undefined.
      resolve(dialog.returnValue ? Number(dialog.returnValue) : undefined);
    });
    document.body.append(dialog);
    // Works only on an element that is already in the document, hence after the append.
    dialog.showModal();
  });

export const { showMessage, confirm, choose } = dialogsShownBy(inTurn(show));
