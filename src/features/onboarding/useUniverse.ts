import { useMemo } from 'react';
import { bestEffort } from '@/core/bestEffort';
import {
  type CarouselPole,
  carouselPoleSignupPresetRole,
  carouselPoleToProductLine,
  clubShellModeFromCarouselPole,
  productLineToCarouselPole,
} from '@/core/lines/carouselPoles';
import { useAuthOptional } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { filterAccessibleUniversePoles } from './universes';

/** The universe that this device is in, those that its user may enter, and the command that enters one. */
export function useUniverse() {
  const { profile, isAdmin } = useAuthOptional() ?? {};
  const { role, email } = profile ?? {};
  const { productLine, clubShellMode, setProSignupPresetRole, setClubShellMode, setProductLine } = useProductLine();
  const poles = useMemo(() => filterAccessibleUniversePoles({ role, email, isAdmin }), [role, email, isAdmin]);
  return {
    current: productLineToCarouselPole(productLine, role, clubShellMode),
    poles,
    async enter(pole: CarouselPole): Promise<void> {
      if (pole === 'admin') return; // a way of signing in, with no line of its own
      // A device that can't keep one of them takes the others all the same. The line comes last: it clears or corrects
      // the preset role.
      await bestEffort('[universe] role', () => setProSignupPresetRole(carouselPoleSignupPresetRole(pole)));
      const mode = clubShellModeFromCarouselPole(pole);
      if (mode) await bestEffort('[universe] shell', () => setClubShellMode(mode));
      await bestEffort('[universe] line', () => setProductLine(carouselPoleToProductLine(pole)));
    },
  };
}
