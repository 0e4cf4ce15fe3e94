/*
 * Follows one button through three registered panels, to show which of them opens and what is left
 * after each one leaves. The steps share the registered openers, so their order matters.
 */
import { registerHelpOpener } from './assistantOpeners';
import { openClubHelpChatbot, registerClubCopilotOpener } from './clubHelpOpener';

test('the copilot comes before the help, and whoever leaves removes only its own opener', () => {
  expect(openClubHelpChatbot()).toBe(false);
  const [old, copilot, help] = [jest.fn(), jest.fn(), jest.fn()];
  const leaveHelp = registerHelpOpener(help);
  const leaveOld = registerClubCopilotOpener(old);
  const leaveCopilot = registerClubCopilotOpener(copilot);

  // The newer copilot has taken the place by now, so this late departure must not remove it.
  leaveOld();
  expect(openClubHelpChatbot()).toBe(true);
  leaveCopilot();
  // Still true without a copilot, because the help is next in turn.
  expect(openClubHelpChatbot()).toBe(true);
  leaveHelp();
  expect(openClubHelpChatbot()).toBe(false);
  // The replaced opener never ran, and each of the other two ran once.
  expect([old, copilot, help].map(open => open.mock.calls.length)).toEqual([0, 1, 1]);
});
