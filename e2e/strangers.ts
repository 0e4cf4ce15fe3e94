/** People whom the application doesn't know yet, on their way in. */
import type { Page } from 'playwright-core';
import type { Application } from './browser';
import { followMail } from './phones.ts';
import { button, hand, hears, openSignIn, shownText } from './steps.ts';

type Served = Omit<Application, 'close'>;

export const PASSWORD = 'Ballon-d0r-2026';
export const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last();
export const goOn = (page: Page) => button(page, 'Continuer').click();
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true }).last().click();

async function fillBirthDate(page: Page, age: number): Promise<void> {
  await field(page, 'Jour').fill('1');
  await field(page, 'Mois').fill('1');
  await field(page, 'Année').fill(String(new Date().getFullYear() - age));
}

/** From a guest's home to the end of the two pages that everybody fills in. */
export async function fillAccount(page: Page, universe: string, name: string, email: string): Promise<void> {
  await openSignIn(page, universe);
  await page.getByText('Créer un compte').last().click();
  await field(page, 'Prénom & Nom').fill(name);
  await field(page, 'Email').fill(email);
  if (universe !== 'Joueur') await fillBirthDate(page, 30); // players are asked later
  await goOn(page);
  await field(page, 'Confirmer le mot de passe').fill(PASSWORD);
  await field(page, 'Mot de passe').fill(PASSWORD);
  await page.getByRole('checkbox').last().click();
  // Supporters have no other page.
  await button(page, universe === 'Supporter' ? 'Créer mon compte' : 'Continuer').click();
}

/** With the link of the letter, opened in another window. */
export async function confirmAddress(application: Served, page: Page, email: string): Promise<void> {
  await shownText(page, 'Vérifiez votre email').waitFor();
  const letter = await followMail(application, email);
  await button(letter, 'Confirmer mon adresse').click();
  await shownText(letter, 'Adresse confirmée').waitFor();
  await button(page, "J'ai confirmé mon email").click();
  await shownText(page, 'Vérifiez votre email').waitFor({ state: 'hidden' });
}

interface Child {
  name: string;
  email: string;
  guardian: { name: string; email: string };
}

/** A girl of twelve, to the end of her sign-up. */
export async function signUpChild(application: Served, { name, email, guardian }: Child): Promise<Page> {
  const child = await application.open();
  await fillAccount(child, 'Joueur', name, email);
  await choose(child, 'Femme');
  await choose(child, /^Moins de 13 ans/);
  await goOn(child);
  await choose(child, 'Milieu');
  await choose(child, 'U11 F');
  await choose(child, 'Loisir');
  await fillBirthDate(child, 12);
  await shownText(child, 'Étape « Famille » prévue ensuite.').waitFor();
  await goOn(child);
  await field(child, 'Ville *').fill('Bellecombe');
  await goOn(child);
  await field(child, 'Nom du responsable').fill(guardian.name);
  await field(child, 'Email du responsable').fill(guardian.email);
  await child.getByRole('checkbox').last().click();
  await goOn(child);
  await button(child, 'Compris').click();
  await confirmAddress(application, child, email);
  return child;
}

/** The guardian whom a child named follows the letter, and chooses a password. */
export async function acceptGuardianship(application: Served, email: string): Promise<void> {
  const invitation = await followMail(application, email);
  await invitation.getByLabel('Nouveau mot de passe').fill(PASSWORD);
  await button(invitation, 'Enregistrer').click();
  await shownText(invitation, 'Mot de passe changé').waitFor();
}

const PROOF = { name: 'statuts.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

/** Staff who haven't been checked find the request for their papers on their profile. */
export async function sendProof(page: Page): Promise<void> {
  await button(page, 'Compléter').click();
  await hand(button(page, 'Justificatif professionnel · PDF'), PROOF);
  await hears(page, /^Votre dossier est en cours d’analyse/);
}
