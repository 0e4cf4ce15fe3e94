/** The rules of the colour settings: what is tried out, before it is stored. */
import { type PlayerThemeMode, type PlayerThemePrefs, sanitizePlayerThemePrefs } from '@/core/records/playerThemePrefs';
import type { PlayerTheme } from '@/design/playerTheme';
import { PLAYER_DARK, PLAYER_THEME_SWATCHES } from '@/design/playerThemeColors';

export type ColourPair = readonly [accent: string, accentAlt: string];

export interface PlayerThemeModeOption {
  id: PlayerThemeMode;
  title: string;
  subtitle: string;
  disabled: boolean;
  colours?: ColourPair;
}

export const KORVEL_PAIR: ColourPair = [PLAYER_DARK.accent, PLAYER_DARK.accentAlt];

/**
 * Returns a new draft and leaves the given one as it is. A mode other than custom drops the custom
 * colours, so going from custom to club and back starts again from the defaults.
 */
export function withMode(draft: PlayerThemePrefs, mode: PlayerThemeMode): PlayerThemePrefs {
  if (mode !== 'custom') return { mode };
  // Each gap is filled on its own: a draft with an accent but no secondary colour keeps its accent
  // and gains only the default secondary.
  const { accent = PLAYER_THEME_SWATCHES[0], accentSecondary = PLAYER_DARK.accentAlt } = draft.custom ?? {};
  return { mode, custom: { accent, accentSecondary } };
}

/** The backgrounds of an assistant's answer belong to its own accent. */
export const withSwatch = ({ custom }: PlayerThemePrefs, accent: string): PlayerThemePrefs => ({
  mode: 'custom',
  custom: { accent, ...(custom?.accentSecondary && { accentSecondary: custom.accentSecondary }) },
});

type Theme = Pick<PlayerTheme, 'clubColors' | 'clubName' | 'hasClub' | 'colors'>;

/**
 * Works on the sanitized draft, the same form that save stores. Club mode without club colours
 * falls through to the Korvel pair.
 */
export function previewPair(draft: PlayerThemePrefs, { clubColors, colors }: Theme): ColourPair {
  const { mode, custom } = sanitizePlayerThemePrefs(draft);
  if (mode === 'club' && clubColors) return [clubColors.primary, clubColors.secondary];
  return mode === 'custom' && custom ? [custom.accent, custom.accentSecondary ?? colors.accentAlt] : KORVEL_PAIR;
}

/**
 * Goes from the least known to the most: no club, a club without a name, a named club. A club
 * named "X" with stored colours gives "X · couleurs club"; with another source, or no colours, it
 * gives "X · teintes dérivées".
 */
function clubSubtitle({ hasClub, clubName, clubColors }: Theme): string {
  if (!hasClub) return 'Couleurs club indisponibles — rejoins un club';
  if (!clubName) return 'Teintes dérivées de ton club';
  return `${clubName} · ${clubColors?.source === 'stored' ? 'couleurs club' : 'teintes dérivées'}`;
}

export const modeOptions = ({ custom }: PlayerThemePrefs, theme: Theme): PlayerThemeModeOption[] => [
  {
    id: 'default',
    title: 'Korvel',
    subtitle: 'Mint néon — style officiel',
    disabled: false,
    colours: KORVEL_PAIR,
  },
  {
    id: 'club',
    title: 'Couleurs de mon club',
    subtitle: clubSubtitle(theme),
    disabled: !theme.hasClub,
    colours: theme.clubColors && [theme.clubColors.primary, theme.clubColors.secondary],
  },
  {
    id: 'custom',
    title: 'Personnalisé',
    subtitle: 'Choisis tes propres accents',
    disabled: false,
    colours: custom && [custom.accent, custom.accentSecondary ?? PLAYER_DARK.accentAlt],
  },
];
