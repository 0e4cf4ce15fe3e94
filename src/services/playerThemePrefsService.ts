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
  /**
   * The document's value, else the device's. `meanwhile` gets the device's while the document
   * loads.
   */
  get: async (uid: string, meanwhile?: (prefs: PlayerThemePrefs) => void): Promise<PlayerThemePrefs> =>
    (await themeOf(uid).load(meanwhile)) ?? DEFAULT_PLAYER_THEME_PREFS,

  /**
   * Replaces the whole choice. Resolves when the device has stored it; the document is written when
   * the network allows.
   */
  set: (uid: string, prefs: PlayerThemePrefs): Promise<void> => themeOf(uid).save(sanitizePlayerThemePrefs(prefs)),
};
