/*
 * Exercises the shortlist, the scouting reports and the skill endorsements together with the
 * access rules that guard their records. People sign in through a shared kit, act through the
 * services or directly on Firestore paths, and the results are read back through the services or
 * from the kit's backend. Where a rule is the subject, `allowed` gives the names of the attempts
 * that went through, so an empty list means that everything was refused.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { getDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { emptyScoutAttributes } from '@/core/scoring/scoutReports';
import { scoutingShortlistService } from './scoutingShortlistService';
import { scoutReportsService } from './scoutReportsService';
import { skillEndorsementsService } from './skillEndorsementsService';

const kit = startKit();
/**
 * Membership of a club alone isn't enough for a coach to read scouting; the tests below also try
 * one with is_verified false.
 */
const checkedIn = (club: string) => ({ ...inClub(club), is_verified: true });

test('a shortlisted player keeps the notes of a colleague until somebody rewrites them', async () => {
  const { uid } = await kit.signIn('coach', checkedIn('lyon'));
  expect(await scoutingShortlistService.getEntry('lyon', 'ana')).toBeUndefined();
  await scoutingShortlistService.upsert('lyon', 'ana', uid, { notes: 'Vive', scouting_score: 71 });
  // A second person on another device, whose calls go through `run` so that they are made under
  // that person's account.
  const colleague = await kit.phone('coach', checkedIn('lyon'));
  // Notes are left out here, so upsert falls back to those it reads in its transaction. The score
  // and staff_uid are replaced: 71 becomes 74, and the entry now names the colleague.
  await colleague.run(() => scoutingShortlistService.upsert('lyon', 'ana', colleague.uid, { scouting_score: 74 }));
  const entry = { player_uid: 'ana', staff_uid: colleague.uid, notes: 'Vive', scouting_score: 74 };
  expect(await scoutingShortlistService.listByClub('lyon')).toMatchObject([entry]);
  await scoutingShortlistService.remove('lyon', 'ana');
  expect(await scoutingShortlistService.getEntry('lyon', 'ana')).toBeUndefined();
});

test('a report holds the average and the recommendation, and is listed for its player', async () => {
  const { uid } = await kit.signIn('coach', checkedIn('lyon'));
  // The sum is 25, and 25 / 6 is about 4.17, which is stored as 4.2. An attribute beyond the sixth
  // would get 1 and pull the average down to 26 / 7, about 3.7.
  const ratings = [5, 4, 4, 4, 4, 4];
  const id = await scoutReportsService.create({
    clubId: 'lyon',
    playerUid: 'ana',
    authorUid: uid,
    title: ' ',
    attributes: emptyScoutAttributes().map((attribute, place) => ({ ...attribute, rating: ratings[place] ?? 1 })),
    summary: ' Très bonne lecture du jeu. ',
    opportunityBand: 'strong',
    opportunityScore: 72,
    recommendation: 'monitor',
  });
  // Sends the recommendation alone. The title, summary, rating and snapshot expected below show
  // that the other fields survive the update.
  await scoutReportsService.updateSummary('lyon', id, uid, { recommendation: 'trial' });
  expect(await scoutReportsService.listForPlayer('lyon', 'eva')).toEqual([]);
  expect(await scoutReportsService.listForPlayer('lyon', 'ana')).toMatchObject([
    {
      title: 'Rapport de scouting',
      summary: 'Très bonne lecture du jeu.',
      overall_rating: 4.2,
      recommendation: 'trial',
      opportunity_score_snapshot: 72,
    },
  ]);
});

test('only the club’s checked staff see its scouting', async () => {
  // Both records are put straight into the backend, so the test depends on no service and no
  // writer's rights, only on who may read.
  kit.backend.records.set('club_shortlists/lyon/players/ana', { staff_uid: 'x', notes: '' });
  kit.backend.records.set('club_scout_reports/lyon/reports/r', { player_uid: 'ana', author_uid: 'x' });
  // Each reader differs from the checked coach in one respect: the verification, the club or the
  // role. The keys serve as labels in the comparison below.
  const readers = {
    'checked coach': ['coach', checkedIn('lyon')],
    'unchecked coach': ['coach', { ...inClub('lyon'), is_verified: false }],
    'coach of another club': ['coach', checkedIn('paris')],
    'player of the club': ['player', inClub('lyon')],
  } as const;
  for (const [name, [role, over]] of Object.entries(readers)) {
    await kit.signIn(role, over);
    // The name stands on both sides so that a failed comparison shows which reader it was about.
    expect([
      name,
      await allowed({
        entry: () => getDoc(at('club_shortlists/lyon/players/ana')),
        reports: () => list('club_scout_reports/lyon/reports'),
      }),
    ]).toEqual([name, name === 'checked coach' ? ['entry', 'reports'] : []]);
  }
});

