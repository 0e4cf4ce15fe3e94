/**
 * The chapters and filters of the tabbed screens, in the user's language. Each call returns a new
 * list.
 */
import type { IconName } from '@/design/iconNames';
import { type MessageKey, type Translate, tr } from '@/i18n/translate';
import { filterJoueurMatchChapters } from './joueurMatchChapters';

/**
 * Id can be narrowed to a fixed set of words, as MatchChapterId does, and is any string by
 * default.
 */
export interface ChapterItem<Id extends string = string> {
  /** A fixed word, never translated. */
  id: Id;
  /**
   * Changes with the language, so a choice has to be recognised by its id and not by this text.
   */
  label: string;
  /** For narrow rails. */
  shortLabel?: string;
  /**
   * Only the match chapters set an icon or a short label; the lists that come from itemsOf have
   * neither.
   */
  icon?: IconName;
}

/** A catalog key, and its French fallback. */
type Text = readonly [key: MessageKey, fallback: string];
/**
 * A Text with the id put in front, flat in one tuple, which keeps the lists below to one short
 * line per entry.
 */
type Row<Id> = readonly [id: Id, ...text: Text];

/**
 * Keeps the order of the rows, which is thus the order of the finished list. With a translator
 * that knows no key, the first calendar filter becomes the id all with the label Tout.
 */
const itemsOf = <Id extends string>(t: Translate, rows: readonly Row<Id>[]): ChapterItem<Id>[] =>
  rows.map(([id, key, fallback]) => ({ id, label: tr(t, key, fallback) }));

export type MatchChapterId =
  'calendrier' | 'centre' | 'convocations' | 'stats' | 'amicaux' | 'tournois' | 'competitions';

/**
 * The single source of the match chapters: the getter for all of them, the players' shorter list
 * and the fixed French one are each made from it.
 */
function buildMatchChapters(t: Translate): ChapterItem<MatchChapterId>[] {
  const chapter = (id: MatchChapterId, icon: IconName, fallback: string, short?: Text) => {
    // The key is built from the id, so stats looks up matchs.chapter.stats. Renaming an id
    // therefore also changes which catalog text it gets.
    const label = tr(t, `matchs.chapter.${id}`, fallback);
    // Without a short text the label is used again, so shortLabel is set in either case. A catalog
    // that calls stats Figures gives Figures for both.
    return { id, label, shortLabel: short ? tr(t, ...short) : label, icon };
  };
  return [
    chapter('calendrier', 'calendar', 'Calendrier', ['matchs.chapter.calendrierShort', 'Agenda']),
    chapter('centre', 'football', 'Centre Match', ['matchs.chapter.centreShort', 'Center']),
    chapter('convocations', 'mail', 'Convocations', ['matchs.chapter.convocationsShort', 'Convocs']),
    chapter('stats', 'trophy', 'Stats'),
    chapter('amicaux', 'handshake', 'Amicaux'),
    chapter('tournois', 'trophy', 'Tournois'),
    chapter('competitions', 'shield', 'Compétitions', ['matchs.chapter.competitionsShort', 'Compét.']),
  ];
}

export const getMatchChapters = buildMatchChapters;

/**
 * Drops centre, tournois and competitions and also reorders the rest, because the filter walks its
 * own list of ids: amicaux comes before stats here, but after it in the full list.
 */
export const getJoueurMatchChapters = (t: Translate) => filterJoueurMatchChapters(buildMatchChapters(t));

/**
 * The words in ids and keys differ, so neither can be derived from the other: team_event is
 * labelled through matchs.filter.calendar.convocs.
 */
export const getCalendarKindFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'matchs.filter.calendar.all', 'Tout'],
    ['team_event', 'matchs.filter.calendar.convocs', 'Convocs'],
    ['friendly_match', 'matchs.filter.calendar.matches', 'Matchs'],
    ['competition_fixture', 'matchs.filter.calendar.competitions', 'Compét.'],
  ]);

export const getAmicauxStatusFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'matchs.filter.friendly.all', 'Tous'],
    ['open', 'matchs.filter.friendly.open', 'Ouverts'],
    ['confirmed', 'matchs.filter.friendly.confirmed', 'Confirmés'],
    ['mine', 'matchs.filter.friendly.mine', 'Les miens'],
  ]);

export const getMessagesChapters = (t: Translate) =>
  itemsOf(t, [
    ['inbox', 'messages.chapter.inbox', 'Conversations'],
    ['network', 'messages.chapter.network', 'Réseau'],
  ]);

