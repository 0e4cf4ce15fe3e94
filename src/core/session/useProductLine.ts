import { createContext } from 'react';
import type { AppColors } from '@/design/tokens';
import type { ClubShellMode } from '../lines/carouselPoles';
import type { PlayerSegment } from '../lines/playerSegment';
import type { ProductLine, ProSplitLine } from '../lines/productLines';
import type { UserRole } from '../roles';
import { useRequiredContext } from '../useRequiredContext';

export interface LineState {
  productLine: ProductLine;
  clubShellMode: ClubShellMode;
  /** The role that a sign-up started from the choice of universes preselects. */
  proSignupPresetRole: UserRole | undefined;
  /** A parent is visiting the supporters' pole. */
  parentGuestSupporter: boolean;
  /** True until the device's choices have been read. */
  loading: boolean;
}

/** Each changes the state at once and resolves when the device has stored it. */
export interface LineCommands {
  /** Refuses, with a warning on the console, a line that the signed-in role may not use. */
  setProductLine: (line: ProductLine) => Promise<void>;
  enterAmateurSpace: () => Promise<void>;
  enterSupporterSpace: () => Promise<void>;
  enterSanteSpace: () => Promise<void>;
  enterSponsorSpace: () => Promise<void>;
  enterParentSpace: () => Promise<void>;
  enterProLine: (line: ProSplitLine | 'pro') => Promise<void>;
  setClubShellMode: (mode: ClubShellMode) => Promise<void>;
  setProSignupPresetRole: (role: UserRole | undefined) => Promise<void>;
  openParentSupporterGuest: () => Promise<void>;
  returnParentFromSupporterGuest: () => Promise<void>;
}

export interface AppTheme {
  colors: AppColors;
  productLine: ProductLine;
  playerSegment: PlayerSegment | undefined;
  isWoman: boolean;
  /** Nobody is signed in, and the sign-in screens take the sponsors' look. */
  isSponsorAuthChrome: boolean;
}

export interface ProductLineValue extends LineState, LineCommands, AppTheme {}

export const ProductLineContext = createContext<ProductLineValue | undefined>(undefined);

export const useProductLine = (): ProductLineValue =>
  useRequiredContext(ProductLineContext, 'useProductLine doit être utilisé dans ProductLineProvider');
export const useAppTheme: () => AppTheme = useProductLine;
