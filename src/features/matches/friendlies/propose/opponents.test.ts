import { clubFromFirestore } from '@/core/records/club';
import { chooseOpponents, type OpponentWishes } from './opponents';

const HERE = { latitude: 45, longitude: 5 };
const northBy = (km: number) => ({ latitude: 45 + km / 111.2, longitude: 5 });

const CLUBS = [
  clubFromFirestore('far', { location: northBy(40), categories: ['u15'] }),
  clubFromFirestore('nowhere', {}),
  clubFromFirestore('edge', { location: northBy(12.3) }),
  clubFromFirestore('girls', { location: northBy(2), categories: ['Seniors', 'U15 F'] }),
  clubFromFirestore('seniors', { location: HERE, categories: ['Seniors'] }),
  clubFromFirestore('own', { location: HERE }),
];
const WISHES: OpponentWishes = { ownClubId: 'own', category: 'U15', maxDistance: '30', from: HERE };
const AS_READ = ['far', 'nowhere', 'edge', 'girls'];

it.each<[Partial<OpponentWishes>, string[]]>([
  [{}, ['girls', 'edge']],
  [{ maxDistance: '12' }, ['girls']],
  [{ maxDistance: '12,5 km' }, ['girls', 'edge']],
  [{ maxDistance: '99999' }, ['girls', 'edge', 'far']],
  [{ category: 'Seniors' }, ['seniors', 'girls', 'edge']],
  [{ maxDistance: '0' }, AS_READ],
  [{ maxDistance: 'loin' }, AS_READ],
  [{ from: undefined }, AS_READ],
  [{ from: { latitude: 0, longitude: 0 } }, AS_READ],
])('with %j the opponents are %j', (wishes, ids) => {
  expect(chooseOpponents(CLUBS, { ...WISHES, ...wishes }).map(({ id }) => id)).toEqual(ids);
});

it('keeps the twenty nearest, not the nearest of the first twenty', () => {
  const clubs = Array.from({ length: 25 }, (_, place) =>
    clubFromFirestore(`${25 - place}`, { location: northBy(25 - place) }),
  );
  const ids = chooseOpponents(clubs, WISHES).map(({ id }) => id);
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([20, '1', '20']);
});
