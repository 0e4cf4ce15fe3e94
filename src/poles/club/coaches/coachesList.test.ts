/*
 * Checks the pure rules of the coaches list on a small club of three teams, and the shortening of
 * names that the hero uses.
 */
import { userOf } from '@tests/people';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import { teamFromFirestore } from '@/core/records/team';
import { namesInShort } from '../components/namesInShort';
import {
  buildClubCoachListItems,
  candidateTeams,
  preferCoachForAssignment,
  resolveClubCoachesSubtitle,
} from './coachesList';

/**
 * The uid comes after the spread, so it replaces the one from the fixture; in the other order the
 * coaches would share an identity.
 */
const coach = (uid: string) => ({ ...sanitizePublicUser(userOf('coach')), uid });
/**
 * The name doubles as the team's id.
 */
const team = (name: string, ...coach_uids: string[]) => teamFromFirestore(name, { name, coach_uids });
/**
 * Ana has two teams, Bo shares one of them, and U17 has no coach.
 */
const teams = [team('U13', 'ana'), team('U15', 'ana', 'bo'), team('U17')];

it('lists each coach’s teams, and offers those without any coach first', () => {
  const items = buildClubCoachListItems([coach('ana'), coach('cy')], teams);
  expect(items.map(({ teamsLabel, isUnassigned }) => [teamsLabel, isUnassigned])).toEqual([
    ['U13 · U15', false],
    ['Non affecté', true],
  ]);
  // U17 moves ahead of U13 because it has no coach; U15 drops out because Bo already has it.
  expect(candidateTeams(teams, 'bo').map(({ name }) => name)).toEqual(['U17', 'U13']);
});

it('proposes whoever is free, else the first', () => {
  expect(preferCoachForAssignment([coach('ana'), coach('cy')], teams)?.uid).toBe('cy');
  // Neither is free, so the order of the list decides.
  expect(preferCoachForAssignment([coach('ana'), coach('bo')], teams)?.uid).toBe('ana');
  expect(preferCoachForAssignment([], teams)).toBeUndefined();
});

it.each([
  [0, 0, 'Staff technique'],
  [0, 3, '3 équipes sans coach'],
  [1, 1, '1 coach · 1 sans coach'],
  [2, 0, '2 coachs · toutes les équipes couvertes'],
])('%i coaches and %i teams without one: %s', (coachCount, withoutCoach, expected) => {
  expect(resolveClubCoachesSubtitle({ coachCount, withoutCoach })).toBe(expected);
});

// Three names still fit; the fourth is replaced by an ellipsis.
it.each([
  [[], 'Personne'],
  [['A', 'B', 'C'], 'A, B, C'],
  [['A', 'B', 'C', 'D'], 'A, B, C…'],
])('shortens %j to "%s"', (names, expected) => expect(namesInShort(names, 'Personne')).toBe(expected));
