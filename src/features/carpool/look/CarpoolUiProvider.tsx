import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import {
  type CarpoolPalette,
  carpoolAppColors,
  carpoolPaletteFromCoach,
  carpoolPaletteFromPlayerTheme,
  carpoolPaletteFromShell,
} from './carpoolPalette';

const CarpoolUiContext = createContext<CarpoolPalette | undefined>(undefined);

/** Outside the carpool tab, its cards and inputs have the colours of the page that shows them. */
export function useCarpoolUi(): CarpoolPalette {
  const shell = carpoolPaletteFromShell(useThemeColors());
  return useContext(CarpoolUiContext) ?? shell;
}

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
  const shell = carpoolPaletteFromShell(useThemeColors());
  const palette = useMemo(() => {
    if (coachShell) return carpoolPaletteFromCoach(coach);
    return joueurShell ? carpoolPaletteFromPlayerTheme(player) : shell;
  }, [coachShell, joueurShell, coach, player, shell]);
  return (
    <CarpoolUiContext value={palette}>
      <CarpoolColors>{children}</CarpoolColors>
    </CarpoolUiContext>
  );
}
