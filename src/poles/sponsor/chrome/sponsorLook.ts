/** The colours of the sponsor's shell and of its pages. */
import { StyleSheet } from 'react-native';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { type AppColors, colors, poleAccentSoft } from '@/design/tokens';

/**
 * Named colours for the shell's own parts, such as the bar's menu icon. Several names share one
 * theme colour: `accent` and `gold` are both `primary`, and `shell` and `background` are both the
 * theme's background, so a change to that theme value moves them together. Components that expect
 * the app's full palette need `SPONSOR_SHELL_COLORS` instead.
 */
export const sponsorChrome = {
  shell: SPONSOR_THEME.background,
  shellElevated: SPONSOR_THEME.surfaceElevated,
  shellBorder: SPONSOR_THEME.borderSubtle,
  accent: SPONSOR_THEME.primary,
  accentMuted: SPONSOR_THEME.primaryBorder,
  gold: SPONSOR_THEME.primary,
  text: SPONSOR_THEME.text,
  textMuted: SPONSOR_THEME.textMuted,
  overlay: 'rgba(255, 255, 255, 0.06)',
  overlayStrong: poleAccentSoft('sponsor', 0.18),
  background: SPONSOR_THEME.background,
} as const;

/** For `ShellColorsContext`. The golds, navies and blues of the base palette are purples and blacks here. */
export const SPONSOR_SHELL_COLORS: AppColors = {
  ...colors,
  accent: SPONSOR_THEME.primary,
  brand: SPONSOR_THEME.primary,
  borderStrong: SPONSOR_THEME.primary,
  tone1: SPONSOR_THEME.primary,
  bluePrimary: SPONSOR_THEME.primary,
  gradientStart: SPONSOR_THEME.primary,
  accentLight: SPONSOR_THEME.primaryHover,
  brandLight: SPONSOR_THEME.primaryHover,
  warning: SPONSOR_THEME.primaryHover,
  tone2: SPONSOR_THEME.primaryHover,
  blueBright: SPONSOR_THEME.primaryHover,
  blueCyan: SPONSOR_THEME.primaryHover,
  accentSoft: SPONSOR_THEME.primarySoft,
  brandSoft: SPONSOR_THEME.primarySoft,
  accentMuted: SPONSOR_THEME.primaryBorder,
  brandInverse: SPONSOR_THEME.onPrimary,
  ink: SPONSOR_THEME.text,
  text: SPONSOR_THEME.text,
  inkSecondary: SPONSOR_THEME.textSecondary,
  textSecondary: SPONSOR_THEME.textSecondary,
  tone3: SPONSOR_THEME.textSecondary,
  inkMuted: SPONSOR_THEME.textMuted,
  heroMuted: SPONSOR_THEME.textMuted,
  textMuted: SPONSOR_THEME.textMuted,
  pending: SPONSOR_THEME.textMuted,
  tone4: SPONSOR_THEME.textMuted,
  inkFaint: SPONSOR_THEME.sectionLabel,
  background: SPONSOR_THEME.background,
  backgroundAlt: SPONSOR_THEME.background,
  surface: SPONSOR_THEME.surface,
  surfaceMuted: SPONSOR_THEME.surfaceMuted,
  pendingBg: SPONSOR_THEME.surfaceMuted,
  surfaceInverse: SPONSOR_THEME.surfaceElevated,
  navySoft: SPONSOR_THEME.surfaceElevated,
  border: SPONSOR_THEME.borderSubtle,
  borderMedium: SPONSOR_THEME.border,
  success: SPONSOR_THEME.success,
  successBg: SPONSOR_THEME.successSurface,
  warningBg: SPONSOR_THEME.goldSurface,
  error: '#F87171',
  errorBg: 'rgba(248, 113, 113, 0.12)',
  navy: SPONSOR_THEME.primaryDeeper,
  gradientEnd: SPONSOR_THEME.primaryDark,
};

/**
 * Builds the styles that the page scaffold uses: `root` fills the screen with the background, and
 * `loaderBox` is layered on it to centre the spinner. The palette is a parameter, so the styles
 * follow whichever `AppColors` object is passed in.
 */
export const createSponsorStyles = (palette: AppColors) =>
  StyleSheet.create({
    root: { flex: 1, backgroundColor: palette.background },
    loaderBox: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  });

/**
 * Built once when the module loads, so each caller gets the same objects and no style sheet is
 * made during a render.
 */
const LOOK = { styles: createSponsorStyles(SPONSOR_SHELL_COLORS), colors: SPONSOR_SHELL_COLORS };

/**
 * A hook in name and use only: it reads no context or state, and so never causes a render. The
 * sponsor look doesn't change with a light or dark setting.
 */
export const useSponsorStyles = () => LOOK;
