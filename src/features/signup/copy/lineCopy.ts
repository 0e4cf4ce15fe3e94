/** Whose voice a sign-up speaks with, by its product line. */
import { brandForProductLine } from '@/core/lines/brands';
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
import { getAmateurLaunchCopy, getAmateurSignupPhases, getAmateurStepMeta } from './amateurCopy';
import { getProLaunchCopy, getProSignupPhases, getProStepMeta } from './proCopy';
import { getProPlayerLaunchCopy, getProPlayerSignupPhases, getProPlayerStepMeta } from './proPlayerCopy';
import { getSanteLaunchCopy, getSanteSignupPhases, getSanteStepMeta } from './santeCopy';
import {
  READY_LABEL,
  type SignupLaunchCopy,
  type SignupLaunchState,
  type SignupPhase,
  type SignupStepMeta,
} from './signupCopy';
import { getSupporterLaunchCopy, getSupporterSignupPhases, getSupporterStepMeta } from './supporterCopy';

/** These have neither pages nor a launch of their own in any line's copy. */
const isPartnerLine = (line: ProductLine) => line === 'sponsor' || line === 'parent';

/**
 * Any line other than amateur gets the professional player's texts, so lines with another voice
 * have to be sorted out before the call, as getAccountStepMeta does.
 */
export const getPlayerStepMeta = (line: ProductLine, page: SignupStepId, t?: Translate): SignupStepMeta =>
  line === 'amateur' ? getAmateurStepMeta(page, t) : getProPlayerStepMeta(page, t);

/** The two pages with which every sign-up begins. */
export function getAccountStepMeta(line: ProductLine, page: 'account' | 'security', t?: Translate): SignupStepMeta {
  if (line === 'sante') return getSanteStepMeta(page, t);
  if (isProFamilyLine(line)) return getProStepMeta(page, t);
  if (line === 'supporter') return getSupporterStepMeta(page, t);
  // Once this has returned, only sponsor and parent are left.
  if (!isPartnerLine(line)) return getPlayerStepMeta(line, page, t);
  const meta = getAmateurStepMeta(page, t);
  // Partner lines borrow the amateur pages, but that account subtitle speaks of an Amateur space,
  // so the brand's tagline replaces it. The security page names no line and stays as it is.
  return page === 'account' ? { ...meta, subtitle: brandForProductLine(line).shortTagline } : meta;
}

export function signupPhasesOf(line: ProductLine, t?: Translate): SignupPhase[] {
  if (line === 'sante') return getSanteSignupPhases(t);
  if (line === 'supporter') return getSupporterSignupPhases(t);
  // Tested ahead of isProFamilyLine, so the professional player keeps separate phases whatever
  // that check says about the line.
  if (line === 'pro_player') return getProPlayerSignupPhases(t);
  // The amateur phases are the last resort, which also serves sponsor and parent unless they count
  // as part of the pro family.
  return isProFamilyLine(line) ? getProSignupPhases(t) : getAmateurSignupPhases(t);
}

/**
 * The role matters only to the amateur copy at the end; the other branches choose by line and
 * state alone.
 */
export function signupLaunchCopyOf(
  line: ProductLine,
  role: UserRole,
  state: SignupLaunchState,
  t?: Translate,
): SignupLaunchCopy {
  if (line === 'sante') return getSanteLaunchCopy(state, t);
  if (line === 'supporter') return getSupporterLaunchCopy(state, t);
  if (line === 'pro_player') return getProPlayerLaunchCopy(state, t);
  if (isProFamilyLine(line)) return getProLaunchCopy(state, t);
  // The rest of the players' copy would greet a sponsor or a parent as a player.
  if (isPartnerLine(line) && !state.emailVerificationPending)
    return { title: '', body: brandForProductLine(line).shortTagline, finishLabel: copyText(t, ...READY_LABEL) };
  // Partner lines get here only while their email is pending. The amateur copy then returns the
  // email message before it looks at the role, so nobody is greeted as a player.
  return getAmateurLaunchCopy(state, role, t);
}