export const getMessagesThreadFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'messages.filter.all', 'Tous'],
    ['coach', 'messages.filter.coach', 'Coach'],
    ['team', 'messages.filter.team', 'Vestiaire / Équipe'],
    ['mercato', 'messages.filter.mercato', 'Mercato'],
    ['unread', 'messages.filter.unread', 'Non lus'],
    ['care', 'messages.filter.care', 'Kiné'],
  ]);

/**
 * Takes the full list and removes care, so a filter added to the full list appears here too unless
 * it is removed as well.
 */
export const getCoachMessagesThreadFilters = (t: Translate) =>
  getMessagesThreadFilters(t).filter(({ id }) => id !== 'care');

/**
 * The same function under a second name, so a change to the coach's filters reaches the players'
 * as well.
 */
export const getJoueurMessagesThreadFilters = getCoachMessagesThreadFilters;

export const getCarpoolChapters = (t: Translate) =>
  itemsOf(t, [
    ['evenements', 'carpool.chapter.events', 'Événements'],
    ['reserver', 'carpool.chapter.reserve', 'Réserver'],
    ['proposer', 'carpool.chapter.propose', 'Proposer'],
    ['mes_trajets', 'carpool.chapter.trips', 'Mes trajets'],
    ['equipe', 'carpool.chapter.team', 'Équipe'],
  ]);

export const getCarpoolEventFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'carpool.filter.all', 'Tout'],
    ['needs_ride', 'carpool.filter.needsRide', 'Sans trajet'],
    ['offering', 'carpool.filter.offering', 'Je conduis'],
    ['booked', 'carpool.filter.booked', 'Réservé'],
  ]);

export const getCarpoolScopeFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'carpool.scope.all', 'Tous types'],
    ['match', 'carpool.scope.match', 'Match'],
    ['training', 'carpool.scope.training', 'Entraînement'],
    ['event', 'carpool.scope.event', 'Événement'],
  ]);

/**
 * Without options, showWeekly is false and question is left out, which gives actualites and
 * publier. When it is true, question stands between them and publier moves from index 1 to 2, so a
 * position alone doesn't identify a chapter.
 */
export const getFeedChapters = (t: Translate, { showWeekly = false } = {}) =>
  itemsOf(t, [
    ['actualites', 'feed.chapter.news', 'Actualités'],
    ['question', 'feed.chapter.responses', 'Réponses'],
    ['publier', 'feed.chapter.publish', 'Publier'],
  ]).filter(({ id }) => showWeekly || id !== 'question');

export const getFeedTypeFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'feed.filter.all', 'Tout'],
    ['news', 'feed.filter.news', 'Actualités'],
    ['poll', 'feed.filter.polls', 'Sondages'],
  ]);

export const getCandidatureChapters = (t: Translate) =>
  itemsOf(t, [
    ['annonces', 'mercato.chapter.posts', 'Annonces'],
    ['suivi', 'mercato.chapter.tracking', 'Suivi'],
  ]);

export const getPositionFilters = (t: Translate) =>
  itemsOf(t, [
    ['all', 'mercato.filter.all', 'Tous'],
    ['gk', 'mercato.filter.gk', 'Gardien'],
    ['def', 'mercato.filter.def', 'Défense'],
    ['mid', 'mercato.filter.mid', 'Milieu'],
    ['fwd', 'mercato.filter.fwd', 'Attaque'],
  ]);

/**
 * Its annonces row uses the same key as the one in getCandidatureChapters, so one catalog text
 * serves both lists.
 */
export const getMercatoStaffChapters = (t: Translate) =>
  itemsOf(t, [
    ['explorer', 'mercato.chapter.explore', 'Explorer'],
    ['annonces', 'mercato.chapter.posts', 'Annonces'],
    ['outils', 'mercato.chapter.tools', 'Outils'],
  ]);

/**
 * Returning the key unchanged makes tr use the French fallback of each row. It has to stand above
 * the constants below, which call it while the module loads.
 */
const withoutCatalog: Translate = key => key;

// The same lists in fixed French.
export const MATCH_CHAPTERS: readonly ChapterItem<MatchChapterId>[] = buildMatchChapters(withoutCatalog).map(chapter =>
  chapter.id === 'centre' ? { ...chapter, shortLabel: 'Centre' } : chapter,
);
/**
 * Built once when the module loads, so importers share one array, where the getter makes a new one
 * for each call. The readonly type guards it at compile time only.
 */
export const CALENDAR_KIND_FILTERS: readonly ChapterItem[] = getCalendarKindFilters(withoutCatalog);
export const AMICAUX_STATUS_FILTERS: readonly ChapterItem[] = getAmicauxStatusFilters(withoutCatalog);
