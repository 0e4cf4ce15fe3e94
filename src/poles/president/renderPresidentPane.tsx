/*
 * Turns a section's id into the element that shows it. The dashboard and the menu are imported
 * directly, while the other screens come through `lazyScreens` from dynamic imports.
 * `prefetchPresidentPanes` asks for three of those ahead of a tap, and `renderPresidentPane` looks
 * the id up at each call.
 */
import type { ComponentType, ReactElement } from 'react';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { PresidentMenuPane } from './chrome/PresidentMenuPane';
import { PresidentDashboardScreen } from './cockpit/PresidentDashboardScreen';
import type { PresidentNavId } from './presidentNav';

const { PresidentFinanceScreen } = lazyScreens(() => import('./finance/PresidentFinanceScreen'));
const { PresidentAiScreen } = lazyScreens(() => import('./sections/PresidentAiScreen'));
/**
 * Sections of one module arrive together, as one import brings them all. Keep these at module
 * level: a component type made anew during a render would make React remount the screen.
 */
const club = lazyScreens(() => import('./sections/clubSections'));
const people = lazyScreens(() => import('./sections/peopleSections'));
const agenda = lazyScreens(() => import('./sections/agendaSections'));
const funding = lazyScreens(() => import('./sections/fundingSections'));
const office = lazyScreens(() => import('./sections/officeSections'));

/**
 * A new section needs its entry here, or its id shows the dashboard.
 */
const SCREENS = new Map<PresidentNavId, ComponentType>([
  ['overview', club.PresidentOverviewScreen],
  ['alerts', club.PresidentAlertsScreen],
  ['insights', club.PresidentInsightsScreen],
  ['communication', club.PresidentCommunicationScreen],
  ['sport', agenda.PresidentSportScreen],
  ['events', agenda.PresidentEventsScreen],
  ['season', agenda.PresidentSeasonScreen],
  ['finance', PresidentFinanceScreen],
  ['members', people.PresidentMembersScreen],
  ['teams', people.PresidentTeamsScreen],
  ['staff', people.PresidentStaffScreen],
  ['recruitment', people.PresidentRecruitmentScreen],
  ['sponsors', funding.PresidentSponsorsScreen],
  ['goals', funding.PresidentGoalsScreen],
  ['video', office.PresidentVideoScreen],
  ['documents', office.PresidentDocumentsScreen],
  ['board', office.PresidentBoardScreen],
  ['reports', office.PresidentReportsScreen],
  ['settings', office.PresidentSettingsScreen],
  ['ai', PresidentAiScreen],
  ['menu', PresidentMenuPane],
]);

/** A first tap on a tab shouldn't wait for the network. */
export const prefetchPresidentPanes = () =>
  prefetchScreens([club.PresidentOverviewScreen, PresidentFinanceScreen, PresidentAiScreen]);

export function renderPresidentPane(navId: PresidentNavId): ReactElement {
  // 'cockpit' has no entry and gets its dashboard through this fallback, as does an unknown id.
  const Screen = SCREENS.get(navId) ?? PresidentDashboardScreen;
  return <Screen />;
}
