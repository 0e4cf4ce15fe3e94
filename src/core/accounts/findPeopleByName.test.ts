/*
 * Runs the name search against the test kit's backend and asks one set of stored people for
 * accents, word order, the cap, the role and a text without words.
 */
import { startKit } from '@tests/kit';
import { findPeopleByName } from './findPeopleByName';

const kit = startKit();

const names = async (text: string, role: 'player' | 'coach' = 'player') =>
  (await findPeopleByName(text, { role, max: 8 })).map(({ display_name }) => display_name);

it('finds an old account among many newer ones of the same first name', async () => {
  await kit.person('player', { display_name: 'Zoé Île-Marchand', created_at: new Date(2019, 0, 1) });
  // More than two pages of 50. The query goes by the longest typed word, so "zoe march" isn't
  // looked up by the first name that these cards share.
  for (let number = 0; number < 120; number++)
    kit.storeAccount(`a${number}`, { role: 'player', display_name: `Zoé ${number}`, is_active: true });
  await kit.person('coach', { display_name: 'Zoé Marchal' });
  await kit.signIn('club');
  expect(await names('zoe march')).toEqual(['Zoé Île-Marchand']);
  expect(await names('marchand zoé')).toEqual(['Zoé Île-Marchand']);
  expect(await names('zoé')).toHaveLength(8);
  expect(await names('ile')).toHaveLength(1);
  expect(await names('zo', 'coach')).toEqual(['Zoé Marchal']);
  expect(await names(' - ')).toEqual([]);
});
