/*
 * Checks the texts and choices that a coach gets from the records: the analysis of a played match,
 * the training plan, the priorities, the team's summary and the insights on one player. Everything
 * hangs on one fixed noon: the helpers place events by hours before or after it, and the functions
 * that depend on the time get it as an argument, so results do not change with the day of the run.
 * The helpers build small records that each test overrides. Many checks use `toMatchObject`, which
 * ignores further properties of an object but compares arrays at their full length.
 */
import { eventOf, inMinutes } from '@tests/events';
import { coachEvaluationFromFirestore } from '@/core/records/coachEvaluation';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { CoachAiInput } from './coachAiInput';
import { buildCoachAiStrategy, buildCoachAiTeamOverview } from './coachAiInsights';
import { buildCoachAiNowActions } from './coachAiNowActions';
import {
  buildCoachComposedPlan,
  coachArchetypeLabel,
  defaultRecommendedSessionStart,
  formatRecommendedSessionNotes,
  resolveCoachCalendarContext,
} from './coachComposedPlan';
import { autofillCoachPitchLineup, emptyCoachPitchLineup } from './coachPitchLineup';
import { buildCoachPlayerAiInsights } from './coachPlayerInsights';
import { buildCoachAiSuggestions, buildCoachPortalPriorities } from './coachPriorities';
import { buildPostMatchAnalysis, listRecentPostMatchAnalyses } from './postMatchAnalysis';

/**
 * Passed on wherever a function would otherwise take the current time.
 */
const NOON = new Date('2026-03-14T12:00:00Z');

/** An event that starts so many hours from noon. */
const at = (hours: number, event_type = 'training', stored = {}): TeamEvent => ({
  ...eventOf({ event_type, title: event_type, starts_at: inMinutes(hours * 60, NOON), ...stored }),
  id: `${event_type} ${hours}`,
});
/**
 * Uids are p0, p1 and so on, the same as in `squad`, so answers, sheets, check-ins and members
 * built with the same count belong to the same players.
 */
const answers = (count: number, answer = 'yes') =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`p${index}`, answer]));
const squad = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ uid: `p${index}`, display_name: `Joueur ${index}` }));
/**
 * Goes through the Firestore reader instead of building the record by hand, so the conversion of
 * the ratings is tested along with the texts.
 */
const evaluation = (player_uid: string, ratings: object, over = {}) =>
  coachEvaluationFromFirestore('e', { player_uid, player_name: player_uid, ratings, ...over });
/**
 * Two members and a club are the default, so that a test which leaves them out does not end up
 * with the answers meant for an empty squad or a missing club.
 */
const input = (over: Partial<CoachAiInput> = {}): CoachAiInput => ({
  events: [],
  members: squad(2),
  hasClub: true,
  ...over,
});

