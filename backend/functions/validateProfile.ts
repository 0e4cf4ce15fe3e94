/*
 * Mails a user the outcome of the check of their documents. Once the caller has proved to be an
 * administrator, the user's record supplies the address, the name and the present is_verified, and
 * letterOf chooses the wording. The record itself isn't changed here.
 */
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { sendLetter } from './shared/letter.ts';
import { administrator, missing } from './shared/rights.ts';
import { text } from './shared/stored.ts';

/** The console has stored the decision; this tells the person. */
export const validateProfile: ServerFunction = (data, context) => {
  administrator(context);
  const input = new Input(data);
  const user = context.backend.records.get(`users/${input.id('uid')}`);
  if (!user) throw missing('Utilisateur introuvable.');
  const reason = input.optionalText('rejectionReason');
  // Any action other than approve is a refusal. is_verified is read as it stands now, so it must
  // be stored before this call for the letter to match.
  const [subject, body] = letterOf(input.text('action') === 'approve', user.is_verified === true, reason);
  sendLetter(context.backend, { to: text(user.email), name: text(user.display_name), subject, text: body });
  return {};
};

/**
 * isVerified matters only after an approval, and the reason only in a refusal.
 */
function letterOf(isApproved: boolean, isVerified: boolean, reason?: string): [subject: string, text: string] {
  if (!isApproved)
    return [
      'Votre profil n’a pas pu être vérifié',
      `Vos documents n’ont pas été acceptés.${reason ? ` Motif : ${reason}` : ''}\n\nVous pouvez en envoyer d’autres depuis votre profil.`,
    ];
  return isVerified
    ? ['Votre profil est vérifié', 'Vos documents sont validés. Toutes les actions de votre espace vous sont ouvertes.']
    : ['Vos documents sont validés', 'Il en manque encore un pour vérifier votre profil, qui vous dit lequel.'];
}
