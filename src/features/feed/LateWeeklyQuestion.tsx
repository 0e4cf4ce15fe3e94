/** The question of the week on a home, which shows first and doesn't wait for it. */
import type { ComponentProps } from 'react';
import { lateComponent } from '@/navigation/lateComponent';
import type { WeeklyQuestionHomeCard } from './WeeklyQuestionHomeCard';
import type { WeeklyQuestionHomePopup } from './WeeklyQuestionHomePopup';

/**
 * Made once for the module: made while rendering, it would be a new late component each time. The
 * imports above are types only and don't pull the code in early.
 */
const card = lateComponent(async () => (await import('./WeeklyQuestionHomeCard')).WeeklyQuestionHomeCard);
const popup = lateComponent(async () => (await import('./WeeklyQuestionHomePopup')).WeeklyQuestionHomePopup);

/**
 * Asked for from the first render, with nothing drawn until it arrives, so the home has to do
 * without its height at first.
 */
export function LateWeeklyQuestionCard(props: ComponentProps<typeof WeeklyQuestionHomeCard>) {
  const { Component } = card.useArrival(true);
  return Component ? <Component {...props} /> : null;
}

/**
 * Has its own import, so it doesn't wait for the card.
 */
export function LateWeeklyQuestionPopup(props: ComponentProps<typeof WeeklyQuestionHomePopup>) {
  const { Component } = popup.useArrival(true);
  return Component ? <Component {...props} /> : null;
}
