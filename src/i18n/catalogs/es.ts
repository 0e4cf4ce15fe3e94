import { MODULES_ES } from './es/modules';
import { ROOT_ES } from './es/root';
import { SECONDARY_ES } from './es/secondary';
import { TERTIARY_ES } from './es/tertiary';
import { UI_ES } from './es/ui';

/**
 * A partial translation, in the Spanish of Spain: any other key shows in English. It says "tú", except in a few prompts
 * and form instructions. Convocatoria is a call-up, prueba a trial, anuncio a listing and viaje a ride.
 */
export const es = { ...UI_ES, ...MODULES_ES, ...SECONDARY_ES, ...TERTIARY_ES, ...ROOT_ES };
