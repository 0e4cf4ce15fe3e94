/**
 * Screens anywhere in the club's pole offer its copilot, whose sheet belongs to the shell. Without one, the help panel
 * answers.
 */
import { openHelpChatbot } from './assistantOpeners';
import { openerSlot } from './openerSlot';

const copilot = openerSlot();

/** Returns what takes the opener away again. */
export const registerClubCopilotOpener = copilot.register;

/** Returns whether an opener was registered. */
export const openClubHelpChatbot = (): boolean => copilot.open() || openHelpChatbot();
