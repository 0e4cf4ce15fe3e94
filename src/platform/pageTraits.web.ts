/**
 * Puts page-wide settings on the root element, where the notices' styles find the `light` class
 * and the `--above-notices` height, and reads the keyboard focus from the browser.
 */
const root = document.documentElement;

export function setPageLanguage(locale: string): void {
  root.lang = locale;
}

/** The colours are in public/index.html. */
export function lightenPage(): () => void {
  root.classList.add('light');
  return () => root.classList.remove('light');
}

export const isLedByKeyboard = (): boolean => document.activeElement?.matches(':focus-visible') ?? false;

export function keepNoticesBelow(height: number): () => void {
  root.style.setProperty('--above-notices', `${height}px`);
  return () => root.style.removeProperty('--above-notices');
}
