import { preference } from '@/core/preference';
import {
  DEFAULT_PLAYER_THEME_PREFS,
  type PlayerThemePrefs,
  sanitizePlayerThemePrefs,
} from '@/core/records/playerThemePrefs';

const themeOf = (uid: string) =>
  preference<PlayerThemePrefs>({
    key: `v3_player_theme_prefs_${uid}`,
    read: sanitizePlayerThemePrefs,
    document: {
      path: `users/${uid}/v3_prefs/theme`,
      // `custom` is named even when there is none, which removes the stored one.
      toFields: ({ mode, custom }) => ({ mode, custom }),
      read: sanitizePlayerThemePrefs,
    },
  });

export const playerThemePrefsService = {
  /** The document's copy, else the device's, which `meanwhile` hears while the document is on its way. */
  get: async (uid: string, meanwhile?: (prefs: PlayerThemePrefs) => void): Promise<PlayerThemePrefs> =>
    (await themeOf(uid).load(meanwhile)) ?? DEFAULT_PLAYER_THEME_PREFS,

  /** Replaces the choice whole. Ends when the device has it; the document follows when the network allows it. */
  set: (uid: string, prefs: PlayerThemePrefs): Promise<void> => themeOf(uid).save(sanitizePlayerThemePrefs(prefs)),
};
