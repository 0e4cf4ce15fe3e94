/** A store, outside React, for the shell's club and its brand. */
import { clubsService } from '@/core/clubs/clubsService';
import { latest } from '@/core/latest';
import type { Club } from '@/core/records/club';
import { createStore, keptIfSame, patchStore } from '@/core/store';
import { resolveClubDynamicBrand } from './clubBrand';
import type { ClubTheme } from './useClubTheme';

type State = Pick<ClubTheme, 'club' | 'brand' | 'ready'>;

export function createClubThemeHolder() {
  const state = createStore<State>({ club: undefined, brand: undefined, ready: false });
  // Kept outside the store, so that changing it notifies nobody. `heldClub` compares the stored
  // club with it, and `show` takes the team from it.
  let asked: { clubId?: string; teamId?: string } = {};
  const start = latest();

  /** The store may still hold the club that the profile named before. */
  function heldClub(): Club | undefined {
    const { club } = state.get();
    return club?.id === asked.clubId ? club : undefined;
  }

  // Publishes the club first and its brand when that is resolved. The check is repeated after the
  // wait, because a newer load or save may have begun meanwhile, and its result must not be
  // overwritten.
  async function show(club: Club | undefined, isNewest: () => boolean): Promise<void> {
    if (!isNewest()) return;
    patchStore(state, { club: keptIfSame(state.get().club, club) });
    const brand = await resolveClubDynamicBrand({ club, teamId: asked.teamId });
    if (isNewest()) patchStore(state, { brand: keptIfSame(state.get().brand, brand), ready: true });
  }

  async function refreshClub(): Promise<void> {
    const isNewest = start();
    try {
      // The `await` matters: without it, a failed read would reject the returned promise instead
      // of reaching the `catch`.
      if (asked.clubId) return await show(await clubsService.getById(asked.clubId), isNewest);
    } catch {
      // Showing the held club again resolves its brand for the team now selected.
      if (heldClub()) return show(heldClub(), isNewest);
    }
    // Reached without a club id, or when the read failed and no matching club is held.
    if (isNewest()) patchStore(state, { club: undefined, brand: undefined, ready: true });
  }

  function load(clubId: string | undefined, teamId: string | undefined): Promise<void> {
    // Must come first: `refreshClub` reads the club id from here.
    asked = { clubId, teamId };
    return refreshClub();
  }

  /** Wins over a read that began before the save. */
  function apply(saved: Partial<Club>): void {
    const club = heldClub();
    if (club) void show({ ...club, ...saved }, start());
  }

  const commands: Pick<ClubTheme, 'applyLogoUrl' | 'applyBrandColors' | 'refreshClub'> = {
    applyLogoUrl: logo_url => apply({ logo_url }),
    applyBrandColors: (primary_color, secondary_color) => apply({ primary_color, secondary_color }),
    refreshClub,
  };
  return { state, load, commands };
}