describe('a played match', () => {
  // Three hours before noon unless told otherwise, so the match counts as played.
  const analyse = (stored: object, hours = -3) => buildPostMatchAnalysis(at(hours, 'friendly', stored), [], [], NOON);
  const live = (home_score: number, away_score: number) => ({
    live_state: { status: 'finished', home_score, away_score, opponent_name: 'Bron' },
  });
  // All eleven get the same rating, so the team's mean equals it, and only p1 gets goals and
  // cards. Spreading `false` adds nothing for the other ten.
  const sheet = (rating: number, goals: number, yellow_cards = 0) =>
    Object.fromEntries(
      squad(11).map(({ uid }, index) => [
        uid,
        { player_name: uid, rating, ...(index === 1 && { goals, yellow_cards }) },
      ]),
    );

  it('is told from its score and its sheet', () => {
    // With ratings equal at 7.2, the three goals are what sets p1 apart as the best player.
    expect(
      analyse({ ...live(3, 1), player_match_stats: sheet(7.2, 3), match_report_finalized_at: NOON }),
    ).toMatchObject({
      level: 'ready',
      scoreLabel: '3 – 1 vs Bron',
      positives: [
        'Victoire 3 – 1 vs Bron : domination au tableau.',
        '3 buts inscrits par l’effectif.',
        'Bonne performance collective (note moy. 7.2/10).',
        'Discipline exemplaire (aucun carton).',
      ],
      improvements: [],
      mvp: { uid: 'p1', reason: 'note 7.2/10 · 3 buts' },
      nextMatchRecommendation: 'Capitalisez sur cette dynamique : conservez le XI type et le pressing.',
      videoNote: 'Aucune vidéo disponible pour « friendly ».',
    });
    // The opposite case: lost, no goal, a low mean and three cards, so each remark moves to the
    // improvements. The report is not finalized here, and the expected level is 'partial'.
    expect(analyse({ ...live(0, 2), player_match_stats: sheet(5, 0, 3) })).toMatchObject({
      level: 'partial',
      positives: [],
      improvements: [
        'Défaite 0 – 2 vs Bron : analyser les phases clés.',
        'Finition à travailler : 0 but marqué sur la feuille.',
        'Niveau collectif en baisse (note moy. 5.0/10).',
        '3 cartons : discipline à renforcer.',
      ],
      nextMatchRecommendation: 'Prochaine séance : finition et jeu dans le dernier tiers.',
    });
    // A finalized report is enough for an analysis to exist, even with neither a score nor a
    // sheet; its level is then 'none'.
    expect(analyse({ match_report_finalized_at: NOON })).toMatchObject({
      level: 'none',
      improvements: ['Feuille joueur incomplète : ajoutez notes et stats pour affiner l’analyse.'],
      mvp: null,
    });
  });

  it('has no score when only the opponent was noted before it', () => {
    const live_state = { status: 'scheduled', opponent_name: 'Bron', home_score: 0, away_score: 0 };
    // The stored 0 and 0 must not read as a goalless draw while the match is still 'scheduled'.
    // One goal and a mean of 6.5 are not enough for a praise either, so the discipline is the sole
    // positive.
    expect(analyse({ live_state, player_match_stats: sheet(6.5, 1) })).toMatchObject({
      scoreLabel: null,
      positives: ['Discipline exemplaire (aucun carton).'],
    });
  });

  it('is left out before it is played, and as long as nothing is known of it', () => {
    // The first match is over but has nothing recorded; the second has a score but starts two
    // hours after noon.
    expect([analyse({}), analyse(live(1, 0), 2)]).toEqual([null, null]);
    // Handed over from the oldest to the newest, so the expected order cannot come from the input
    // by chance.
    const played = [-10, -20, -30].map(hours => at(hours, 'friendly', live(1, 0)));
    // The match at -5 has no record, so it is skipped and does not use up one of the two results
    // asked for.
    const recent = listRecentPostMatchAnalyses([at(-5, 'friendly'), ...played.reverse()], [], 2, [], NOON);
    expect(recent.map(({ eventId }) => eventId)).toEqual(['friendly -10', 'friendly -20']);
  });
});

