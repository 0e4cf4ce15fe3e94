import { MODULES_EN } from './en/modules';
import { ROOT_EN } from './en/root';
import { SECONDARY_EN } from './en/secondary';
import { TERTIARY_EN } from './en/tertiary';
import { UI_EN } from './en/ui';

export const en = { ...UI_EN, ...MODULES_EN, ...SECONDARY_EN, ...TERTIARY_EN, ...ROOT_EN };

/** The first fallback of every other language. */
export const MASTER_CATALOG = en;
