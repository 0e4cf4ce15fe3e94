/** What players, parents and supporters press, and when something takes place, is in the language that they chose. */
import { render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { getTabShortLabel } from '@/core/lines/tabLabels';
import { AnswerRow } from '@/features/events/components/AnswerRow';
import { LateReportControl } from '@/features/events/LateReportControl';
import { getProfileChapters } from '@/features/profile/home/profileChapters';
import { formatDate, formatDateForOthers } from '@/i18n/format';
import { LocaleProvider, useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import { PARENT_MENU_TOOLS, PARENT_PRIMARY_TABS, parentNavIn } from '@/kits/parent/parentNav';
import { getJoueurGameTabLabel } from '@/navigation/gameTabs';
import { AMATEUR_PLAYER_SHELL_TABS, SUPPORTER_SHELL_TABS } from '@/navigation/mainTabs';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { confirm } from '@/platform/dialog';
import { fakeDialogs } from '@/platform/dialog.fake';
import { buildJoueurPlusMenuItems } from '@/poles/player/hub/plusMenu';
import { ownRsvpStatusIn } from '@/services/events/eventLabels';

// Both fakes are shared by the whole file, so a language or a dialog left behind would reach the
// next test.
afterEach(() => {
  fakeDeviceStore.reset();
  fakeDialogs.reset();
});

/**
 * Months count from zero, so 2 is March. The date is built in local time, which keeps 18:05 the
 * same in every time zone, and the minute 5 shows that it is padded.
 */
const SATURDAY = new Date(2026, 2, 14, 18, 5);

/**
 * Many labels come from plain functions that take `t`. Calling them inside a component lets `t`
 * come from the `LocaleProvider` around it, and a change of language renders them again.
 */
function Words({ of }: { of: (t: Translate) => string[] }) {
  const { t } = useTranslation();
  return <Text>{of(t).join(' · ')}</Text>;
}
const words = (of: (t: Translate) => string[]) => <Words of={of} />;

/**
 * Takes each text with at least one visible character, in the order of the tree, and joins them
 * with the separator that `Words` uses. Components and label lists can thus be compared with the
 * same kind of string.
 */
const shownTexts = () =>
  screen
    .getAllByText(/\S/)
    .map(({ props }) => props.children)
    .join(' · ');

/**
 * Nobody answers the question, so its promise isn't awaited. No label is given for the way out, so
 * it has to follow the chosen language. `waitFor` may call this several times, and `at(-1)` takes
 * the newest dialog.
 */
function cancelButton(): string | undefined {
  void confirm({ title: 'Quitter ?', confirm: 'Quitter' });
  return fakeDialogs.shown.at(-1)?.buttons[0]?.label;
}

// Each row holds a name, a page, its words in French and in English, and possibly another way to
// read them. Only the last row needs one, because its word is in a dialog and not on the page.
test.each<[string, ReactElement, french: string, english: string, read?: () => string | undefined]>([
  [
    'the answers to a convocation',
    <AnswerRow key="answers" onChoose={jest.fn()} />,
    'Oui · Peut-être · Non',
    'Yes · Maybe · No',
  ],
  [
    'a parent’s report of a lateness',
    <LateReportControl key="late" reportedByParent eventId="match" playerUid="lea" />,
    'Enfant en retard · Je suis en retard pour le récupérer',
    'Child running late · I’m late to pick them up',
  ],
  [
    'how an answer stands',
    words(t => [ownRsvpStatusIn(t), ownRsvpStatusIn(t, 'yes'), ownRsvpStatusIn(t, 'late_unknown')]),
    'À confirmer · Présent · Retard (durée inconnue)',
    'To be confirmed · Going · Late (time unknown)',
  ],
  [
    'the players’ dock',
    words(t => AMATEUR_PLAYER_SHELL_TABS.map(tab => getJoueurGameTabLabel(tab, 'adult', t))),
    'ACCUEIL · MATCHS · SAISON · PROFIL · PLUS',
    'HOME · MATCHES · SEASON · PROFILE · MORE',
  ],
  [
    'the players’ menu',
    words(t => buildJoueurPlusMenuItems({ t, visibleTabs: ['messages'] }).map(({ label }) => label)),
    'MESSAGES · Entraînement · Mon Coach IA · Coach humain · Fil · Aide',
    'MESSAGES · Training · My AI coach · Human coach · Feed · Help',
  ],
  [
    'the chapters of a player’s profile',
    words(t => getProfileChapters('player', t).map(({ label }) => label)),
    'COMPTE · VITRINE · ACTIVITÉ · RÉGLAGES',
    'ACCOUNT · SHOWCASE · ACTIVITY · SETTINGS',
  ],
  [
    'the parents’ bar',
    words(t => parentNavIn(t, PARENT_PRIMARY_TABS).map(({ label }) => label)),
    'Accueil · Enfant · Guide IA · Menu · Profil',
    'Home · Child · AI guide · Menu · Profile',
  ],
  [
    'the parents’ menu',
    words(t => parentNavIn(t, PARENT_MENU_TOOLS).map(({ label }) => label)),
    'Messages · Agenda · Annonces du club · Trajet',
    'Messages · Schedule · Club announcements · Trip',
  ],
  [
    'the supporters’ bar',
    words(t => SUPPORTER_SHELL_TABS.map(tab => getTabShortLabel(tab, 'supporter', 'supporter', t))),
    'Accueil · Matchs · Compét. · Clubs · Vidéos · Profil',
    'Home · Matches · Comps · Clubs · Videos · Profile',
  ],
  [
    'a date; what forms read back and others receive stays French',
    words(() => [
      formatDate(SATURDAY, 'longWeekday'),
      formatDate(SATURDAY, 'numeric'),
      formatDate(SATURDAY, 'time'),
      formatDateForOthers(SATURDAY, 'weekday'),
    ]),
    'samedi 14 mars · 14/03/2026 · 18:05 · sam. 14 mars',
    'Saturday 14 March · 14/03/2026 · 18:05 · sam. 14 mars',
  ],
  ['the way out of a question', <Text key="page">…</Text>, 'Annuler', 'Cancel', cancelButton],
])('%s', async (_what, page, french, english, read = shownTexts) => {
  // The same element is mounted once for each language, so a text that ignores the choice fails in
  // one of the two rounds.
  for (const [code, expected] of [
    ['fr', french],
    ['en', english],
  ] as const) {
    // Has to be stored before the render, as the provider takes the language from the device.
    fakeDeviceStore.texts.set('korvel_locale_v1', code);
    const { unmount } = render(page, { wrapper: LocaleProvider });
    // The stored language may arrive after the first render, so the words are read again until
    // they match.
    await waitFor(() => expect(read()).toBe(expected));
    // Ends this provider before the stored language changes, so each round starts from a fresh
    // mount.
    unmount();
  }
});
