/*
 * Turns the tab named by a quest into one of the universe's roads and takes it.
 */
import type { JoueurQuestTab } from '@/kits/player/progress/quests';
import type { UniverseRoads } from './universeProps';

/**
 * As a Record, it won't compile if a tab lacks a road.
 */
const ROADS: Record<JoueurQuestTab, keyof UniverseRoads> = {
  home: 'onOpenTrain',
  matchs: 'onOpenMatchs',
  recrutement: 'onOpenClub',
  profil: 'onOpenProfile',
  feed: 'onOpenPass',
};

/** Opens the place that a quest is about. */
export function openQuestTab(roads: UniverseRoads, tab: JoueurQuestTab | undefined): void {
  if (tab) roads[ROADS[tab]]();
}
