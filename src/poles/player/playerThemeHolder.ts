/** A store, outside React, for one user's theme and their club's colours. */
import { bestEffort } from '@/core/bestEffort';
import { latest } from '@/core/latest';
import { DEFAULT_PLAYER_THEME_PREFS, type PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { createStore, patchStore } from '@/core/store';
import { resolveClubBrandColors } from '@/design/clubBrandColours';
import type { PlayerTheme } from '@/design/playerTheme';

type State = Pick<PlayerTheme, 'ready' | 'prefs' | 'clubName' | 'clubColors'>;

// Imported lazily: guests use this store too, and their first screen must not load the Firestore
// client.
const prefsService = async () => (await import('@/services/playerThemePrefsService')).playerThemePrefsService;

async function readClub(clubId: string | undefined): Promise<Pick<State, 'clubName' | 'clubColors'>> {
  const club = clubId ? await (await import('@/core/clubs/clubsService')).clubsService.getById(clubId) : undefined;
  return { clubName: club?.name.trim() || undefined, clubColors: resolveClubBrandColors(club) };
}

/** Only a player's theme is read; anybody who is signed in may store one. */
export function createPlayerThemeHolder(uid: string | undefined, isPlayer: boolean) {
  const playerUid = isPlayer ? uid : undefined;
  const state = createStore<State>({
    ready: !playerUid,
    prefs: DEFAULT_PLAYER_THEME_PREFS,
    clubName: undefined,
    clubColors: undefined,
  });
  const startLoad = latest();
  // A choice wins over a pending read of the theme, but not over that of the club.
  const startPrefs = latest();

  async function load(clubId: string | undefined): Promise<void> {
    if (!playerUid) return patchStore(state, { prefs: DEFAULT_PLAYER_THEME_PREFS });
    const isNewestLoad = startLoad();
    const areNewestPrefs = startPrefs();
    const showPrefs = (prefs: PlayerThemePrefs) => {
      if (areNewestPrefs()) patchStore(state, { prefs });
    };
    patchStore(state, { ready: false });
    await Promise.all([
      bestEffort('[playerTheme] prefs', async () => showPrefs(await (await prefsService()).get(playerUid, showPrefs))),
      bestEffort('[playerTheme] club', async () => {
        const club = await readClub(clubId);
        if (isNewestLoad()) patchStore(state, club);
      }),
    ]);
    if (isNewestLoad()) patchStore(state, { ready: true });
  }

  async function setPrefs(prefs: PlayerThemePrefs): Promise<void> {
    if (!uid) return;
    startPrefs();
    patchStore(state, { prefs });
    await (await prefsService()).set(uid, prefs);
  }

  return { state, load, setPrefs, resetPrefs: () => setPrefs(DEFAULT_PLAYER_THEME_PREFS) };
}