test('endorsements are counted by skill, once for each person', async () => {
  const player = await kit.person('player');
  const vote = (endorser_uid: string, skill: 'pace' | 'vision') =>
    skillEndorsementsService.endorse({
      endorser_uid,
      endorser_name: nameOf(endorser_uid),
      endorsed_uid: player.uid,
      skill,
    });
  // Declared after `vote`, which is fine because vote runs only later. The name comes from the
  // endorser's own account, since the rules refuse any other.
  const nameOf = (uid: string) => String(kit.backend.records.get(`users/${uid}`)?.display_name);
  const mate = await kit.phone('player');
  await mate.run(() => vote(mate.uid, 'pace'));
  const { uid } = await kit.signIn('coach');
  await vote(uid, 'pace');
  // The same endorser, player and skill give the same record id, so this adds nothing: pace stays
  // at 2, one from the mate and one from the coach.
  await vote(uid, 'pace'); // from a second phone
  await vote(uid, 'vision');
  expect(await skillEndorsementsService.countsForPlayer(player.uid)).toMatchObject({ pace: 2, vision: 1, passing: 0 });
  expect(await skillEndorsementsService.listEndorsed(uid, player.uid)).toEqual(['pace', 'vision']);
  await skillEndorsementsService.revoke(uid, player.uid, 'pace');
  // Taking back what is already gone must resolve quietly and leave the mate's endorsement, hence
  // a pace of 1 afterwards.
  await skillEndorsementsService.revoke(uid, player.uid, 'pace');
  expect(await skillEndorsementsService.countsForPlayer(player.uid)).toMatchObject({ pace: 1, vision: 1 });
  await expect(vote(player.uid, 'pace')).rejects.toThrow('Impossible de s’auto-endosser');
});

// Both accounts have an empty club id. Two empty ids are equal, and a rule that merely compared
// them would take these strangers for members of one club.
test('a child without a club isn’t endorsed by strangers who have none either', async () => {
  const child = await kit.person('player', { profile: { club_id: '', age: 12 } });
  const { uid } = await kit.signIn('player', inClub(''));
  const endorser_name = String(kit.backend.records.get(`users/${uid}`)?.display_name);
  const vote = { endorser_uid: uid, endorser_name, endorsed_uid: child.uid, skill: 'pace' } as const;
  expect(await allowed({ vote: () => skillEndorsementsService.endorse(vote) })).toEqual([]);
});

test('a child is endorsed by their own club and by checked staff, under everybody’s own name', async () => {
  const child = await kit.person('player', { ...inClub('lyon'), profile: { club_id: 'lyon', age: 12 } });
  const vote = (uid: string, over: object = {}) => {
    const endorser_name = kit.backend.records.get(`users/${uid}`)?.display_name;
    const fields = { endorser_uid: uid, endorser_name, endorsed_uid: child.uid, skill: 'pace', club_id: null };
    // Written directly rather than through endorse, so that the rules alone decide. The id has the
    // form that the service builds, and `over` comes last so that a case can falsify a field.
    return setDoc(at(`skill_endorsements/${uid}_${child.uid}_pace`), {
      ...fields,
      created_at: serverTimestamp(),
      ...over,
    });
  };
  // Role, account, falsified fields, and whether the vote passes. A player of the same club may
  // vote, but not under a false name; a coach from another club may only when verified; a
  // supporter may not, even in the same club.
  const expected: [string, object, object, boolean][] = [
    ['player', inClub('lyon'), {}, true],
    ['player', inClub('lyon'), { endorser_name: 'Tu es nul' }, false],
    ['player', inClub('paris'), {}, false],
    ['coach', { ...inClub('paris'), is_verified: false }, {}, false],
    ['coach', checkedIn('paris'), {}, true],
    ['supporter', inClub('lyon'), {}, false],
  ];
  for (const [role, account, over, isAllowed] of expected) {
    // The table widens the role to string, so the cast is there for the type checker only; the
    // real role is still passed.
    const { uid } = await kit.signIn(role as 'player', { ...account });
    const names = await allowed({ vote: () => vote(uid, over) });
    expect([role, account, over, names]).toEqual([role, account, over, isAllowed ? ['vote'] : []]);
  }
});
