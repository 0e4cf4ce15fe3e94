/** The mails about accounts, as people read them. */
import type { Mail } from '../outbox.ts';
import type { Action } from './codes.ts';

/**
 * Record makes the compiler ask for a subject, text and label whenever an action is added.
 */
const TEXTS: Record<Action, { subject: string; text: (newEmail: string) => string; label: string }> = {
  verifyEmail: {
    subject: 'Confirmez votre adresse e-mail',
    text: () =>
      'Bonjour,\n\nConfirmez que cette adresse est bien la vôtre pour terminer votre inscription sur Korvel.\n\nSi vous n’avez pas créé de compte, ignorez ce message.',
    label: 'Confirmer mon adresse',
  },
  resetPassword: {
    subject: 'Choisissez un nouveau mot de passe',
    // The hour promised here is the lifetime of resetPassword in LIFETIMES; change both together.
    text: () =>
      'Bonjour,\n\nVous avez demandé un nouveau mot de passe pour votre compte Korvel. Le lien est valable une heure.\n\nSi vous n’avez rien demandé, ignorez ce message : votre mot de passe reste le même.',
    label: 'Choisir un mot de passe',
  },
  verifyAndChangeEmail: {
    subject: 'Confirmez votre nouvelle adresse e-mail',
    // This mail goes to the new address itself, so opening its link proves that the person can
    // read mail there.
    text: newEmail =>
      `Bonjour,\n\nVous souhaitez utiliser ${newEmail} pour votre compte Korvel. Confirmez cette adresse pour terminer le changement.\n\nSi vous n’avez rien demandé, ignorez ce message.`,
    label: 'Confirmer la nouvelle adresse',
  },
  recoverEmail: {
    subject: 'L’adresse e-mail de votre compte a changé',
    // This one goes to the old address and names the new one, so the previous holder sees what
    // replaced it.
    text: newEmail =>
      `Bonjour,\n\nVotre compte Korvel utilise désormais l’adresse ${newEmail}.\n\nSi ce changement ne vient pas de vous, annulez-le.`,
    label: 'Annuler le changement',
  },
};

/**
 * The empty default serves verifyEmail and resetPassword, whose texts take no address.
 */
export function mailFor(action: Action, to: string, url: string, newEmail = ''): Omit<Mail, 'sentAt'> {
  const { subject, text, label } = TEXTS[action];
  return { to, subject, text: text(newEmail), link: { label, url } };
}
