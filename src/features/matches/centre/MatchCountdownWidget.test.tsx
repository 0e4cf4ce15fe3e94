/*
 * Checks how the countdown reads, ticks and rests, and when a match card is animated. Time moves
 * only through `advance`, and OnScreenContext stands in for scrolling in and out of view.
 */
import { render, screen } from '@testing-library/react-native';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '@/core/time';
import { OnScreenContext } from '@/motion/useIsOnScreen';
import { Looping } from '@/platform/looping';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { advance, withHeldAnimations } from '../../../../tests/animations';
import { eventOf, inMinutes } from '../../../../tests/events';
import { MatchCountdownWidget } from './MatchCountdownWidget';
import { MatchLiveEventCard } from './MatchLiveEventCard';

withHeldAnimations();

const UNDER_WAY = "COUP D'ENVOI IMMINENT / MATCH EN COURS";
/**
 * Measured from the moment of the call, so it has to be called inside a test, after the clock is
 * in place.
 */
const inMs = (ms: number) => new Date(Date.now() + ms);

const countdown = (startsAt: Date, isOnScreen = true) => (
  <OnScreenContext value={isOnScreen}>
    <MatchCountdownWidget startsAt={startsAt} matchTitle="Derby" opponent="Bron" />
  </OnScreenContext>
);
const reads = (text: string) => expect(screen.getByRole('timer')).toHaveTextContent(text);

// Days appear only from one full day on. Part seconds are dropped, so a millisecond under an hour
// reads 59:59, and padding to two digits leaves 120 whole.
test.each([
  [DAY_MS + 2 * HOUR_MS + 3 * MINUTE_MS + 4000, '01Jours:02Heures:03Min:04Sec'],
  [HOUR_MS - 1, '00Heures:59Min:59Sec'],
  [120 * DAY_MS, '120Jours:00Heures:00Min:00Sec'],
])('%i ms before the kick-off it reads %s', (ms, text) => {
  render(countdown(inMs(ms)));
  reads(text);
});

test('it counts the seconds, turns into a notice at the kick-off, and counts again for a match that is put off', () => {
  render(countdown(inMs(2000)));
  advance(1000);
  reads('00Heures:00Min:01Sec');
  advance(1000);
  expect(screen.getByText(UNDER_WAY)).toBeOnTheScreen();
  expect(screen.getByText('Derby vs Bron')).toBeOnTheScreen();

  // The ticking ended at the kick-off; only a new start time brings it back, in the same mounted
  // widget.
  screen.rerender(countdown(inMs(MINUTE_MS)));
  advance(1000);
  reads('00Heures:00Min:59Sec');
});

test('off the screen it rests, and is right as soon as it is back', () => {
  const startsAt = inMs(MINUTE_MS);
  render(countdown(startsAt, false));
  advance(10_000);
  // Ten seconds have passed, but without ticks nothing was rendered again. Coming back is itself a
  // render, so 50 shows below without another advance.
  reads('00Heures:01Min:00Sec');
  screen.rerender(countdown(startsAt));
  reads('00Heures:00Min:50Sec');
});

// A beating card has two loops, the aura behind it and the dot in its status line.
test.each([
  { startsIn: -10, isOnScreen: true, isReduced: false, loops: 2 },
  { startsIn: -10, isOnScreen: false, isReduced: false, loops: 0 },
  { startsIn: -10, isOnScreen: true, isReduced: true, loops: 0 },
  { startsIn: 10, isOnScreen: true, isReduced: false, loops: 0 },
])('a card beats only while its match is on, it is seen and motion is welcome: %j', row => {
  fakeMotionPreference.set(row.isReduced);
  render(
    <OnScreenContext value={row.isOnScreen}>
      <MatchLiveEventCard event={eventOf({ starts_at: inMinutes(row.startsIn) })} onPress={jest.fn()} />
    </OnScreenContext>,
  );
  expect(screen.UNSAFE_queryAllByType(Looping)).toHaveLength(row.loops);
});
