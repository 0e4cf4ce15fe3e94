/*
 * Checks the coach's shared pieces as a user meets them, by role, name and state, and the layout's
 * pure functions at their limits. Pieces with translated words go through `show`, which mounts
 * them inside the locale provider. Those with literal words are rendered directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { LocaleProvider, useLocale } from '@/i18n/LocaleProvider';
import { CoachActionRow } from './CoachActionRow';
import { CoachChapterRail } from './CoachChapterRail';
import { CoachEmptyState } from './CoachEmptyState';
import { coachChrome, coachContentWidth } from './coachLayout';
import { FootballCategoryChipPicker } from './FootballCategoryChipPicker';

/**
 * Holds the piece back until the locale is ready, so no test reads a label too early. This is why
 * the first query after `show` has to be an awaited `findBy`.
 */
const InFrench = ({ children }: { children: ReactElement }) => (useLocale().localeReady ? children : null);
const show = (piece: ReactElement) => render(<InFrench>{piece}</InFrench>, { wrapper: LocaleProvider });

test('a button is drawn only with its words and its handler, and can be disabled', () => {
  render(
    <>
      <CoachActionRow primary="Envoyer" onPrimary={jest.fn()} primaryDisabled secondary="Annuler" />
      <CoachEmptyState title="Rien" body="Aucune séance." cta="Planifier" />
    </>,
  );
  // `getByRole` throws on more than one match. It thus also proves that "Annuler", which has no
  // handler, and "Planifier", which has none either, were not drawn.
  expect(screen.getByRole('button')).toBeDisabled();
});

test('a busy button keeps its name and takes no press', () => {
  const onPrimary = jest.fn();
  render(<CoachActionRow primary="Envoyer" onPrimary={onPrimary} primaryBusy />);
  // The name must match "Envoyer" exactly, so the spinner must add nothing to it.
  fireEvent.press(screen.getByRole('button', { name: 'Envoyer', busy: true }));
  expect(onPrimary).not.toHaveBeenCalled();
});

test('the rail marks its chapter and tells of another', async () => {
  const onChange = jest.fn();
  show(<CoachChapterRail active="performance" onChange={onChange} />);
  expect(await screen.findByRole('tab', { selected: true })).toHaveTextContent('Forme');
  fireEvent.press(screen.getByRole('tab', { name: 'Com.' }));
  // Comparing all the calls proves that there was one, and that it carried the id and not the
  // label.
  expect(onChange.mock.calls).toEqual([['communication']]);
});

test.each(['default', 'coach'] as const)('categories in the %s look', async variant => {
  const onToggle = jest.fn();
  show(
    <FootballCategoryChipPicker variant={variant} selected={['U13']} onToggle={onToggle} prioritizeGroup="adultes" />,
  );
  // "U13" is the one selected category, so a single checkbox is checked. Pressing it must still
  // report the category, as the removal is left to the caller.
  fireEvent.press(await screen.findByRole('checkbox', { checked: true }));
  expect(onToggle.mock.calls).toEqual([['U13']]);
  // Matches come in the order they are drawn, so the first shows that the prioritized group was
  // moved ahead of "Poussins".
  expect(screen.getAllByText(/^(Poussins|Seniors & adultes)$/)[0]).toHaveTextContent('Seniors & adultes');
});

test('the layout at its thresholds', () => {
  // The collapsed sidebar leaves 1100 - 56 = 1044, the expanded one 1100 - 200 = 900. Without a
  // sidebar, 1400 is cut to the maximum of 1180.
  const widths = [coachContentWidth(1100, true), coachContentWidth(1100, true, false), coachContentWidth(1400, false)];
  expect(widths).toEqual([1044, 900, 1180]);
  expect([899, 900, 1366, 1600].map(coachChrome.dashboardCols)).toEqual([1, 2, 3, 4]);
  expect([1099, 1100, 1440].map(coachChrome.menuToolCols)).toEqual([2, 3, 4]);
  expect([899, 900].map(coachChrome.modalIsSheet)).toEqual([true, false]);
});
