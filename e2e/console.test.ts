/** An operator checks a new club's proof, which lets it take in a child, and later switches the account off and deletes it. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { storeCard } from '../backend/demo/cards.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication, WIDE } from './browser';
import { button, GUEST_LOGIN, openPane, shownText, signIn } from './steps';
import { sendProof } from './strangers';

const application = serveApplication();

const FOUNDER = 'founder';
const CLUB = 'etoile-de-bellecombe';
const CHILD = 'zoe';

const account = (id: string) => application.backend.records.get(`users/${id}`);

/** As a club's sign-up leaves it, with a child of thirteen who asks to join. */
function storeNewClub(): string {
  const { accounts, records } = application.backend;
  const email = 'nadia.roche@korvel.test';
  const now = new Date();
  // The sign-in account and the user record share one id, which ties them together. The child gets
  // only a record, because nobody signs in as her.
  accounts.create({ uid: FOUNDER, email, password: demoPassword, emailVerified: true });
  // Starts from a complete demo record and overrides what differs, so the spread must stay first.
  // `profile` is replaced as a whole rather than merged, and the verification fields are set back
  // to those of a club still waiting.
  records.set(`users/${FOUNDER}`, {
    ...records.get(`users/${uid('Bruno Salmon')}`),
    display_name: 'Nadia Roche',
    email,
    profile: { club_id: CLUB },
    is_verified: false,
    verification_status: 'PENDING',
    onboarding_documents_submitted: false,
    created_at: now,
  });
  records.set(`clubs/${CLUB}`, {
    name: 'Étoile de Bellecombe',
    city: 'Bellecombe',
    owner_uid: FOUNDER,
    created_at: now,
  });
  // The replaced `profile` holds no club, so the `club_id` found at the end can only come from the
  // club's acceptance.
  records.set(`users/${CHILD}`, {
    ...records.get(`users/${uid('Louise Mercadier')}`),
    display_name: 'Zoé Petit',
    email: 'zoe@korvel.test',
    profile: { age: 13, position: 'Milieu' },
  });
  for (const id of [FOUNDER, CHILD]) storeCard(records, id);
  // The request is pending and names no team yet; this is what the club's list of players offers
  // to validate.
  records.set('memberships/zoe-asks', {
    club_id: CLUB,
    team_id: 'unassigned',
    player_uid: CHILD,
    player_name: 'Zoé Petit',
    status: 'pending',
    requested_at: now,
    created_at: now,
    updated_at: now,
  });
  return email;
}

/**
 * Used twice with different outcomes: refused while the club is unverified, and accepted
 * afterwards. It therefore waits for no result and leaves that to the caller.
 */
async function acceptChild(club: Page): Promise<void> {
  await openPane(club, 'plus');
  await button(club, 'Joueurs').click();
  await club.getByRole('group', { name: 'Zoé Petit' }).getByRole('button', { name: 'Valider' }).click();
}

journey(
  'a club sends its proof, is approved from the queue, takes in a child, is out once deactivated, and is forgotten',
  async () => {
    const email = storeNewClub();
    const club = await application.open();
    await signIn(club, 'Club', email);

    // The first attempt must fail with a message, which is closed so that it does not cover the
    // next steps.
    await acceptChild(club);
    await shownText(club, /^Seul un membre vérifié du staff/).waitFor();
    await button(club, 'OK').click();

    await openPane(club, 'club');
    await button(club, /^Mon profil/).click();
    await sendProof(club);

    const operator = await application.open(WIDE);
    await signIn(operator, 'Joueur', 'admin@korvel.test');
    await button(operator, /^Vérifier Nadia Roche/).click();
    await operator.getByRole('heading', { name: 'Nadia Roche' }).waitFor();
    // The listener is set up before the click, so the window cannot open unnoticed. The paper's
    // address contains the founder's id, which shows whose document was opened.
    const paper = operator.waitForEvent('popup');
    await button(operator, 'Ouvrir : Autorisation').click();
    expect((await paper).url()).toContain(FOUNDER);
    // The document opened in front, so the operator's page is brought back before its keyboard
    // shortcuts are used.
    await operator.bringToFront();
    await operator.keyboard.press('v');
    // A key press does not wait for its target as a click does. "Enter" is sent only once the line
    // naming this account is on show, and so confirms the right one.
    await shownText(operator, /^Nadia Roche · nadia\.roche@korvel\.test/).waitFor();
    await operator.keyboard.press('Enter');
    // The pattern is anchored at both ends, so that a longer text beginning with the same word is
    // not taken for the final status.
    await shownText(operator, /^Vérifié$/).waitFor();
    expect(account(FOUNDER)).toMatchObject({ is_verified: true, verification_status: 'VERIFIED' });

    // The club's page was loaded before the approval, so it is reloaded before the same acceptance
    // is tried again.
    await club.reload();
    await acceptChild(club);
    await button(club, /^Zoé Petit.*Actif/).waitFor();
    expect(account(CHILD)?.profile).toMatchObject({ club_id: CLUB });

    await button(operator, 'Désactiver').click();
    await button(operator, 'Confirmer').click();
    // Nothing is done on the club's page between the two: the deactivation has to reach a session
    // that is already open, and then lead it back to the sign-in screen.
    await shownText(club, 'Ce compte est désactivé.').waitFor();
    await button(club, 'OK').click();
    await button(club, GUEST_LOGIN).waitFor();

    await button(operator, 'Supprimer le compte').click();
    await button(operator, 'Confirmer').click();
    await shownText(operator, 'Aucun dossier ouvert').waitFor();
    // Read after the operator's file has closed; undefined means that the user record itself is
    // gone, not merely marked.
    expect(account(FOUNDER)).toBeUndefined();
  },
);
