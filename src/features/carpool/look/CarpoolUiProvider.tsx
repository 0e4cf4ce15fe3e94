import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import {
  type CarpoolPalette,
  carpoolAppColors,
  carpoolPaletteDefault,
  carpoolPaletteFromCoach,
  carpoolPaletteFromPlayerTheme,
} from './carpoolPalette';

/** Outside the carpool tab, its cards and inputs have the light look. */
const CarpoolUiContext = createContext(carpoolPaletteDefault());

export const useCarpoolUi = (): CarpoolPalette => useContext(CarpoolUiContext);

/** The factory must be defined at module level: it runs again only when the palette changes. */
export function useCarpoolThemedStyles<Styles>(factory: (palette: CarpoolPalette) => Styles): Styles {
  const palette = useCarpoolUi();
  return useMemo(() => factory(palette), [factory, palette]);
}

/** Gives the shared components below it the carpool's colours. */
export const CarpoolColors = ({ children }: PropsWithChildren) => (
  <ShellColorsContext value={carpoolAppColors(useCarpoolUi())}>{children}</ShellColorsContext>
);

type Props = PropsWithChildren<{ coachShell?: boolean; joueurShell?: boolean }>;

/** Chooses the look of every carpool component below it. */
export function CarpoolUiProvider({ coachShell = false, joueurShell = false, children }: Props) {
  const coach = useCoachTokens();
  const player = usePlayerThemeColors();
  const palette = useMemo(() => {
    if (coachShell) return carpoolPaletteFromCoach(coach);
    return joueurShell ? carpoolPaletteFromPlayerTheme(player) : carpoolPaletteDefault();
  }, [coachShell, joueurShell, coach, player]);
  return (
    <CarpoolUiContext value={palette}>
      <CarpoolColors>{children}</CarpoolColors>
    </CarpoolUiContext>
  );
}
