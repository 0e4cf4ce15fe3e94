/*
 * Checks the percentage and the missing labels of the profile checklist, with one table of roles
 * and profiles and one user who lacks the basics.
 */
import { userOf } from '@tests/people';
import type { UserRole } from '../roles';
import { getProfileCompletion } from './profileCompletion';

const completionOf = (role: UserRole, profile: object) =>
  getProfileCompletion(userOf('player', { role, avatar_url: 'a', profile }));

// Name, city and photo are filled in here and give 35 points. A player can reach 105, so an empty
// profile stands at 35 / 105, or 33 percent. A video adds 5 and 15, which makes 55 / 105, or 52
// percent. An organizer's diploma earns nothing, as that role has no such item.
test.each<[UserRole, object, number, string]>([
  ['player', {}, 33, 'Poste, Catégorie, Niveau, Stats saison, Bio, Vidéo highlight, Photo ou vidéo'],
  ['player', { highlight_video_urls: ['', 'v'] }, 52, 'Poste, Catégorie, Niveau, Stats saison, Bio'],
  [
    'player',
    { position: 'Ailier', category: 'U17', level: 'R1', bio: ' ', season_stats: { assists: 1 }, gallery_urls: ['p'] },
    86,
    'Bio, Vidéo highlight',
  ],
  [
    'player',
    { bio: 'Rapide', level: 'R1', season_stats: { matches: 0, goals: 0, assists: 0 }, gallery_urls: [''] },
    50,
    'Poste, Catégorie, Stats saison, Vidéo highlight, Photo ou vidéo',
  ],
  ['coach', { license_number: '2545' }, 64, 'Présentation, Spécialités'],
  ['agent', { bio: 'Dix ans', diploma: 'BEF', specialties: ['Jeunes'] }, 100, ''],
  ['recruiter', { specialties: [] }, 32, 'Présentation, Diplôme / licence, Spécialités'],
  ['club', { club_id: 'c1' }, 76, 'Description'],
  ['organizer', { bio: 'Tournois', diploma: 'BEF' }, 65, 'Club lié'],
])('a %s with %j stands at %i percent', (role, profile, percent, missing) => {
  const completion = completionOf(role, profile);
  expect([completion.percent, completion.missingLabels.join(', ')]).toEqual([percent, missing]);
});

test('everybody needs a name, a city and a photo first', () => {
  // Only the city counts, since a name of spaces is missing: 10 of 85 points, rounded to 12
  // percent.
  const { percent, items } = getProfileCompletion(userOf('parent', { display_name: '  ', city: 'Lyon' }));
  expect(percent).toBe(12);
  expect(items.slice(0, 3)).toEqual([
    { id: 'name', label: 'Nom affiché', done: false, weight: 10 },
    { id: 'city', label: 'Ville', done: true, weight: 10 },
    { id: 'avatar', label: 'Photo de profil', done: false, weight: 15 },
  ]);
});
