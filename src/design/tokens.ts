/** The dark palette from which every product line's theme is composed. */
export const colors = {
  accent: '#C5A059',
  accentLight: '#E8D5A3',
  accentSoft: 'rgba(197, 160, 89, 0.12)',
  accentMuted: 'rgba(197, 160, 89, 0.28)',
  brand: '#C5A059',
  brandLight: '#E8D5A3',
  brandSoft: 'rgba(197, 160, 89, 0.1)',
  ink: '#FAFAFA',
  inkMuted: '#A3A3A3',
  background: '#000000',
  surface: '#141414',
  surfaceMuted: '#1A1A1A',
  border: 'rgba(255, 255, 255, 0.1)',
  borderMedium: 'rgba(255, 255, 255, 0.14)',
  text: '#FAFAFA',
  textSecondary: '#D4D4D4',
  textMuted: '#A3A3A3',
  success: '#16A34A',
  successBg: 'rgba(22, 163, 74, 0.15)',
  warning: '#EA580C',
  warningBg: 'rgba(234, 88, 12, 0.15)',
  error: '#EF4444',
  errorBg: 'rgba(239, 68, 68, 0.15)',
  statusOk: '#34D399',
  statusBusy: '#FBBF24',
};

export type AppColors = typeof colors;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 };
export const radius = { sm: 10, md: 14, lg: 18, xl: 24, xxl: 32, pill: 999 };

/** Family names as the loaded faces carry them. */
export const typography = { fontFamily: 'Inter_400Regular', brandFamily: 'Sora_700Bold' };
export const KORVEL_TAGLINE = 'CONNECTER. PROGRESSER. RÉVÉLER.';
