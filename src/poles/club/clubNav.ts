import type { MainTabKey } from '@/navigation/mainTabs';

/** Names a pane of the club's shell; an unknown one leads home. */
export type ClubNavId = string;

const TABS = new Map<ClubNavId, MainTabKey>([
  ['calendar', 'matchs'],
  ['matches', 'matchs'],
  ['trainings', 'matchs'],
  ['events', 'matchs'],
  ['communication', 'messages'],
  ['recruitment', 'recrutement'],
  ['club', 'profil'],
  ['carpool', 'covoiturage'],
  ['shop', 'shop'],
]);

/** The main tab on which a pane lives. */
export const tabFromClubNav = (id: ClubNavId): MainTabKey => TABS.get(id) ?? 'home';

/** What a club can create, with the pane on which it does. */
export const CLUB_CREATE_PANES = {
  match: 'matches',
  training: 'trainings',
  player: 'players',
  coach: 'coaches',
  invite_member: 'players',
  event: 'events',
  invite_club: 'matches',
} as const satisfies Record<string, ClubNavId>;

export type ClubCreateActionId = keyof typeof CLUB_CREATE_PANES;
