/*
 * Gives money to club funding goals through `sponsorsService` and compares what the backend then
 * holds. A gift writes a receipt and raises the goal's total in one transaction, so many tests
 * check both: the total through `raised`, the receipts through `amountsIn`. The tests share one
 * kit, and several store a goal under the id `g` with a chosen total and target. The rest covers
 * what happens around a gift: lost answers, corrections, closing, and the lists in which a goal
 * appears.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { APPROVED, storeGoal } from '@tests/market';
import { loseNextAnswer } from '@tests/requests';
import { sponsorsService } from './sponsorsService';

const kit = startKit();
// Takes the spies on `console.warn` and `fetch` off again, even after a test that failed halfway.
afterEach(() => jest.restoreAllMocks());

const TOO_MUCH = 'Montant supérieur à l’objectif restant';
/**
 * Reads the stored record itself, so a wrong total can't be hidden by the service's own reading.
 */
const raised = (id = 'g') => kit.backend.records.get(`club_funding_goals/${id}`)?.raised_amount_eur;
const amountsIn = (path: string) => kit.backend.records.list(path).map(({ data }) => data.amount_eur);

test('a club opens a goal, a sponsor and a member give, and only the sponsor’s gift is a contribution', async () => {
  const [coach, player] = [await kit.phone('coach', inClub('lyon')), await kit.phone('player')];
  const draft = { club_id: 'lyon', title: 'Minibus', description: '', target_amount_eur: 1000 };
  const id = await coach.run(() => sponsorsService.createFundingGoal(draft));
  const { uid } = await kit.signIn('sponsor', APPROVED);
  // With a uid the receipt goes to `sponsor_contributions`; without one, as in the next call, it
  // goes to the goal's own `gifts`.
  await sponsorsService.contributeToGoal(id, 900, uid);
  await player.run(() => sponsorsService.contributeToGoal(id, 12.5));

  expect((await sponsorsService.readOpenGoals()).rows).toEqual([{ ...draft, id, raised_amount_eur: 912.5 }]);
  expect(await sponsorsService.readRaisedTotal()).toBe(912.5);
  expect(await sponsorsService.listContributions(uid)).toMatchObject([
    { goal_id: id, goal_title: 'Minibus', amount_eur: 900 },
  ]);
  expect(amountsIn('sponsor_contributions')).toEqual([900]);
  expect(amountsIn(`club_funding_goals/${id}/gifts`)).toEqual([12.5]);
});

// A gift may fill a goal exactly. Sums are made in cents: 0.1 + 0.2 in euros would exceed 0.3, but
// 10 + 20 is 30. 1.005 * 100 comes out just under 100.5 in floating point, yet has to round to 101
// cents.
test.each([
  [900, 1000, 100, 1000],
  [0.1, 0.3, 0.2, 0.3],
  [0.1 + 0.2, 1, 0.7, 1],
  [0, 10, 1.005, 1.01],
])('%d of %d takes %d and comes to %d', async (before, target, amount, after) => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  storeGoal(kit, 'g', before, target);
  await sponsorsService.contributeToGoal('g', amount, uid);
  expect(raised()).toBe(after);
});

// 90000 + 10001 cents is one more than the goal of 100000. 0.004 euros rounds to 0 cents and is
// refused like 0 itself, before any transaction starts.
test.each<[string, number, string]>([
  ['g', 100.01, TOO_MUCH],
  ['gone', 10, 'Objectif introuvable'],
  ...[0, -5, 0.004, Number.NaN, Number.POSITIVE_INFINITY].map((amount): [string, number, string] => [
    'g',
    amount,
    'Montant invalide',
  ]),
])('%s refuses %d: %s', async (id, amount, refusal) => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  storeGoal(kit, 'g', 900, 1000);
  await expect(sponsorsService.contributeToGoal(id, amount, uid)).rejects.toThrow(refusal);
  expect([raised(), amountsIn('sponsor_contributions')]).toEqual([900, []]);
});

// 900 + 40 + 40 makes 980, and a third 40 would make 1020. Whoever comes last must therefore be
// checked against the new total, not the one first read.
test('of three who give at once, as many get through as the goal has room for', async () => {
  storeGoal(kit, 'g', 900, 1000);
  const sponsors = [
    await kit.phone('sponsor', APPROVED),
    await kit.phone('sponsor', APPROVED),
    await kit.phone('sponsor', APPROVED),
  ];
  const outcomes = await Promise.allSettled(
    sponsors.map(({ uid, run }) => run(() => sponsorsService.contributeToGoal('g', 40, uid))),
  );
  // Gifts that got through become an empty list, which `flatMap` drops, so only the refusals are
  // left.
  expect(outcomes.flatMap(each => (each.status === 'rejected' ? each.reason.message : []))).toEqual([TOO_MUCH]);
  expect([raised(), amountsIn('sponsor_contributions')]).toEqual([980, [40, 40]]);
});

// Both roles are tried because their receipts lie in different places, and the retry must find
// either one to know that the gift has been counted.
test.each(['sponsor', 'player'] as const)('a %s’s gift whose answer gets lost is counted once', async role => {
  const { uid } = await kit.signIn(role, APPROVED);
  storeGoal(kit, 'g', 0, 1000);
  jest.spyOn(console, 'warn').mockImplementation();
  const answer = loseNextAnswer();
  await sponsorsService.contributeToGoal('g', 100, role === 'sponsor' ? uid : undefined);
  // `isLost` proves that an answer really was lost; otherwise the test could pass without any
  // retry.
  expect([answer.isLost, raised()]).toEqual([true, 100]);
});