describe('the plan', () => {
  // A goal without any rating.
  const sheets = { player_match_stats: { p0: { goals: 1 } } };
  // Fatigue of 8 for p0, p1 and p2; the test below takes the first few of them.
  const tired = Object.fromEntries(squad(3).map(({ uid }) => [uid, { fatigue: 8 }]));

  // Several rows sit on both sides of a limit: a match 47 hours ago still calls for recovery, one
  // 48 hours ago no longer does. In the 'cup' row the word only goes into the id, because the
  // stored `event_type` overrides it; there the opponent bears the event's own title and so does
  // not count as a known one.
  it.each<[string, TeamEvent[], string, string]>([
    ['nothing to come', [at(5, 'meeting')], 'empty', 'none'],
    ['a match and a training at once', [at(24), at(24, 'friendly')], 'activation', 'high'],
    ['a match in two days', [at(48, 'friendly')], 'tactical_brief', 'low'],
    ['a match next week', [at(200, 'friendly')], 'tactical_brief', 'none'],
    ['a known opponent', [at(48, 'friendly', { live_state: { opponent_name: 'Bron' } })], 'opponent_focus', 'low'],
    [
      'an opponent named like the match',
      [at(48, 'cup', { event_type: 'tournament', title: 'Bron', live_state: { opponent_name: 'Bron' } })],
      'tactical_brief',
      'low',
    ],
    ['a match yesterday', [at(-47, 'friendly'), at(20)], 'recovery', 'high'],
    ['a match two days ago', [at(-48, 'friendly'), at(20)], 'collective', 'none'],
    ['a match after the training', [at(20), at(60, 'friendly')], 'tactical', 'none'],
    [
      'a sheet without a goal',
      [at(-60, 'friendly', { player_match_stats: { p0: { rating: 6 } } }), at(20)],
      'technical',
      'low',
    ],
    ['a sheet that says little', [at(-60, 'friendly', sheets), at(20)], 'physical', 'low'],
  ])('for %s', (_, events, archetype, dataConfidence) => {
    expect(buildCoachComposedPlan(input({ events }), NOON)).toMatchObject({ archetype, dataConfidence });
  });

  it('spares a tired squad', () => {
    // Without check-ins that weigh, this training before a match gives a tactical plan, so any
    // change comes from the tired players.
    const plan = (checkins: number, over = {}) => {
      const wellnessByUid = Object.fromEntries(Object.entries(tired).slice(0, checkins));
      const { archetype, difficulty } = buildCoachComposedPlan(
        { ...input({ events: [at(20), at(60, 'friendly')], members: squad(3), wellnessByUid }), ...over },
        NOON,
      );
      return [archetype, difficulty];
    };
    // One tired player of three leaves the plan as it was; from two on it turns to recovery and
    // gets easier.
    expect([plan(1), plan(2), plan(3)]).toEqual([
      ['tactical', 'difficile'],
      ['recovery', 'facile'],
      ['recovery', 'facile'],
    ]);
    // Aimed at the match instead of the training, the plan stays a briefing although all three are
    // tired.
    expect(plan(3, { targetEvent: at(60, 'friendly') })).toEqual(['tactical_brief', 'moyen']);
  });

  it('counts who comes, else the members', () => {
    // The match comes first but has no answers. The nine on the training say 'late_unknown', which
    // has to count as coming.
    const events = [at(20, 'friendly'), at(40, 'training', { rsvps: answers(9, 'late_unknown') })];
    const countOf = (over: Partial<CoachAiInput>) => buildCoachComposedPlan(input(over), NOON).playerCount;
    // Without events the number of members stands in, and an empty squad gives undefined rather
    // than 0.
    expect([countOf({ events }), countOf({ members: squad(14) }), countOf({ members: [] })]).toEqual([
      9,
      14,
      undefined,
    ]);
  });

  it('reads as the notes of a session', () => {
    const recovery = buildCoachComposedPlan(input({ events: [at(-20, 'friendly'), at(20)] }), NOON);
    // The match lies 20 hours before noon and the training 20 hours after it. The notes count from
    // noon, hence "il y a 20 h" and not 40.
    expect(recovery).toMatchObject({ title: 'Entraînement · Récupération · 70 min', totalMinutes: 70 });
    // The empty string is the blank line between the heading and the blocks. Equipment stands in
    // brackets, and a block without any has no brackets.
    expect(formatRecommendedSessionNotes(recovery).split('\n').slice(0, 6)).toEqual([
      'Entraînement',
      'Focus : Récupération active',
      'Match il y a 20 h · séance de récupération active.',
      '',
      '• Échauffement (10 min) : Marche + mobilité articulaire',
      '• Circuit léger (15 min) : Technique à faible intensité [Ballons]',
    ]);
    const empty = buildCoachComposedPlan(input(), NOON);
    // The steps of an empty plan show no minutes. The `$` has no multiline flag, so this step must
    // also end the notes.
    expect(formatRecommendedSessionNotes(empty)).toMatch(/• Étape 2 : Ou convoquer un match dans Matchs$/);
    expect([coachArchetypeLabel(recovery), coachArchetypeLabel(empty)]).toEqual(['Récupération', 'Entraînement']);
  });

  it('is proposed for the next evening, but not for a Sunday’s', () => {
    // Built from local parts, so the test holds in any time zone. Months count from 0: this is
    // Saturday 14 March at 16:00. The next evening would be Sunday the 15th, so Monday the 16th at
    // 18:30 is expected.
    const saturday = new Date(2026, 2, 14, 16);
    expect(defaultRecommendedSessionStart(saturday)).toEqual(new Date(2026, 2, 16, 18, 30));
    // An event that starts at this very moment is no longer one to come.
    expect(resolveCoachCalendarContext([at(0)], NOON).primaryEvent).toBeNull();
  });
});

