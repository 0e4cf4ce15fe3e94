/*
 * Checks the CV's HTML as text, from a made-up account through both builders, and then what
 * reaches the printer. Printer and dialogs are fakes, so the last test can see the printed
 * document and that no message was shown.
 */
import { userOf } from '@tests/people';
import { fakeDialogs } from '@/platform/dialog.fake';
import { fakePrinter } from '@/platform/print.fake';
import { buildPlayerCvFromUser, buildPlayerCvHtml, openPlayerCv } from './playerCv';

const htmlOf = (account: Record<string, unknown>) =>
  buildPlayerCvHtml(buildPlayerCvFromUser(userOf('player', account)));

test('says what is known, and nothing about the season without figures', () => {
  const bare = htmlOf({ city: '', profile: { age: undefined, season_stats: { matches: 0, goals: 0, assists: 0 } } });
  expect(bare).toContain('<div>Joueur</div>');
  expect(bare).toContain('Profil Korvel. Complétez votre bio dans l’application.');
  // Town, foot, age and build: one placeholder for each of the four cards.
  expect(bare.match(/<strong>…<\/strong>/g)).toHaveLength(4);
  expect(bare).not.toContain('Statistiques saison');

  const profile = { position: 'Milieu', level: 'R1', age: 0, weight_kg: 70, cv_headline: ' Capitaine ', bio: 'Bio' };
  const full = htmlOf({ city: '', department: '69', profile: { ...profile, season_stats: { goals: 1 } } });
  // An age of 0 is printed, as only undefined counts as unknown, and a single goal is enough to
  // bring up the season's figures.
  for (const text of ['Milieu · R1', '… (69)', '0 ans', '… · 70 kg', '>Capitaine<', 'Statistiques saison'])
    expect(full).toContain(text);
});

test('prints names as text', async () => {
  const typed = '<img src=x> & "Léa"';
  const player = userOf('player', { display_name: typed, profile: { achievements: [typed] } });
  await openPlayerCv(player);
  // Four pieces mean that the escaped text occurs three times: in the title, in the heading and in
  // the list of achievements.
  expect(fakePrinter.documents[0]?.split('&lt;img src=x&gt; &amp; &quot;Léa&quot;')).toHaveLength(4);
  expect(fakePrinter.documents[0]).not.toContain('<img');
  expect(fakeDialogs.shown).toEqual([]);
});
