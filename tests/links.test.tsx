/** The buttons that name a place open the page of that name. The entries come from the application's own tables. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { foldText } from '@/core/text';
import { openCoachHelpChatbot } from '@/features/assistants/coachHelpOpener';
import { POLE_HELP_CATEGORY_LABELS, type PoleHelpEntry } from '@/features/assistants/help/poleHelp';
import { POLE_HELP_CONTENT } from '@/features/assistants/help/poleHelpContent';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { openAs, PATIENCE_MS } from './arrivals';
import { startKit } from './kit';
import { press } from './session';

const kit = startKit();
jest.setTimeout(600_000);

/** What a word of a button is called on the page that it opens, in shells that have another name for it. */
const ALSO_CALLED: Record<string, readonly string[]> = {
  accueil: ['tableau'],
  calendrier: ['agenda', 'entrainements'],
  certifications: ['profil'],
  compte: ['profil'],
  convocations: ['evenements'],
  effectif: ['equipe'],
  equipe: ['effectif'],
  onglets: ['accueil'],
  visibilite: ['profil'],
};
const SMALL_WORDS = /^(avec|des|les|mes|mon|pour|pro|une|votre)$/;

const wordsOf = (text: string) => (foldText(text).match(/[a-z]{3,}/g) ?? []).filter(word => !SMALL_WORDS.test(word));
/** "équipe" is the same as "équipes", and "messages" as "messagerie". */
const stem = (word: string) => word.replace(/s$/, '').slice(0, 5);

type Item = ReturnType<typeof screen.getByText>;
const textOf = (item: Item): string =>
  item.props.accessibilityLabel ??
  item.children.map((child: Item | string) => (typeof child === 'string' ? child : textOf(child))).join(' ');

/** The headings of the open page, and what is lit in the bars and among its chapters. */
const pageNames = () =>
  [
    screen.queryAllByRole('header'),
    screen.queryAllByRole('tab', { selected: true }),
    screen.queryAllByRole('button', { selected: true }),
  ]
    .flat()
    .map(textOf);

function isNamed(label: string): boolean {
  const names = new Set(pageNames().flatMap(wordsOf).map(stem));
  return wordsOf(label).some(word => [word, ...(ALSO_CALLED[word] ?? [])].some(name => names.has(stem(name))));
}

async function arriveAtPageNamed(label: string): Promise<void> {
  const check = () => {
    if (!isNamed(label)) throw new Error(`"${label}" leads to: ${pageNames().join(', ')}`);
  };
  await waitFor(check, { timeout: PATIENCE_MS, interval: 20 });
}

/** A page that was already there proves nothing, and one with the same button hides which was pressed. */
async function leave(label: string): Promise<void> {
  const isHere = () => isNamed(label) || screen.queryAllByRole('button', { name: label }).length > 0;
  // The supporters' shell has its own inside that of the application.
  const { setActiveTab } = screen.UNSAFE_getAllByType(TabNavigationProvider).reduce((_outer, own) => own).props.value;
  for (const tab of ['profil', 'home']) {
    if (!isHere()) return;
    act(() => setActiveTab(tab));
    await waitFor(() => expect(isHere()).toBe(false), { timeout: 1000, interval: 20 }).catch(() => undefined);
  }
  expect([label, isHere()]).toEqual([label, false]);
}

describe('the answers of the help', () => {
  async function followAnswer({ category, question, navigateLabel = '' }: PoleHelpEntry): Promise<void> {
    act(openCoachHelpChatbot);
    fireEvent.press(await screen.findByText('Questions'));
    if (!screen.queryByText(question)) fireEvent.press(screen.getByText(POLE_HELP_CATEGORY_LABELS[category]));
    await press(question);
    await press(navigateLabel);
  }

  test.each([
    ['coach', 'pro_staff'],
    ['organizer', 'pro_staff'],
    ['supporter', 'supporter'],
  ] as const)('lead a %s to what their buttons name', async (role, pole) => {
    await openAs(kit, role);
    await screen.findAllByRole('header', {}, { timeout: PATIENCE_MS });
    const { entries } = POLE_HELP_CONTENT[pole];
    const targetOf = ({ navigate }: PoleHelpEntry) => JSON.stringify(navigate);
    for (const target of new Set(entries.map(targetOf))) {
      const [first, ...others] = entries.filter(entry => targetOf(entry) === target);
      if (!first?.navigateLabel) continue;
      await leave(first.navigateLabel);
      await followAnswer(first);
      for (const { navigateLabel = '' } of [first, ...others]) await arriveAtPageNamed(navigateLabel);
    }
  });
});
