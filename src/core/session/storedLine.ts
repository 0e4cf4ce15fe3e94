/** What the device remembers of the chosen universe. Every account on the device shares it. */
import { getStored, removeStored, setStored } from '@/platform/deviceStore';
import { type ClubShellMode, normalizeClubShellMode } from '../lines/carouselPoles';
import { isGenderedLine, normalizeStoredProductLine, type ProductLine } from '../lines/productLines';
import { anyOf } from '../records/read';
import type { UserRole } from '../roles';
import { turns } from '../turns';
import type { LineState } from './useProductLine';

/**
 * Devices already hold values under these keys. Changing one would make the application forget
 * that choice, as if it had never been made.
 */
export const PRODUCT_LINE_STORAGE_KEY = 'korvel_product_line';
export const WOMAN_SPACE_ACTIVE_KEY = 'korvel_woman_space_active';
export const PRO_SIGNUP_PRESET_ROLE_KEY = 'korvel_pro_signup_preset_role';
export const PARENT_GUEST_SUPPORTER_KEY = 'korvel_parent_guest_supporter';
export const CLUB_SHELL_MODE_STORAGE_KEY = 'korvel_club_shell_mode';

/** Accesses are serialised, so the last choice wins and a sign-in right after it reads it. */
const inTurn = turns();

/**
 * Takes no turn itself, because `readLineChoices` calls it from within one; waiting there for
 * another turn would block both for good.
 */
async function readLine(): Promise<ProductLine> {
  const line = normalizeStoredProductLine(await getStored(PRODUCT_LINE_STORAGE_KEY));
  // Nothing usable stored, or a gendered line such as an older choice of `woman`, opens the
  // amateur line.
  return line === undefined || isGenderedLine(line) ? 'amateur' : line;
}

export const getActiveProductLineFromStorage = (): Promise<ProductLine> => inTurn(readLine);

/**
 * All four reads share one turn, so no write from this module can fall between them and mix old
 * choices with new ones.
 */
export const readLineChoices = (): Promise<Omit<LineState, 'loading'>> =>
  inTurn(async () => {
    const [productLine, mode, preset, guest] = await Promise.all([
      readLine(),
      getStored(CLUB_SHELL_MODE_STORAGE_KEY),
      getStored(PRO_SIGNUP_PRESET_ROLE_KEY),
      getStored(PARENT_GUEST_SUPPORTER_KEY),
    ]);
    return {
      productLine,
      clubShellMode: normalizeClubShellMode(mode),
      proSignupPresetRole: anyOf<UserRole>(preset || undefined),
      parentGuestSupporter: guest === '1',
    };
  });

/**
 * Undefined removes the key instead of storing a text for it, so a cleared preset reads back as no
 * preset.
 */
const storeOrRemove = (key: string, text: string | undefined) =>
  inTurn(() => (text === undefined ? removeStored(key) : setStored({ [key]: text })));

/** The second key is for older versions of the application, which still read it. */
export const storeLine = (line: ProductLine): Promise<void> =>
  inTurn(() => setStored({ [PRODUCT_LINE_STORAGE_KEY]: line, [WOMAN_SPACE_ACTIVE_KEY]: line === 'woman' ? '1' : '0' }));
export const storePresetRole = (role: UserRole | undefined): Promise<void> =>
  storeOrRemove(PRO_SIGNUP_PRESET_ROLE_KEY, role);
/**
 * Off is stored as a missing key. Reading compares with `1`, so a device that never had the key
 * also counts as not visiting.
 */
export const storeGuestSupporter = (isOn: boolean): Promise<void> =>
  storeOrRemove(PARENT_GUEST_SUPPORTER_KEY, isOn ? '1' : undefined);
export const storeClubShellMode = (mode: ClubShellMode): Promise<void> =>
  storeOrRemove(CLUB_SHELL_MODE_STORAGE_KEY, mode);
