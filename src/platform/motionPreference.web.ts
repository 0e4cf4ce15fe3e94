export function watchReducedMotion(tell: (reduced: boolean) => void): () => void {
  const preference = matchMedia('(prefers-reduced-motion: reduce)');
  const changed = () => tell(preference.matches);
  changed();
  preference.addEventListener('change', changed);
  return () => preference.removeEventListener('change', changed);
}
