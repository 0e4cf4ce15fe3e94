/** The whole catalogs, for rules that are given a translator. */
import { en } from '@/i18n/catalogs/en';
import { fr } from '@/i18n/catalogs/fr';
import { translateFromCatalog } from '@/i18n/messageCatalogs';
import type { Translate } from '@/i18n/translate';

export const inFrench: Translate = (key, params) => translateFromCatalog(fr, 'fr', key, params);
export const inEnglish: Translate = (key, params) => translateFromCatalog(en, 'en', key, params);
