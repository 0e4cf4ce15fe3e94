/** The players' own words and icons for the tabs. */
import type { IconName } from '@/design/iconNames';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import type { JoueurSession } from '@/design/joueurSession';
import type { MessageKey, Translate } from '@/i18n/translate';
import type { MainTabKey } from './mainTabs';

/**
 * Partial on purpose of the lookup below: a tab without an entry, such as `messages`, gets the
 * star. `feed` wears a chart because its label here is the season section, not a news feed.
 */
export const JOUEUR_GAME_TAB_ICONS: Partial<Record<MainTabKey, IconName>> = {
  home: 'football',
  matchs: 'trophy',
  feed: 'stats-chart',
  profil: 'person',
  plus: 'hamburger',
};

export const getJoueurGameTabIcon = (tab: MainTabKey): IconName => JOUEUR_GAME_TAB_ICONS[tab] ?? 'star';

/**
 * The last resort of the label lookup, and a full record, so a new tab key doesn't compile until
 * it has a label here. A teen's `profil` finds 'tabs.game.teenProfile' first, while a teen's
 * `matchs` has no entry of its own and falls back to 'tabs.matchs'. An unknown age group counts as
 * adult, which has no young labels at all, so each of its tabs is read from this record.
 */
const ADULT_LABELS: Record<MainTabKey, MessageKey> = {
  home: 'tabs.home',
  matchs: 'tabs.matchs',
  feed: 'profile.section.season',
  progression: 'tabs.progression',
  profil: 'tabs.profil',
  recrutement: 'tabs.team',
  messages: 'tabs.messages',
  covoiturage: 'parent.home.tab.trajet',
  sante: 'universe.sante',
  shop: 'tabs.game.shop',
  reels: 'tabs.game.reels',
  famille: 'tabs.famille',
  plus: 'tabs.plus',
};

/** Only where the young differ from the adults. */
const YOUNG_LABELS: Partial<Record<JoueurAgeGroup, Partial<typeof ADULT_LABELS>>> = {
  youth: {
    home: 'tabs.game.youthHome',
    matchs: 'activity.type.match',
    progression: 'coaches.filter.level',
    profil: 'tabs.me',
    messages: 'tabs.game.youthMessages',
    shop: 'tabs.game.youthShop',
  },
  teen: {
    home: 'tabs.game.teenHome',
    progression: 'tabs.game.teenProgression',
    profil: 'tabs.game.teenProfile',
    recrutement: 'tabs.game.teenTeam',
    plus: 'tabs.game.teenMenu',
  },
};

/** In capitals. */
export const getJoueurGameTabLabel = (tab: MainTabKey, ageGroup: JoueurAgeGroup | undefined, t: Translate): string =>
  t(YOUNG_LABELS[ageGroup ?? 'adult']?.[tab] ?? ADULT_LABELS[tab]).toUpperCase();

/** The game look is for a player whose age is known. */
export const hasGameLook = (session?: JoueurSession): boolean =>
  session?.isJoueurPlayer === true && session.ready && !session.needsGate;
