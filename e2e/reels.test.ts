/** A member's clip, from its upload to the report that takes it down. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { until } from '../tests/until';
import { journey, serveApplication, WIDE } from './browser';
import { phoneOf } from './phones';
import { button, hand, openTab, shownText, signIn } from './steps';

const application = serveApplication();

const CAPTION = 'Cent jongles avant chaque entraînement';
/**
 * The button's name joins the author and the caption, so finding it vouches for both at once.
 */
const reelIn = (page: Page) => button(page, `Karim Benali. ${CAPTION}`);

/** The reels are drawn at random, so there is only the one that is about to be published. */
function removeOthers(): void {
  const { records } = application.backend;
  // Reports go with the reels, so that the ticket awaited later can only come from this journey.
  for (const collection of ['community_reels', 'reel_reports'])
    for (const { id } of records.list(collection)) records.delete(`${collection}/${id}`);
  // The member who will watch has videos in his own profile too. The list is emptied in both
  // copies, `users` and `user_cards`.
  for (const copy of ['users', 'user_cards'])
    records.update(`${copy}/${uid('Samuel Okoye')}`, { 'profile.highlight_video_urls': [] });
}

async function openReels(player: Page): Promise<void> {
  await openTab(player, 'plus');
  await player.getByTestId('menu-row-reels').click();
}

/**
 * Takes one ticket from the operator's list to a stored decision. The list is refreshed first,
 * because the ticket was caused from somebody else's page while this one stood open.
 */
async function decide(operator: Page, ticket: string, answer: string, status: string): Promise<void> {
  await button(operator, 'Rafraîchir').click();
  await operator.getByRole('group', { name: ticket }).getByRole('button', { name: answer }).click();
  await button(operator, 'Confirmer').click();
  // The click returns before the backend has stored anything, so the record itself is awaited; a
  // guest who reloads afterwards then reads the decided state. Index 0 is enough, since
  // `removeOthers` left no other reel.
  await until(() => expect(application.backend.records.list('community_reels')[0]?.data).toMatchObject({ status }));
}

journey('a player’s clip is approved, watched by a guest, reported by a member and taken down', async () => {
  removeOthers();
  const author = await phoneOf(application, 'Karim Benali', 'Joueur');
  await openReels(author);
  await author.getByTestId('reels-upload-open').click();
  await hand(author.getByTestId('reels-upload-pick-video'), 'backend/demo/clips/jongles.mp4');
  await author.getByTestId('reels-upload-caption').fill(CAPTION);
  await author.getByTestId('reels-upload-submit').click();
  await shownText(author, 'Envoyé pour validation').waitFor();

  // The guest looks while the clip still waits for approval, and sees the same text as at the end,
  // when it has been taken down.
  const guest = await application.open();
  await openTab(guest, 'reels');
  await shownText(guest, 'Le foot, image par image.').waitFor();

  const operator = await application.open(WIDE);
  await signIn(operator, 'Joueur', 'admin@korvel.test');
  await operator.getByTestId('admin-nav-support').click();
  await decide(operator, 'Modérer publication · Karim Benali', 'Publier', 'approved');

  await guest.reload();
  await openTab(guest, 'reels');
  await reelIn(guest).waitFor();
  // `%2F` is an encoded slash: the video is served from the author's own folder under
  // `community_reels`.
  expect(await guest.locator('video').getAttribute('src')).toContain(`community_reels%2F${uid('Karim Benali')}`);

  const member = await phoneOf(application, 'Samuel Okoye', 'Joueur');
  await openReels(member);
  await reelIn(member).hover();
  // A long press: the button stays down until the menu entry appears. Letting go earlier would be
  // an ordinary click.
  await member.mouse.down();
  await button(member, 'Signaler').waitFor();
  await member.mouse.up();
  await button(member, 'Signaler').click();
  await shownText(member, /^Ce contenu sera masqué/).waitFor();
  // The first "Signaler" opened the notice about hiding, this one sends the report. The reel then
  // leaves the member's page before any operator has decided.
  await button(member, 'Signaler').click();
  await reelIn(member).waitFor({ state: 'detached' });

  await decide(operator, 'Signalement publication', 'Retirer la vidéo', 'rejected');
  await guest.reload();
  await openTab(guest, 'reels');
  await shownText(guest, 'Le foot, image par image.').waitFor();
});
