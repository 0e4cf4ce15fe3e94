import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { sendLetter } from './shared/letter.ts';
import { invite } from './shared/people.ts';
import { isAdministrator, missing, refusal, signedIn } from './shared/rights.ts';
import { record, text } from './shared/stored.ts';

/**
 * Gives the guardian named on a minor's account an account of their own, or tells them when they
 * have one. Anybody can name any address, so it mails once; only an operator can change the
 * address, and the new one then gets a mail.
 */
export const provisionParentAccount: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { accounts, records, now } = context.backend;
  const input = new Input(data);
  const childUid = input.optionalText('childUid') ? input.id('childUid') : uid;
  if (childUid !== uid && !isAdministrator(context))
    throw refusal('Seul le compte du mineur peut inviter son responsable.');
  const child = records.get(`users/${childUid}`);
  if (!child) throw missing('Compte mineur introuvable.');
  const settings = record(child.parental_settings);
  const email = text(settings.guardian_email);
  if (settings.is_minor !== true || !email) throw refusal('Aucun responsable n’est indiqué sur ce compte.');

  // No access rule opens this collection: on the account itself, its owner could clear the mark.
  const markPath = `guardian_invitations/${childUid}`;
  if (records.get(markPath)?.guardian_email === email) return {};

  const name = text(settings.guardian_name) || 'Parent';
  const reason = `${text(child.display_name)} vient de créer un compte Korvel et vous a indiqué comme responsable légal. Votre espace parent vous montre ses contacts, ses messages et son temps d’écran.`;
  if (accounts.find(email))
    sendLetter(context.backend, {
      to: email,
      name,
      subject: 'Un compte à accompagner sur Korvel',
      text: `${reason}\n\nConnectez-vous à Korvel avec cette adresse e-mail.`,
    });
  else invite(context, { email, name, role: 'parent' }, reason);
  records.set(markPath, { guardian_email: email, sent_at: now() });
  return {};
};
