/** The browser's Back button and Escape both do what Android's back button does, but only Back leaves the page. */
import { backHandlers } from './backButton.shared';

const handlers = backHandlers();
let wasUnhandled = false;

// An open sheet closes on the release of Escape and stops the event before it arrives here. On phones too, sheets take
// the back button first.
window.addEventListener('keyup', event => {
  if (event.key === 'Escape' && !event.isComposing) wasUnhandled = !handlers.press();
});

// Escape in a field only leaves the field: the `keyup` reaches neither the sheet nor the screen
// around it.
let wasInField = false;
window.addEventListener(
  'keydown',
  ({ key, repeat, isComposing, target }) => {
    if (key !== 'Escape' || repeat) return;
    const field = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement ? target : undefined;
    wasInField = field !== undefined;
    if (!isComposing) field?.blur();
  },
  true,
);
window.addEventListener(
  'keyup',
  event => {
    if (event.key !== 'Escape' || !wasInField) return;
    wasInField = false;
    event.stopPropagation();
  },
  true,
);

/** Asks the open dialog, the top sheet, then the listeners. False when none of them handled the press. */
function pressBack(): boolean {
  const dialog = document.querySelector<HTMLDialogElement>('dialog[open]');
  wasUnhandled = false;
  if (dialog) dialog.close();
  // React Native Web's modals close only on this event.
  else document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return !wasUnhandled;
}

// The application sits on one extra history entry, so that Back arrives here instead of leaving the
// page. Browsers skip an entry that was added without a gesture, so it is added on a click or a
// key, and returned to with `forward`.
const isOnExtraEntry = () => history.state?.catchesBack === true;

function addExtraEntry(): void {
  if (!isOnExtraEntry() && navigator.userActivation?.isActive !== false) history.pushState({ catchesBack: true }, '');
}
window.addEventListener('click', addExtraEntry, true);
window.addEventListener('keydown', event => event.key === 'Enter' && addExtraEntry(), true);

window.addEventListener('popstate', () => {
  if (isOnExtraEntry()) return;
  if (pressBack()) history.forward();
  else history.back();
});

export const onBackPress = handlers.add;
