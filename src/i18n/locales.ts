/** The languages of the interface, and how a language tag from outside is read. */

export type LocaleCode = 'fr' | 'en' | 'es' | 'de' | 'ko';

export interface LocaleOption {
  code: LocaleCode;
  /** Its name in English. */
  label: string;
  nativeLabel: string;
}

export const SUPPORTED_LOCALES: readonly LocaleOption[] = [
  { code: 'fr', label: 'French', nativeLabel: 'Français' },
  { code: 'en', label: 'English', nativeLabel: 'English' },
  { code: 'es', label: 'Spanish', nativeLabel: 'Español' },
  { code: 'de', label: 'German', nativeLabel: 'Deutsch' },
  { code: 'ko', label: 'Korean', nativeLabel: '한국어' },
];

/** Most screens still write their own texts, which are French. */
export const isPartlyTranslated = (code: LocaleCode): boolean => code !== 'fr';

export const getLocaleCatalog = (): LocaleOption[] => [...SUPPORTED_LOCALES];

/** The region of a tag plays no part: "en_GB" and "en-US" are both English. */
export function findLocaleOption(code: string): LocaleOption | undefined {
  const [language] = code.trim().toLowerCase().split(/[-_]/);
  return SUPPORTED_LOCALES.find(option => option.code === language);
}

export const resolveSupportedLocale = (code: string): LocaleCode => findLocaleOption(code)?.code ?? 'fr';

/** Both names, so that somebody lost in a language they can't read still finds the way out. */
export function getLanguageLabel(code: string): string {
  const option = findLocaleOption(code);
  if (!option) return code;
  return option.nativeLabel === option.label ? option.label : `${option.nativeLabel} · ${option.label}`;
}