describe('the priorities', () => {
  // A club with nothing in it; each row changes just the counts it is about.
  const counts = { hasClub: true, membersCount: 0, upcomingEvents: 0, pendingConvocations: 0 };
  // The ids are compared in order, so the rows also pin the priorities: three awaited answers put
  // 'convoc' (95) between 'invite-roster' (96) and 'first-session' (94).
  it.each([
    [{ hasClub: false }, ['join-club']],
    [{}, ['invite-roster', 'first-session', 'team-mgmt']],
    [{ pendingConvocations: 3 }, ['invite-roster', 'convoc', 'first-session', 'team-mgmt']],
    [{ membersCount: 9, upcomingEvents: 2 }, ['events', 'team-mgmt']],
  ])('with %j are %j', (over, ids) => {
    expect(buildCoachPortalPriorities({ ...counts, ...over }).map(({ id }) => id)).toEqual(ids);
  });

  // Seven uids, the smallest number of invitees for which the car-pool suggestion can apply.
  const seven = Object.keys(answers(7));
  // In the last row all seven have answered and the squad's size is 0, which rules out the
  // reminder and the thin roster. The car has no number of seats, so a shortage must not be
  // claimed.
  it.each<[string, TeamEvent | undefined, number, string[]]>([
    ['nothing', undefined, 3, ['plan-session']],
    ['a meeting', at(5, 'meeting'), 11, []],
    [
      'a match without answers or cars',
      at(5, 'friendly', { invitee_uids: seven }),
      5,
      ['remind-rsvp', 'squad-select', 'carpool-gap', 'roster-thin'],
    ],
    [
      'cars with unknown seats',
      at(5, 'training', { invitee_uids: seven, rsvps: answers(7), carpool_slots: [{ driver_uid: 'x' }] }),
      0,
      ['training-focus'],
    ],
  ])('suggested for %s are…', (_, next, membersCount, ids) => {
    // The later training is listed first on purpose: taking the first entry instead of the nearest
    // one would add 'training-focus' to the row of the meeting.
    const suggestions = buildCoachAiSuggestions({ events: next ? [at(90), next] : [], membersCount }, NOON);
    expect(suggestions.map(({ id }) => id)).toEqual(ids);
  });

  it('say how many come', () => {
    const detailWith = (confirmed: number) =>
      buildCoachAiSuggestions({ events: [at(5, 'friendly', { rsvps: answers(confirmed) })], membersCount: 0 }, NOON)[0]
        ?.detail;
    // 11 and 10 are the two sides of the limit in `squadDetail`.
    expect(detailWith(11)).toMatch(/^Composition possible \(11 oui\)/);
    expect(detailWith(10)).toMatch(/^Seulement 10 confirmation/);
  });

  it('ask for check-ins when most of the squad is silent, and never name one action twice', () => {
    const idsOf = (over: Partial<CoachAiInput>) => buildCoachAiNowActions(input(over), NOON).map(({ id }) => id);
    const checkins = { p0: {}, p1: {} };
    // Two of six have checked in, so four are silent. In the next case all three are silent, yet
    // so small a squad is not asked.
    expect(idsOf({ members: squad(6), wellnessByUid: checkins })).toContain('add-wellness');
    expect(idsOf({ members: squad(3) })).not.toContain('add-wellness');
    const events = [at(5, 'friendly', { invitee_uids: seven })];
    const lineup = emptyCoachPitchLineup();
    // `toEqual` fixes both order and length, so an id that came twice would fail here.
    expect(idsOf({ events, members: squad(7), lineup })).toEqual([
      'remind-rsvp',
      'complete-lineup',
      'squad-select',
      'carpool-gap',
      'add-wellness',
    ]);
  });
});

