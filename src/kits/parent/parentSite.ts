/** The colours of the parent's pages, and the sizes of the shell. */
export const PARENT_SITE = {
  bg: '#0A0A0A',
  accent: '#F97316',
  accentSoft: 'rgba(249, 115, 22, 0.14)',
  ink: '#FAFAFA',
  muted: 'rgba(253, 186, 116, 0.65)',
  /** On the accent. */
  onAccent: '#042f2e',
};

export const parentChrome = {
  wideBreakpoint: 900,
  tabletBreakpoint: 680,
  sidebarWidth: 220,
  contentMaxWidth: 1180,
};
