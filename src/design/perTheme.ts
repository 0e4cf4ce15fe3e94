import type { AppColors } from './tokens';

/**
 * Styles that depend on the theme: built once for each colour record, and shared by every component
 * that uses it.
 */
export function perTheme<Styles, Colors extends object = AppColors>(
  build: (colors: Colors) => Styles,
): (colors: Colors) => Styles {
  const built = new WeakMap<Colors, Styles>();
  return colors => {
    const styles = built.get(colors) ?? build(colors);
    built.set(colors, styles);
    return styles;
  };
}
