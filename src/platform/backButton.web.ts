import { backHandlers } from './backButton.shared';

const handlers = backHandlers();

// Escape is the back button of a browser. An open sheet closes on the release of the same key and stops it before it
// arrives here, as on phones, where sheets take the back button first.
window.addEventListener('keyup', event => {
  if (event.key === 'Escape' && !event.isComposing) handlers.press();
});

export const onBackPress = handlers.add;
