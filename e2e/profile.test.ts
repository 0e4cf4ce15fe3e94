/** A new coach and a new player prove who they are; an operator refuses the coach's first diploma. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { storeCard } from '../backend/demo/cards.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { button, hand, hears, openPane, openTab, shownText, signIn } from './steps';

const application = serveApplication();

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
const PHOTO = { name: 'photo.png', mimeType: 'image/png', buffer: PIXEL };
const PDF = { name: 'diplome.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

const account = (id: string) => application.backend.records.get(`users/${id}`);
/**
 * The types of the files sent, one entry for each document record. A file sent again adds a
 * record, so its type appears twice.
 */
const proofsOf = (id: string) => application.backend.records.list(`users/${id}/documents`).map(({ data }) => data.type);
/**
 * Hidden fields with the same label are left out, as they would make the match ambiguous.
 */
const field = (page: Page, label: string) => page.getByRole('textbox', { name: label }).filter({ visible: true });

/** As a sign-up leaves it: nothing proven, nothing sent. */
async function newcomer(id: string, model: string, universe: string, over: object): Promise<Page> {
  const { accounts, records } = application.backend;
  const email = `${id}@korvel.test`;
  accounts.create({ uid: id, email, password: demoPassword, emailVerified: true });
  // `profile` is taken out of the model's record, with an empty one as the default, and put back
  // below. The rest of the model's fields come along in `stored`.
  const { profile, ...stored } = { profile: {}, ...records.get(`users/${uid(model)}`) };
  const unproven = { is_verified: false, verification_status: 'PENDING', onboarding_documents_submitted: false };
  // Later spreads win: the new address replaces the model's, `unproven` clears its proofs, and
  // `over` has the last word. The merge is shallow, so a `profile` in `over` replaces the model's
  // whole profile.
  records.set(`users/${id}`, { ...stored, email, profile, ...unproven, ...over });
  storeCard(records, id);
  const page = await application.open();
  await signIn(page, universe, email);
  return page;
}

journey(
  'a new coach edits the profile, adds a photo, and sends a second diploma when the first is refused',
  async () => {
    const id = 'newcoach';
    // The empty profile keeps the model's diploma and bio out, so the values checked later can
    // only come from the form.
    const page = await newcomer(id, 'Nicolas Ferrand', 'Coach', { display_name: 'Samir Belkacem', profile: {} });
    await openPane(page, 'profil');
    await shownText(page, 'Envoyez vos documents').waitFor();

    await hand(button(page, 'Changer la photo de profil'), PHOTO);
    await hears(page, 'Votre photo de profil est en ligne.');
    await button(page, 'Modifier le profil').click();
    await page.getByRole('tab', { name: 'Parcours' }).last().click();
    await field(page, 'Diplôme').fill('BMF');
    await page.getByRole('tab', { name: 'Bio' }).click();
    await field(page, 'Bio').fill('Dix ans avec des U13.');
    await button(page, 'Enregistrer').click();
    await hears(page, 'Vos informations ont été enregistrées.');
    // One save has to store both tabs: the diploma must not be lost when the editor moves on to
    // the bio.
    expect(account(id)).toMatchObject({
      avatar_url: expect.stringContaining(id),
      profile: { diploma: 'BMF', bio: 'Dix ans avec des U13.' },
    });

    await button(page, 'Compléter').click();
    await hand(button(page, 'Justificatif professionnel · PDF'), PDF);
    await hears(page, /^Votre dossier est en cours d’analyse/);
    await shownText(page, 'En analyse').waitFor();
    await button(page, 'Explorer l’application').click();
    await shownText(page, 'Envoyez vos documents').waitFor({ state: 'detached' });

    // The operator's decision is written straight into the record while the page stays open. The
    // reason must appear there without a reload.
    const refusal = { verification_status: 'REJECTED', rejection_reason: 'Document illisible' };
    application.backend.records.update(`users/${id}`, refusal);
    await shownText(page, /Motif : Document illisible\./).waitFor();
    await button(page, 'Compléter').click();
    await shownText(page, 'Refusé. Renvoyer').waitFor();
    await hand(button(page, 'Justificatif professionnel · Galerie'), PHOTO);
    await hears(page, /^Votre dossier est en cours d’analyse/);
    // Sending again moves the status from REJECTED back to PENDING, but doesn't verify the coach.
    expect(account(id)).toMatchObject({ verification_status: 'PENDING', is_verified: false });
    // The refused diploma stays on file beside the new one.
    expect(proofsOf(id)).toEqual(['diploma', 'diploma']);
  },
);

journey('a new player sends both checks at once', async () => {
  const id = 'newplayer';
  const check = { status: 'not_submitted' };
  const page = await newcomer(id, 'Karim Benali', 'Joueur', {
    display_name: 'Malik Ousmane',
    player_verification: { identity: check, club_license: check },
  });
  await openTab(page, 'profil');
  await button(page, 'Compléter').click();

  // The first file is held on its way until the second has been handed over.
  let release = () => {};
  // The promise runs its function at once, so `release` already is the real resolver when the
  // route is set up.
  const second = new Promise<void>(resolve => {
    release = resolve;
  });
  // Set before any file is handed over, or the first upload could slip through. The pattern
  // matches the identity file's path, with its slash encoded; the licence isn't held.
  await page.route(/documents%2F.*id_/, async route => {
    await second;
    await route.continue();
  });
  await hand(button(page, 'Pièce d’identité · Galerie'), PHOTO);
  await shownText(page, 'Envoi en cours…').waitFor();
  await hand(button(page, 'Licence / carte club · PDF'), PDF);
  // The identity is still held, so this message is for the licence. The one after `release` is for
  // the identity.
  await hears(page, /^Analyse en cours/);
  release();
  await hears(page, /^Analyse en cours/);

  const pending = expect.objectContaining({ status: 'pending' });
  // The uploads overlap, and the identity ends last although it began first. If it then wrote back
  // both checks as they were at its start, the licence would return to `not_submitted`.
  expect(account(id)).toMatchObject({ player_verification: { identity: pending, club_license: pending } });
  // Sorted because the order of arrival is not the order of sending.
  expect(proofsOf(id).sort()).toEqual(['club_license', 'id']);
});