describe('the team', () => {
  // A sheet with a single player, so that the means below can be followed by hand.
  const sheet = (uid: string, rating: number, goals = 0) => ({ player_match_stats: { [uid]: { rating, goals } } });

  it('is summed up as far as it is known', () => {
    const overview = (over: Partial<CoachAiInput>) => buildCoachAiTeamOverview(input(over), NOON);
    expect(overview({ hasClub: false })).toMatchObject({ level: 'none', headline: 'Club requis' });
    expect(overview({ members: [] }).emptyCta?.action).toBe('invite-roster');
    // The one invitee has not answered, hence 0 confirmed and 1 awaited.
    expect(overview({ events: [at(5, 'detection', { invitee_uids: ['p0'] })] }).synthesis).toMatch(
      /^Prochain journée détection : « detection » \(0 confirmé, 1 sans réponse\)\. Renseigne/,
    );
    const events = [
      at(-50, 'friendly', sheet('p0', 7, 2)),
      at(-90, 'friendly', sheet('p1', 8)),
      at(9, 'training', { rsvps: answers(2) }),
    ];
    // An overall of 4 reads as 8/10, since ratings without a `ratings_max` are taken out of five.
    // The evaluation of p1 has no marks and is not counted, so the text speaks of one player.
    const evaluations = [evaluation('p0', { overall: 4 }), evaluation('p1', {})];
    // The mean is (7 + 8) / 2 = 7.5, and both goals are p0's. The pain of 5 makes the one alert,
    // and the two answers are those present at the training.
    expect(overview({ events, evaluations, wellnessByUid: { p0: { pain: 5 } } })).toMatchObject({
      synthesis:
        '2 matchs avec feuille, 2 buts marqués, note moyenne 7.5/10, évaluations coach 8/10 (1 joueur), 1 alerte forme, prochain entraînement « training » : 2 présents.',
      metrics: [
        { value: '2' },
        { value: '2' },
        { value: '1' },
        { label: 'Alertes forme' },
        { label: 'Notes coach', value: '1' },
      ],
    });
  });

  it('starts with those who were marked best, then with those on the pitch', () => {
    // p1 gets (8 + 7) / 2 = 7.5 over two matches and p0 6.5 from one.
    const events = [
      at(-50, 'friendly', sheet('p0', 6.5)),
      at(-90, 'friendly', sheet('p1', 8, 1)),
      at(-95, 'friendly', sheet('p1', 7)),
    ];
    // Newest first: p2 counts with 3, that is 6/10, and not with the older 9. p1 has an evaluation
    // too, but the reason expected for p1 comes from the match ratings.
    const evaluations = [
      evaluation('p2', { overall: 3 }),
      evaluation('p2', { overall: 9 }),
      evaluation('p1', { overall: 10 }),
    ];
    const members = squad(9);
    // Nine members for eleven places: p0 to p8 fill the first nine and two stay empty.
    const lineup = autofillCoachPitchLineup(
      emptyCoachPitchLineup(),
      members.map(({ uid }) => uid),
    );
    const strategy = buildCoachAiStrategy(input({ events, evaluations, members, lineup }), NOON);
    expect(strategy).toMatchObject({
      level: 'ready',
      formation: '4-3-3',
      formationDetail: '9 titulaires déjà placés sur le terrain.',
    });
    // Ratings lead in falling order, 7.5, 6.5 and 6, then come players who are merely on the
    // pitch. p0, p1 and p2 stand there too but are not named twice, and the list ends at five
    // although nine are placed.
    expect(strategy.playersToStart.map(({ uid, reason }) => `${uid}: ${reason}`)).toEqual([
      'p1: Note moy. 7.5/10 sur 2 matchs',
      'p0: Note 6.5/10 · 0 but',
      'p2: note générale 6/10',
      'p3: Titulaire dans votre compo enregistrée.',
      'p4: Titulaire dans votre compo enregistrée.',
    ]);
    // Without matches there is no basis for a strategy, but an injured player must still be on the
    // list to watch.
    const unknown = buildCoachAiStrategy(input({ wellnessByUid: { p1: { injured: true } } }), NOON);
    expect(unknown).toMatchObject({ level: 'none', playersToWatch: [{ uid: 'p1' }] });
  });
});

describe('a player', () => {
  // The first rating belongs to the latest match. The events are then reversed, so the trend comes
  // out right only if the insights sort them by date.
  const played = (...ratings: (number | undefined)[]) =>
    ratings
      .map((rating, index) => at(-10 * (index + 1), 'friendly', { player_match_stats: { lea: { rating } } }))
      .reverse();
  const read = (over: Partial<Parameters<typeof buildCoachPlayerAiInsights>[0]>) =>
    buildCoachPlayerAiInsights({ playerUid: 'lea', events: [], evaluations: [], ...over });

  // In the second row the gap between 7.4 and 7 is exactly the limit of 0.4, which still means
  // stable; unrounded floating point would report a rise. The players have no goals or assists, so
  // the trend is the sole bullet.
  it.each([
    [[8, 8, 8, 6, 6], 'Forme en hausse — note récente 8.0/10.'],
    [[7.4, 7.4, 7.4, 7], 'Niveau stable — moyenne 7.4/10 sur les derniers matchs.'],
    [[5, 5, 5, 6], 'Forme en baisse — note récente 5.0/10.'],
    [[6.5], 'Dernière note : 6.5/10.'],
  ])('marked %j: %s', (ratings, bullet) => expect(read({ events: played(...ratings) }).bullets).toEqual([bullet]));

  it('is told from the newest evaluation, the check-in and the note', () => {
    expect(read({})).toMatchObject({ level: 'none', bullets: [] });
    // The player has a match line, so the first hint does not apply, but the line holds nothing to
    // tell and leads to the second one.
    expect(read({ events: played(undefined) }).emptyHint).toMatch(/^Données insuffisantes/);
    // Zoe's evaluation comes first and must be passed over. The maximum of 10 keeps Léa's 4 at
    // 4/10 instead of doubling it.
    const evaluations = [evaluation('zoe', { overall: 9 }), evaluation('lea', { overall: 4 }, { ratings_max: 10 })];
    // The spaces are trimmed before the length is measured, which leaves 121 letters, one too
    // many: 120 are quoted, followed by the ellipsis.
    const { level, bullets } = read({ evaluations, wellness: { recovery: 4 }, note: ` ${'a'.repeat(121)} ` });
    expect([level, ...bullets]).toEqual([
      'ready',
      'Dernière éval coach : note générale 4/10.',
      'Check-in forme : vigilance recommandée avant la prochaine séance.',
      `Note coach : « ${'a'.repeat(120)}… ».`,
    ]);
  });
});
