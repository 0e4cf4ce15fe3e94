// One for the page: every pressable watches it.
const preference = matchMedia('(prefers-reduced-motion: reduce)');

export function watchReducedMotion(tell: (reduced: boolean) => void): () => void {
  const changed = () => tell(preference.matches);
  changed();
  preference.addEventListener('change', changed);
  return () => preference.removeEventListener('change', changed);
}