test('a gift that arrived although it was reported as failed is not added again by the second try', async () => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  storeGoal(kit, 'g', 0, 1000);
  const give = () => sponsorsService.contributeToGoal('g', 100, uid);
  jest.spyOn(console, 'warn').mockImplementation();
  // Kept before the spy is set, because the mock would otherwise call itself.
  const send = globalThis.fetch;
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    // The request really goes out, so the backend stores the gift; only the answer to a commit is
    // swapped for a failure.
    const answer = await send(address, request);
    // A failure after which the client doesn't try again by itself.
    return String(address).includes(':commit') ? new Response('{}', { status: 404 }) : answer;
  });
  await expect(give()).rejects.toThrow('Action impossible. Réessayez.');
  network.mockRestore();

  // The total stays at 100 only if `addWith` hands out the same receipt id as in the failed try,
  // so that `addToGoal` finds the receipt and stops.
  await give();
  expect(raised()).toBe(100);
  // After a success the same amount is a new gift with its own receipt: 100 + 100 = 200.
  await give();
  expect([raised(), amountsIn('sponsor_contributions')]).toEqual([200, [100, 100]]);
});

test('the total stays when the contribution can’t be recorded', async () => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  storeGoal(kit, 'g', 0, 1000);
  // The receipt and the total are written in one transaction, so a refused receipt also holds back
  // the total.
  kit.failWrite('sponsor_contributions');
  await expect(sponsorsService.contributeToGoal('g', 100, uid)).rejects.toThrow('Accès refusé');
  expect(raised()).toBe(0);
});

test('a club finds its goals behind any number of richer ones', async () => {
  // These belong to another club and have all raised more, so a list that was cut off before it
  // was narrowed to the club would miss `a` and `b`.
  for (let n = 0; n < 55; n++) storeGoal(kit, `rich${n}`, 500 + n, 1000, 'paris');
  storeGoal(kit, 'a', 0, 1000);
  storeGoal(kit, 'b', 5, 1000);
  expect(await sponsorsService.listFundingGoalsForClub('lyon')).toMatchObject([{ id: 'b' }, { id: 'a' }]);
});

test('a club corrects its goal down to what is promised, and a closed one takes no more, stays readable, and its givers hear it', async () => {
  const coach = await kit.phone('coach', inClub('lyon'));
  storeGoal(kit, 'g', 900, 1000);
  const terms = { title: 'Car', description: 'Neuf places', target_amount_eur: 950 };
  const correct = (target_amount_eur: number) =>
    coach.run(() => sponsorsService.updateFundingGoal('g', { ...terms, target_amount_eur }));
  // The target may come down to the 900 already promised but not below, so 899 fails and 950
  // passes. The amount is written with a no-break space before the euro sign.
  await expect(correct(899)).rejects.toThrow('900\u00A0€ sont déjà promis : l’objectif ne peut pas être plus bas.');
  await correct(950);
  expect((await sponsorsService.readOpenGoals()).rows).toMatchObject([terms]);

  await coach.run(() => sponsorsService.closeFundingGoal('g'));
  const body = 'La campagne « Car » est clôturée. Votre promesse reste enregistrée.';
  expect(kit.storedIn('push_outbox')).toMatchObject([{ recipient_goal_id: 'g', body }]);
  const { uid } = await kit.signIn('sponsor', APPROVED);
  // Both would be fine on an open goal, since 900 + 10 stays within 950 and a higher target is
  // allowed. Only the closing can explain the refusal.
  for (const change of [() => sponsorsService.contributeToGoal('g', 10, uid), () => correct(2000)])
    await expect(change()).rejects.toThrow('Cette campagne est clôturée.');
  const lists = [(await sponsorsService.readOpenGoals()).rows, await sponsorsService.listFundingGoalsForClub('lyon')];
  expect(lists).toEqual([[], []]);
  expect(await sponsorsService.listFundingGoalsForClub('lyon', true)).toMatchObject([{ raised_amount_eur: 900 }]);
});

test('what is still open comes page by page, the newest first, behind any number of reached goals', async () => {
  for (let n = 0; n < 70; n++) storeGoal(kit, `reached${n}`, 1000, 1000, 'paris', 20);
  for (let n = 10; n < 20; n++) storeGoal(kit, `open${n}`, 5, 1000, 'lyon', n);
  storeGoal(kit, 'new', 0, 1000, 'lyon', 25);
  const read: string[] = [];
  // The first page reads 60 goals, `new` and 59 reached ones, and stops at its limit with one row.
  // The second reads the other 11 reached ones and 9 open ones, which is enough rows. The third
  // finds only `open10` and, being short, has no `next`.
  for (let page = await sponsorsService.readOpenGoals(); ; page = await page.next()) {
    read.push(...page.rows.map(({ id }) => id));
    if (!page.next) break;
  }
  expect(read).toEqual(['new', ...Array.from({ length: 10 }, (_, n) => `open${19 - n}`)]);
});
