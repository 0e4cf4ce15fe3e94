/*
 * Checks the texts built for a team card and for the summary line, with complete and with nearly
 * empty teams.
 */
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { buildClubTeamCardMeta, summarizeClubTeamsStructure } from './clubTeamCards';

/**
 * A complete team that a test changes through `over`. It has three coaches on purpose for the
 * first case: the expected label 'Ana, Bo' proves that the third is cut off.
 */
const row = (over: Partial<ClubTeamRow> = {}): ClubTeamRow => ({
  teamId: 't',
  name: 'U15',
  category: 'U15',
  genderLabel: 'Garçons',
  licensedCount: 1,
  coachNames: ['Ana', 'Bo', 'Cy'],
  isDefault: false,
  ...over,
});

it('names a team by what is known of it', () => {
  expect(buildClubTeamCardMeta(row())).toEqual({
    title: 'U15',
    metaPrimary: 'U15 · Garçons',
    metaSecondary: '1 licencié',
    hasCoach: true,
    coachesLabel: 'Ana, Bo',
  });
  // The name is a single space, not an empty string, so the fallback title depends on trimming.
  const bare = row({ name: ' ', category: undefined, genderLabel: '', licensedCount: 2, coachNames: [] });
  expect(buildClubTeamCardMeta(bare)).toEqual({
    title: 'Équipe',
    metaPrimary: '',
    metaSecondary: '2 licenciés',
    hasCoach: false,
    coachesLabel: 'Sans coach',
  });
});

// The second case mixes a team with coaches and one without, so the last part of the line must
// count 1 and not 2.
it.each([
  [[row()], 1, '1 équipe · 1 licencié'],
  [[row(), row({ coachNames: [] })], 2, '2 équipes · 2 licenciés · 1 sans coach'],
])('sums up %#', (rows, players, subtitle) =>
  expect(summarizeClubTeamsStructure(rows, players).subtitle).toBe(subtitle),
);
