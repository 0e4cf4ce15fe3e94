/*
 * Checks where a match is to be played once the side or the opponent has changed. Each row lays a
 * few fields over a fresh proposal, hands one change to withEncounter with Lyon as the user's own
 * town, and compares the resulting place.
 */
import { clubFromFirestore } from '@/core/records/club';
import { firstProposal, type Proposal, withEncounter } from './proposal';

const BRON = clubFromFirestore('bron', { city: 'Bron' });
const NIMES = clubFromFirestore('nimes', { city: 'Nîmes' });

// The place before decides the outcome: 'Lyon' at home is the host's own town and gives way to the
// new host's, while 'Stade des Alpes' equals no host's town and stays.
it.each<[string, Partial<Proposal>, Parameters<typeof withEncounter>[1], string]>([
  ['away from home, against nobody yet', { place: 'Lyon' }, { venueSide: 'away' }, ''],
  ['away from home', { place: 'Lyon', invited: BRON }, { venueSide: 'away' }, 'Bron'],
  ['against another host', { place: 'Bron', invited: BRON, venueSide: 'away' }, { invited: NIMES }, 'Nîmes'],
  ['back home', { place: '', venueSide: 'away' }, { venueSide: 'home' }, 'Lyon'],
  ['against a guest', { place: 'Lyon' }, { invited: BRON }, 'Lyon'],
  ['against a guest, without a place', { place: ' ' }, { invited: BRON }, 'Bron'],
  ['away, at a place that was typed', { place: 'Stade des Alpes' }, { venueSide: 'away' }, 'Stade des Alpes'],
])('a match %s is played where it should be', (_, before, changes, place) => {
  expect(withEncounter({ ...firstProposal(), ...before }, changes, 'Lyon').place).toBe(place);
});
