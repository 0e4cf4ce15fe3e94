/*
 * Serves the pages behind account mails, one flow for all actions. Each request first has its code
 * checked; a GET then shows the question for the code's action, and a POST carries the action out
 * and shows the result. TEXTS supplies the wording by action, and errors from the accounts code
 * are turned into pages on the way back, first in answer and then in accountPage.
 */
import type { Action, ActionCode } from '../server/accounts/codes.ts';
import { AuthError } from '../server/accounts/error.ts';
import { escapeHtml, layout, type Page, type PageAnswer, type PageRequest } from '../server/pages.ts';

interface Texts {
  title: string;
  question: (code: ActionCode) => string;
  button: string;
  done: string;
  next: string;
}
/**
 * Typed by Action, so a new action doesn't compile until it has its texts. The questions are
 * functions because they name the address that the code carries.
 */
const TEXTS: Record<Action, Texts> = {
  verifyEmail: {
    title: 'Confirmez votre adresse',
    question: ({ email }) => `L’adresse ${email} est-elle bien la vôtre ?`,
    button: 'Confirmer mon adresse',
    done: 'Adresse confirmée',
    next: 'Merci ! Revenez dans Korvel pour continuer.',
  },
  verifyAndChangeEmail: {
    title: 'Confirmez votre nouvelle adresse',
    question: ({ newEmail }) => `Votre compte Korvel utilisera désormais l’adresse ${newEmail}.`,
    button: 'Confirmer la nouvelle adresse',
    done: 'Adresse changée',
    next: 'Reconnectez-vous dans Korvel avec votre nouvelle adresse.',
  },
  recoverEmail: {
    title: 'Annulez le changement d’adresse',
    question: ({ email }) => `Votre compte Korvel utilisera de nouveau l’adresse ${email}.`,
    button: 'Annuler le changement',
    done: 'Adresse rétablie',
    next: 'Si ce changement ne venait pas de vous, choisissez aussi un nouveau mot de passe depuis l’écran de connexion.',
  },
  resetPassword: {
    title: 'Choisissez un nouveau mot de passe',
    question: ({ email }) => `Il remplacera l’ancien pour le compte ${email}.`,
    button: 'Enregistrer',
    done: 'Mot de passe changé',
    next: 'Connectez-vous dans Korvel avec votre nouveau mot de passe.',
  },
};

/**
 * Inserted into the form as it is, so it must stay fixed markup. The minimum length is only the
 * browser's check; a refusal by the server is handled in answer.
 */
const PASSWORD = `<p><label>Nouveau mot de passe, 6 caractères au moins<br>
<input type="password" name="password" minlength="6" autocomplete="new-password" required autofocus></label></p>`;

/**
 * Addresses come in through these texts, so they are escaped here and callers pass plain text.
 */
const paragraph = (text: string) => `<p>${escapeHtml(text)}</p>`;
const message = (title: string, text: string) => layout(title, paragraph(text));

function question(code: ActionCode, complaint?: string): string {
  const { title, question, button } = TEXTS[code.action];
  const alert = complaint ? `<p role="alert"><b>${escapeHtml(complaint)}</b></p>` : '';
  const field = code.action === 'resetPassword' ? PASSWORD : '';
  // The form names no address of its own and so posts back to the present one, which keeps oobCode
  // in the query for the second check.
  return layout(
    title,
    `${paragraph(question(code))}${alert}
<form method="post">${field}<button class="main">${escapeHtml(button)}</button></form>`,
  );
}

/**
 * Compares only the start of the message, so details may follow the reason.
 */
const isRefusal = (error: unknown, reason: string) => error instanceof AuthError && error.message.startsWith(reason);

function act({ code, action }: ActionCode, { form, origin, backend }: PageRequest): void {
  const { actions } = backend.accounts;
  // A missing field is passed on as an empty password, and resetPassword decides about it.
  if (action === 'resetPassword') actions.resetPassword(code, form.get('password') ?? '');
  else actions.apply(code, origin);
}

function answer(code: ActionCode, request: PageRequest): PageAnswer {
  if (request.method !== 'POST') return { html: question(code) };
  try {
    act(code, request);
  } catch (error) {
    // The form comes back with the complaint, so that the person can type another password without
    // leaving the page.
    if (isRefusal(error, 'WEAK_PASSWORD'))
      return { status: 400, html: question(code, 'Ce mot de passe est trop court.') };
    if (isRefusal(error, 'EMAIL_EXISTS'))
      return { status: 409, html: message('Adresse déjà prise', 'Un autre compte utilise maintenant cette adresse.') };
    // Goes on to accountPage, which shows an AuthError as an expired link and lets anything else
    // through.
    throw error;
  }
  const { done, next } = TEXTS[code.action];
  return { html: message(done, next) };
}

/**
 * Where the links in mails about accounts lead. They ask before they do anything, since programs that check mails for
 * people open every link.
 */
export const accountPage: Page = request => {
  try {
    // Runs for the GET and again for the POST, so a link that expires while the page is open is
    // still noticed.
    const { code } = request.backend.accounts.actions.check(request.query.get('oobCode') ?? '');
    return answer(code, request);
  } catch (error) {
    if (!(error instanceof AuthError)) throw error;
    const reason = 'Ce lien a déjà servi ou n’est plus valable. Demandez-en un nouveau dans Korvel.';
    return { status: 404, html: message('Lien expiré', reason) };
  }
};
