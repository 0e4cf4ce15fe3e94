/** The help and the assistant are mounted once, beside the tabs. Each pole's menu or account page opens them. */
import { openerSlot } from './openerSlot';

const help = openerSlot();
const korvelAi = openerSlot();

/** Each returns what takes the opener away again. */
export const registerHelpOpener = help.register;
export const registerKorvelAiOpener = korvelAi.register;

/** Each returns whether an opener was registered. */
export const openHelpChatbot = (): boolean => help.open();
export const openKorvelAi = (): boolean => korvelAi.open();
