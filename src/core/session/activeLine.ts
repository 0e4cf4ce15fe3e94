/**
 * The single owner of the active product line. The device's choice, the signed-in account and the
 * user's requests arrive in any order; after each, the line is aligned with the account in one
 * update.
 */
import { isPartnerPoleTestAccount } from '../accounts/listedAccounts';
import { reconcileProSignupPreset } from '../lines/carouselPoles';
import { canAccessProductLine } from '../lines/lineRoles';
import { isProFamilyLine, type ProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import type { UserRole } from '../roles';
import { createStore, patchStore, type Store } from '../store';
import { getUserProductLine, isProductLineGateExempt, profileMatchesActiveLine } from './lineGate';
import { readLineChoices, storeClubShellMode, storeGuestSupporter, storeLine, storePresetRole } from './storedLine';
import type { LineCommands, LineState } from './useProductLine';

export interface ActiveLine {
  state: Store<LineState>;
  commands: LineCommands;
  /** Reads what the device remembers. */
  restore: () => Promise<void>;
  /** Call with the signed-in user at each change of the profile. */
  follow: (account: User | undefined) => void;
}

const INITIAL: LineState = {
  productLine: 'amateur',
  clubShellMode: 'club',
  proSignupPresetRole: undefined,
  parentGuestSupporter: false,
  loading: true,
};

type Choices = Partial<Omit<LineState, 'loading'>>;

const isVisitingParent = (account: User, state: LineState) => account.role === 'parent' && state.parentGuestSupporter;

/** Listed administrators stay wherever they came in, and partners in every line that admits them. */
const mayRoam = (account: User, line: ProductLine) =>
  isProductLineGateExempt(account.email) ||
  (isPartnerPoleTestAccount(account.email) && profileMatchesActiveLine(account, line));

/**
 * The account doesn't fit even its own line, so no other line can help and its session must end.
 */
export const isStranded = (account: User, state: LineState): boolean =>
  !state.loading &&
  !isVisitingParent(account, state) &&
  getUserProductLine(account) === state.productLine &&
  !profileMatchesActiveLine(account, state.productLine);

/** What changes when somebody enters a line. */
function entering(asked: ProductLine, preset: UserRole | undefined): Choices {
  if (asked === 'sponsor') return { productLine: asked, proSignupPresetRole: asked };
  if (asked === 'parent') return { productLine: asked, proSignupPresetRole: asked, parentGuestSupporter: false };
  if (isProFamilyLine(asked)) {
    const productLine = asked === 'pro' ? 'pro_staff' : asked;
    return { productLine, proSignupPresetRole: reconcileProSignupPreset(productLine, preset) };
  }
  const productLine = asked === 'supporter' || asked === 'sante' ? asked : 'amateur';
  return { productLine, proSignupPresetRole: undefined };
}

function admits(account: User | undefined, line: ProductLine): boolean {
  if (!account || canAccessProductLine(account.role, line)) return true;
  console.warn(`User with role ${account.role} cannot access product line ${line}`);
  return false;
}

/** What has to change for the line to be the account's. */
function corrections(account: User, state: LineState): Choices {
  const choices: Choices = state.parentGuestSupporter ? { parentGuestSupporter: false } : {};
  const own = getUserProductLine(account);
  if (own === state.productLine || mayRoam(account, state.productLine) || !admits(account, own)) return choices;
  return { ...choices, ...entering(own, state.proSignupPresetRole) };
}

async function remember(choices: Choices): Promise<void> {
  await Promise.all([
    'proSignupPresetRole' in choices && storePresetRole(choices.proSignupPresetRole),
    choices.parentGuestSupporter !== undefined && storeGuestSupporter(choices.parentGuestSupporter),
    choices.clubShellMode && storeClubShellMode(choices.clubShellMode),
    choices.productLine && storeLine(choices.productLine),
  ]);
}

export function createActiveLine(): ActiveLine {
  const state = createStore(INITIAL);
  let account: User | undefined;
  /** Choices made while the stored ones are loading, which win over them. */
  let chosenEarly: Choices = {};

  function aligned(next: LineState): LineState {
    if (next.loading || !account) return next;
    // The visit's line is never stored: the device keeps `parent`, where the gate admits the account at the next start.
    if (isVisitingParent(account, next)) return { ...next, productLine: 'supporter' };
    const choices = corrections(account, next);
    remember(choices).catch(failure => console.warn('[activeLine] not stored:', failure));
    return { ...next, ...choices };
  }

  /**
   * Stores the state already aligned with the account, so that no listener sees an intermediate
   * step.
   */
  const hold = (next: LineState) => patchStore(state, aligned(next));

  function choose(choices: Choices, unstored: Choices = {}): Promise<void> {
    const stored = remember(choices); // first, so that a correction is written after it
    if (state.get().loading) chosenEarly = { ...chosenEarly, ...choices, ...unstored };
    hold({ ...state.get(), ...choices, ...unstored });
    return stored;
  }

  const enter = (line: ProductLine) => choose(entering(line, state.get().proSignupPresetRole));

  return {
    state,
    async restore() {
      const stored = await readLineChoices();
      hold({ ...stored, ...chosenEarly, loading: false });
    },
    follow(signedIn) {
      const wasVisiting = account && isVisitingParent(account, state.get());
      account = signedIn;
      // Whoever comes after a visiting parent must see the line that the gate will read from the device.
      if (wasVisiting && !signedIn) enter('parent').catch(console.warn);
      else hold(state.get());
    },
    commands: {
      setProductLine: async line => (admits(account, line) ? enter(line) : undefined),
      enterAmateurSpace: () => enter('amateur'),
      enterSupporterSpace: () => enter('supporter'),
      enterSanteSpace: () => enter('sante'),
      enterSponsorSpace: () => enter('sponsor'),
      enterParentSpace: () => enter('parent'),
      enterProLine: enter,
      setClubShellMode: clubShellMode => choose({ clubShellMode }),
      setProSignupPresetRole: proSignupPresetRole => choose({ proSignupPresetRole }),
      async openParentSupporterGuest() {
        if (account && account.role !== 'parent')
          return console.warn('openParentSupporterGuest réservé au rôle parent');
        return choose({ parentGuestSupporter: true }, { productLine: 'supporter' });
      },
      returnParentFromSupporterGuest: () => enter('parent'),
    },
  };
}
