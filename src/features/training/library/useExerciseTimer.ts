/*
 * Joins the stopwatch to the player's points. The timer's end raises a counter, an effect sees the
 * change, gives a haptic and runs the same completion that is returned for validating by hand.
 * Completion grants first and writes the points into the timer's state afterwards.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { useOnce } from '@/core/useOnce';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { korvelHaptics } from '@/motion/haptics';
import { joueurGameReward } from '@/motion/joueurGameHaptics';
import type { HomeExercise } from '@/services/training/homeExercises';
import { createExerciseTimer, exerciseXp } from './exerciseTimer';

/** The stopwatch, and the points that the selected exercise brings when it ends. */
export function useExerciseTimer(exercise: HomeExercise | undefined) {
  const game = useJoueurProgress();
  // A count, not a flag, so a second end changes the value again and triggers the effect once
  // more.
  const [ended, setEnded] = useState(0);
  // The initializer keeps one timer for the life of the component; creating it in the body would
  // make a new one at each render.
  const [timer] = useState(() => createExerciseTimer(() => setEnded(times => times + 1)));
  // Points that the device can't store are not announced.
  const [complete] = useOnce(() =>
    bestEffort('[training] grantXp', async () => {
      // Ten points a minute: 12 minutes bring 120. Without an exercise the usual 30 apply.
      const xp = exerciseXp(exercise);
      await game?.grantXp(xp, 1);
      timer.validate(xp);
      joueurGameReward('xp');
    }),
  );
  // An effect event sees the values of the latest render without being a dependency of the effect.
  const finish = useEffectEvent(() => {
    korvelHaptics.confirm();
    void complete();
  });
  useEffect(() => {
    // Skips the first run on mount, when nothing has ended yet.
    if (ended > 0) finish();
  }, [ended]);
  // Pausing on unmount clears the interval, which would otherwise go on ticking.
  useEffect(() => timer.pause, [timer]);
  return { timer, complete };
}
