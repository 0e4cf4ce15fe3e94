/*
 * Links the signed-in caller to the user whose referral code they entered. The refusals come
 * first, so nothing is written unless both people have a profile, differ from each other and no
 * other referral is recorded. An accepted claim leaves two traces: a document in referrals and two
 * fields on the caller's own profile.
 */
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { text } from './shared/stored.ts';

/** Records the caller as somebody whom the code's owner brought in. The first code that is accepted stays. */
export const claimReferralCode: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const code = new Input(data).text('code', 12);
  const invitee = records.get(`users/${uid}`);
  if (!invitee) throw missing('Profil introuvable.');
  const [referrer] = records.list('users', [['referral_code', '==', code]], { limit: 1 });
  if (!referrer) throw missing('Ce code de parrainage n’existe pas.');
  if (referrer.id === uid) throw refusal('Vous ne pouvez pas utiliser votre propre code de parrainage.');
  const earlier = text(invitee.referred_by_uid);
  // Repeating the accepted claim succeeds quietly and keeps the first created_at; a different
  // referrer reaches the refusal below.
  if (earlier === referrer.id) return {};
  if (earlier) throw refusal('Un parrainage est déjà enregistré pour ce compte.');

  // The id joins both uids, as in referrals/player_coach, so a pair has one document at most.
  records.set(`referrals/${referrer.id}_${uid}`, {
    referrer_uid: referrer.id,
    invitee_uid: uid,
    invitee_display_name: text(invitee.display_name) || null,
    invitee_role: text(invitee.role) || null,
    created_at: now(),
  });
  records.update(`users/${uid}`, { referred_by_uid: referrer.id, referred_by_code: code });
  return {};
};
