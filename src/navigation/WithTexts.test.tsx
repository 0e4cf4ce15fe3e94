/*
 * Tests how a lazy screen behaves when the French message catalog can't be fetched at first. Each
 * test starts with a loader that rejects, lets the failure settle, restores the loader and expects
 * the translated title after a second attempt. The first test causes that attempt with the retry
 * button, the second by mounting the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LocaleProvider, useTranslation } from '@/i18n/LocaleProvider';
import { MESSAGE_CATALOGS, resetLocaleCatalogCache } from '@/i18n/messageCatalogs';
import { lazyScreens } from './lazyScreens';

function Vote() {
  return <Text testID="vote">{useTranslation().t('pulse.motm.title')}</Text>;
}
/**
 * The module resolves at once, so only the missing texts can hold the screen back.
 */
const LateVote = lazyScreens(async () => ({ Vote })).Vote;

const offline = () => jest.spyOn(MESSAGE_CATALOGS, 'fr').mockRejectedValue(new Error('offline'));
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
const application = (isOpen: boolean) => <LocaleProvider>{isOpen && <LateVote />}</LocaleProvider>;

beforeEach(() => {
  jest.useFakeTimers(); // no automatic retries, only those that the test causes
  // Without this, a catalog loaded by one test would spare the next its failing fetch.
  resetLocaleCatalogCache();
});
afterEach(() => jest.useRealTimers());

test('a late screen waits for its texts, and offers to fetch them again', async () => {
  const network = offline();
  render(application(true));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await settle();
  expect(screen.queryByTestId('vote')).toBeNull();

  network.mockRestore();
  fireEvent.press(screen.getByRole('button', { name: 'Réessayer' }));
  await settle();
  expect(screen.getByText('Homme du match')).toBeTruthy();
});

test('a screen that is opened after a failure tries again by itself', async () => {
  const network = offline();
  render(application(false));
  await settle();

  network.mockRestore();
  screen.rerender(application(true));
  await settle();
  expect(screen.getByText('Homme du match')).toBeTruthy();
});
