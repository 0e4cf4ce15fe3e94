/**
 * Screens anywhere in the club's pole offer its copilot, whose sheet belongs to the shell. Without one, the help panel
 * answers.
 */
import { openerSlot } from './openerSlot';

const copilot = openerSlot();
const help = openerSlot();

/** Each returns what takes the opener away again. */
export const registerClubCopilotOpener = copilot.register;
export const registerClubHelpOpener = help.register;

/** Returns whether an opener was registered. */
export const openClubHelpChatbot = (): boolean => copilot.open() || help.open();
