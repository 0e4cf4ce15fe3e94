import { type Translate, trUnchecked } from '@/i18n/translate';

/** The catalog's text; the French one where no catalog has the key, or where nothing is translated. */
export const copyText = (t: Translate | undefined, key: string, french: string): string =>
  t ? trUnchecked(t, key, french) : french;
