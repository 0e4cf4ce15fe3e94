/*
 * Checks which suggestions the rules let through for two contexts, and how a list of them becomes
 * dated notices.
 */
import { buildParentGuideTips, type ParentGuideContext, tipsToGuideNotifications } from './parentAiGuideService';

test.each<[string, ParentGuideContext, string]>([
  ['no child', {}, 'child-overview parent-role parent-supporter action-link action-first-link'],
  [
    'a busy child',
    { childrenCount: 1, alerts: ['Limite'], hasNextEvent: true, screenTimeNearLimit: true, pendingContacts: 2 },
    'child-overview child-alerts child-next-event child-screen-time parent-role parent-supporter action-link action-contacts',
  ],
])('the suggestions for %s', (_, context, ids) => {
  expect(
    buildParentGuideTips(context)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
  // A name made of blanks counts as no name, so the first title falls back to the general wording
  // in both cases.
  expect(buildParentGuideTips({ ...context, childName: ' ' })[0]?.title).toBe('Suivre votre enfant');
});

test('as notices, the suggestions keep their order', () => {
  const notices = tipsToGuideNotifications(buildParentGuideTips().slice(0, 2), new Date('2026-03-05T17:00:00Z'));
  // Place 0 keeps the given time and place 1 is dated 1000 ms earlier, hence 16:59:59.
  expect(notices).toMatchObject([
    { id: 'guide_child-overview', title: '[Guide] Suivre votre enfant', createdAtIso: '2026-03-05T17:00:00.000Z' },
    { createdAtIso: '2026-03-05T16:59:59.000Z' },
  ]);
});
