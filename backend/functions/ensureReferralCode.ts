/*
 * Gives the caller a referral code of their own and keeps it. A stored code is returned unchanged;
 * otherwise freeCode draws one, which is saved on the profile, where claimReferralCode looks codes
 * up.
 */
import { randomInt } from 'node:crypto';
import type { Backend, ServerFunction } from '../server/index.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { text } from './shared/stored.ts';

/** Without the signs that people mix up: I and 1, O and 0. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const NOT_ELIGIBLE = ['parent', 'supporter'];

function freeCode(backend: Backend): string {
  // With 32 signs in 8 places there are 2^40 codes, about 1.1 trillion, so a clash and the second
  // draw are rare.
  const code = Array.from({ length: 8 }, () => SIGNS[randomInt(SIGNS.length)]).join('');
  const taken = backend.records.list('users', [['referral_code', '==', code]], { limit: 1 }).length > 0;
  return taken ? freeCode(backend) : code;
}

export const ensureReferralCode: ServerFunction = (_data, context) => {
  const { uid } = signedIn(context);
  const { backend } = context;
  const user = backend.records.get(`users/${uid}`);
  if (!user) throw missing('Profil introuvable.');
  if (NOT_ELIGIBLE.includes(text(user.role))) throw refusal('Le parrainage n’est pas ouvert à ce profil.');
  const own = text(user.referral_code);
  if (own) return { referral_code: own };
  const referral_code = freeCode(backend);
  backend.records.update(`users/${uid}`, { referral_code });
  return { referral_code };
};
