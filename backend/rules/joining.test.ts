/** Who hears of a request to join, an invitation and their answers, tested with a raw client. */
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { childOf, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { addDoc, collection, getDoc, serverTimestamp, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

let child: Person;
let coach: Person;
let office: Person;
beforeEach(async () => {
  storeClub(kit, 'lyon');
  child = await kit.person('player', { ...childOf({ email: 'mere@korvel.test' }), display_name: 'Léa' });
  // This coach is not verified, yet the invitation and the refusal sent from this account are
  // expected to pass, so those pushes can't depend on is_verified.
  coach = await kit.person('coach', { ...inClub('lyon'), is_verified: false });
  office = await kit.person('club', inClub('lyon'));
});

interface Push {
  from: Person;
  to: Person;
  title: string;
  body: string;
  membershipId?: string;
}
/**
 * Signs in as the sender first, so each call changes who the client is. The result is whether the
 * write was accepted. sender_uid is taken from the same person, so the cases below vary the
 * sender's relation to the membership and never forge a signature.
 */
async function push({ from, to, title, body, membershipId = 'm' }: Push): Promise<boolean> {
  await kit.signIn(from);
  const fields = { recipient_uid: to.uid, guardians: 'too', title, body, data: { membershipId } };
  const signed = { ...fields, sender_uid: from.uid, created_at: serverTimestamp() };
  return isAllowed(addDoc(collection(requireDb(), 'push_outbox'), signed));
}

/**
 * The rules compare titles and bodies with the records, so the player's name here has to stay the
 * display_name given in beforeEach. Changing one without the other turns the accepted cases into
 * refusals.
 */
const REQUEST = { title: 'Demande d’adhésion', body: 'Léa demande à rejoindre FC lyon.' };
const INVITATION = { title: 'Invitation d’un club', body: 'FC lyon invite Léa à rejoindre le club.' };
const REFUSAL = { title: 'Adhésion refusée', body: 'Léa ne rejoint pas FC lyon.' };
const ACCEPTANCE = { title: 'Adhésion acceptée', body: 'Léa rejoint FC lyon.' };

test('a guardian sees what the child asks of a club, and nobody else’s child', async () => {
  storeMembership(kit, 'm', 'lyon', child.uid);
  storeMembership(kit, 'others', 'lyon', (await kit.person('player', childOf({ email: 'pere@korvel.test' }))).uid);
  const guardian = await kit.signIn('parent');
  // The address in the child's settings is what ties this guardian to the child. The other player
  // was created with another address and gets no such settings, so that membership has to stay
  // hidden.
  storeSettings(kit, child, { guardian_email: guardian.email });
  // Firestore judges a query by its filters and refuses it as a whole, so the query has to name
  // the child.
  const ofChild = list('memberships', where('player_uid', '==', child.uid), where('status', '==', 'pending'));
  expect(await isAllowed(ofChild)).toBe(true);
  expect(await isAllowed(getDoc(at('memberships/others')))).toBe(false);
});

test('a request reaches the staff of its club, from whoever asked, in these words', async () => {
  storeMembership(kit, 'm', 'lyon', child.uid);
  const rival = await kit.person('coach', inClub('paris'));
  // Has the same display name as the child, so the words of the push would be right and only the
  // account is wrong.
  const stranger = await kit.person('player', { display_name: 'Léa' });
  const honest = { from: child, to: office, ...REQUEST };
  expect(await push(honest)).toBe(true);
  // Each change is laid over a push that has just been accepted, so a refusal can only come from
  // what was changed.
  for (const change of [
    { from: stranger },
    { to: rival },
    { to: stranger },
    { body: 'Appelez-moi au 06 12 34 56 78' },
    { membershipId: 'gone' },
  ])
    expect(await push({ ...honest, ...change })).toBe(false);
});

test('an invitation reaches the child whom it invites, from whoever sent it, in these words', async () => {
  // The membership records the coach as the one who invited. The office belongs to the same club
  // and is still refused as the sender.
  storeMembership(kit, 'm', 'lyon', child.uid, { invited_by_uid: coach.uid });
  const other = await kit.person('player', childOf({ email: 'mere@korvel.test' }));
  const honest = { from: coach, to: child, ...INVITATION };
  expect(await push(honest)).toBe(true);
  for (const change of [
    { from: office },
    { to: other },
    { title: 'Viens me voir' },
    { body: 'Viens me voir' },
    ACCEPTANCE,
    { membershipId: 'gone' },
  ])
    expect(await push({ ...honest, ...change })).toBe(false);
});

test('an answer reaches the child who asked, from whoever gave it, and says what was decided', async () => {
  storeMembership(kit, 'm', 'lyon', child.uid, { status: 'rejected', validated_by_uid: coach.uid });
  const other = await kit.person('player', { ...childOf({ email: 'mere@korvel.test' }), display_name: 'Léa' });
  // Same name, club and decision as in "m", so the refusal's words fit this membership too. Naming
  // it in a push to the first child must fail because it belongs to another player.
  storeMembership(kit, 'others', 'lyon', other.uid, { status: 'rejected', validated_by_uid: coach.uid });
  const honest = { from: coach, to: child, ...REFUSAL };
  expect(await push(honest)).toBe(true);
  for (const change of [{ from: office }, { membershipId: 'others' }, ACCEPTANCE, { body: 'Trop petit.' }])
    expect(await push({ ...honest, ...change })).toBe(false);
});

test('a departure reaches the person and the club’s staff, from whoever ended the membership', async () => {
  storeMembership(kit, 'm', 'lyon', child.uid, { status: 'left', validated_by_uid: office.uid });
  const stranger = await kit.person('player', childOf({ email: 'mere@korvel.test' }));
  const honest = { from: office, to: child, title: 'Départ du club', body: 'Léa ne fait plus partie de FC lyon.' };
  // The empty change sends the push to the child as it stands; the second sends the same words to
  // a colleague of the office, who ended the membership.
  for (const change of [{}, { to: coach }]) expect(await push({ ...honest, ...change })).toBe(true);
  for (const change of [{ from: coach }, { to: stranger }, { body: 'Bon débarras.' }, REFUSAL])
    expect(await push({ ...honest, ...change })).toBe(false);
});
