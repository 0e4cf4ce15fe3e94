import type { Translation } from '../translate';

/** German, Spanish and Korean show Smart Tactics in English, with these labels in place of the English catalog’s. */
export const SMART_TACTICS_IN_ENGLISH = {
  'smartTactics.eyebrow': 'Korvel Smart Tactics',
  'smartTactics.subtitle': 'Interactive board, readiness, AI & video',
  'smartTactics.chapter.dashboard': 'Team dashboard',
  'smartTactics.chapter.dashboardShort': 'Dash',
  'smartTactics.chapter.board': 'Tactical board',
  'smartTactics.chapter.boardShort': 'Board',
  'smartTactics.chapter.cards': 'Player cards',
  'smartTactics.chapter.cardsShort': 'Cards',
  'smartTactics.chapter.prep': 'AI preparation',
  'smartTactics.chapter.prepShort': 'Prep',
  'smartTactics.chapter.training': 'Training',
  'smartTactics.chapter.trainingShort': 'Train',
  'smartTactics.chapter.development': 'Development',
  'smartTactics.chapter.developmentShort': 'Dev',
  'smartTactics.chapter.videoShort': 'VO',
  'smartTactics.chapter.history': 'History',
  'smartTactics.chapter.historyShort': 'Hist',
  'smartTactics.empty.roster': 'Invite players to fill the dashboard',
  'smartTactics.savePlan': 'Save plan',
  'smartTactics.saved': 'Tactical plan saved',
} satisfies Translation;
