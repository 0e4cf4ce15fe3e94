/** The dark palette from which every product line's theme is composed. */
export const colors = {
  accent: '#C5A059',
  accentLight: '#E8D5A3',
  accentSoft: 'rgba(197, 160, 89, 0.12)',
  accentMuted: 'rgba(197, 160, 89, 0.28)',
  brand: '#C5A059',
  brandLight: '#E8D5A3',
  brandSoft: 'rgba(197, 160, 89, 0.1)',
  brandInverse: '#FFFFFF',
  ink: '#FAFAFA',
  inkSecondary: '#D4D4D4',
  inkMuted: '#A3A3A3',
  inkFaint: '#737373',
  background: '#000000',
  backgroundAlt: '#0A0A0A',
  surface: '#141414',
  surfaceMuted: '#1A1A1A',
  surfaceInverse: '#FAFAFA',
  heroMuted: 'rgba(255, 255, 255, 0.72)',
  border: 'rgba(255, 255, 255, 0.1)',
  borderStrong: 'rgba(255, 255, 255, 0.22)',
  borderMedium: 'rgba(255, 255, 255, 0.14)',
  text: '#FAFAFA',
  textSecondary: '#D4D4D4',
  textMuted: '#A3A3A3',
  success: '#16A34A',
  successBg: 'rgba(22, 163, 74, 0.15)',
  warning: '#EA580C',
  warningBg: 'rgba(234, 88, 12, 0.15)',
  warningText: '#9A3412',
  pending: '#A3A3A3',
  pendingBg: 'rgba(163, 163, 163, 0.12)',
  error: '#EF4444',
  errorBg: 'rgba(239, 68, 68, 0.15)',
  bookmark: '#F59E0B',
  statusOk: '#34D399',
  statusBusy: '#FBBF24',
  tone1: '#C5A059',
  tone2: '#9A7B2F',
  tone3: '#E8D5A3',
  tone4: '#93C5FD',
  // Despite their names, the navies are dark grounds and the blues are forms of the accent.
  navy: '#0A0A0A',
  navySoft: '#171717',
  blueBright: '#E8D5A3',
  bluePrimary: '#C5A059',
  blueCyan: '#E8D5A3',
  gradientStart: '#000000',
  gradientEnd: '#9A7B2F',
};

export type AppColors = typeof colors;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 };
export const radius = { sm: 10, md: 14, lg: 18, xl: 24, xxl: 32, pill: 999 };

/** The least width and height of anything that a finger presses. */
export const TOUCH_TARGET = 44;

/** Each weight is a family of its own, under the name with which it is loaded. */
export const fontFamily = {
  regular: 'Inter_400Regular',
  semibold: 'Inter_600SemiBold',
  bold: 'Inter_700Bold',
  extrabold: 'Inter_800ExtraBold',
  black: 'Inter_900Black',
  display: 'Syne_700Bold',
  displayBold: 'Syne_800ExtraBold',
  brand: 'Sora_700Bold',
  brandSemi: 'Sora_600SemiBold',
} as const;

export const typography = {
  fontFamily: fontFamily.regular,
  displayFamily: fontFamily.display,
  brandFamily: fontFamily.brand,
  sizes: { hero: 30, title: 22, section: 17, body: 15, caption: 12, chip: 11 },
  weights: { regular: '400', semibold: '600', bold: '700', extrabold: '800', black: '900' },
} as const;

export const KORVEL_TAGLINE = 'CONNECTER. PROGRESSER. RÉVÉLER.';
