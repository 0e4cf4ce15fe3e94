/*
 * Follows one child's emergency numbers from the older form inside the account to their separate
 * record, as a coach of the child's club reads them. The steps build on each other: the first
 * `put` moves the contacts, both guardians then share their phones, and the removal at the end
 * needs both to be recorded.
 */
import { inClub } from '@tests/clubs';
import { childOf, storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { emergencyNumbers } from './emergencyNumbers';
import { parentalGuardianService } from './parentalGuardianService';

const kit = startKit();

const MAMIE = { id: 'em_1', name: 'Mamie', phone: '06 12 34 56 78' };
const PAPI = { id: 'em_2', name: 'Papi', phone: '06 12 34 56 79', relation: 'Grand-père' };

test('the coach finds the guardians’ numbers and their contacts, and no longer those of a former guardian', async () => {
  const main = await kit.signIn('parent');
  const second = await kit.phone('parent');
  const older = { guardian_name: 'Claire', guardian_email_secondary: second.email, emergency_contacts: [MAMIE] };
  const child = await kit.person('player', { ...childOf(main, older), profile: { age: 14, club_id: 'lyon' } });
  const coach = await kit.phone('coach', inClub('lyon'));
  const numbers = () => coach.run(() => emergencyNumbers.read(child.uid));
  const claire = { email: main.email, name: 'Claire', phone: '' };
  // No record exists yet, so this comes from the account's settings, which yield just the main
  // guardian, without a phone.
  expect(await numbers()).toEqual({ guardians: [claire], contacts: [MAMIE] });

  // The account, which staff of other clubs may read, holds them no more.
  await emergencyNumbers.put(child.uid, PAPI);
  expect(storedUser(kit, child).parental_settings?.emergency_contacts).toEqual([]);
  const hugo = { email: second.email, name: 'Hugo', phone: '06 00 00 00 02' };
  await second.run(() => emergencyNumbers.shareOwn(hugo, child.uid));
  const reached = { ...claire, phone: '06 00 00 00 01' };
  await emergencyNumbers.shareOwn(reached, child.uid);
  await emergencyNumbers.remove(child.uid, MAMIE.id);
  // Hugo shared first but stands second, because each change puts the guardians in the account's
  // order, the main one first.
  expect(await numbers()).toEqual({ guardians: [reached, hugo], contacts: [PAPI] });

  await parentalGuardianService.removeSecondaryGuardian(child.uid, main.email);
  expect(await numbers()).toEqual({ guardians: [reached], contacts: [PAPI] });
});
