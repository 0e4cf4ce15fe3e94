/*
 * Checks which advice a club's counts produce, in what order, and which detail reaches the
 * headline.
 */
import { buildClubAiBriefing } from './clubAiBriefing';

/**
 * Nothing is pressing here; each case overrides only the counts it is about.
 */
const CALM = {
  clubName: 'FC Lyon',
  teamsCount: 1,
  playersCount: 1,
  coachesCount: 1,
  pendingMemberships: 0,
  teamsWithoutCoach: 0,
  openInternalNeeds: 0,
  openExternalNeeds: 0,
};

// In the last case five suggestions apply. The need published to other clubs has the lowest
// priority, 70, and is cut by the limit of four.
test.each([
  [{}, 'matchs', 'bourse-ready', 'vue du jour'],
  [
    { teamsCount: 0, teamsWithoutCoach: 2 },
    'create-team,matchs',
    'first-team',
    'Créer la première équipe (catégorie + coach)',
  ],
  [{ openInternalNeeds: 2 }, 'bourse-needs,matchs', 'match-vivier', '2 besoins ouverts sur le vivier'],
  [
    { playersCount: 0, pendingMemberships: 3, teamsWithoutCoach: 1, openInternalNeeds: 1, openExternalNeeds: 1 },
    'pending-members,assign-coach,bourse-needs,matchs',
    'validate-members,coach-gap,match-vivier,invite-players',
    '3 demandes à valider',
  ],
])('a club with %j', (counts, priorities, suggestions, headline) => {
  const briefing = buildClubAiBriefing({ ...CALM, ...counts });
  const ids = (items: { id: string }[]) => items.map(({ id }) => id).join();
  expect([ids(briefing.priorities), ids(briefing.suggestions), briefing.headline]).toEqual([
    priorities,
    suggestions,
    `FC Lyon · ${headline}`,
  ]);
});
