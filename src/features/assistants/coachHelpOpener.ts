/** The help panel is mounted far from the coach's shell, which opens it. */
import { openerSlot } from './openerSlot';

const help = openerSlot();

/** Returns what takes the opener away again. */
export const registerCoachHelpOpener = help.register;
export const openCoachHelpChatbot = (): void => void help.open();
