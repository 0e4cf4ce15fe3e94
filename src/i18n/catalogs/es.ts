import { MODULES_ES } from './es/modules';
import { ROOT_ES } from './es/root';
import { SECONDARY_ES } from './es/secondary';
import { TERTIARY_ES } from './es/tertiary';
import { UI_ES } from './es/ui';

/**
 * Spanish as written in Spain. It addresses the user as “tú”, apart from a few form instructions.
 * A key without an entry shows the English text, or the French one where English has none.
 */
export const es = { ...UI_ES, ...MODULES_ES, ...SECONDARY_ES, ...TERTIARY_ES, ...ROOT_ES };
