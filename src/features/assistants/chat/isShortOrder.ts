import { foldText } from '@/core/text';

const SHORT_ORDER =
  /^(?:(?:ouvre|va|aller|montre|affiche|dirige|open)(?:[ -]moi)? )?(?:(?:a|au|aux|vers|la|le|les|l['’]|ma|mes|mon) ?)*(?:\S+|coach humain)$/;

/**
 * "Ouvre mes matchs", "matchs": nothing but a place is named, so its page may open at once. A question that only
 * mentions one is answered first, since a page that opens takes the answer away.
 */
export const isShortOrder = (text: string): boolean => SHORT_ORDER.test(foldText(text).trim());
