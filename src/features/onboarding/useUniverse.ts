import {
  type CarouselPole,
  carouselPoleSignupPresetRole,
  carouselPoleToProductLine,
  clubShellModeFromCarouselPole,
  productLineToCarouselPole,
} from '@/core/lines/carouselPoles';
import { useAuthOptional } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';

/** The universe that this device is in, and the command that enters another. */
export function useUniverse(): { current: CarouselPole; enter: (pole: CarouselPole) => Promise<void> } {
  const role = useAuthOptional()?.profile?.role;
  const { productLine, clubShellMode, setProSignupPresetRole, setClubShellMode, setProductLine } = useProductLine();
  return {
    current: productLineToCarouselPole(productLine, role, clubShellMode),
    async enter(pole) {
      if (pole === 'admin') return; // a way of signing in, with no line of its own
      // The line comes last: it clears or corrects the preset role.
      await setProSignupPresetRole(carouselPoleSignupPresetRole(pole));
      const mode = clubShellModeFromCarouselPole(pole);
      if (mode) await setClubShellMode(mode);
      await setProductLine(carouselPoleToProductLine(pole));
    },
  };
}
