/*
 * Shows the club's matches as one hero and a list of the others, with a second route for
 * invitations between clubs. Events from useClubEvents are sorted, the hero is picked out of them,
 * and the rest become rows. Both routes live in the header of the same ClubList, so switching
 * between them changes the header and the rows, not the list itself. Every opening goes through
 * open from useEventViews, which gives back an area to push over the screen or an event to show
 * beside the list, and one close for both.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { AnimatedRouteContent } from '@/navigation/screens/AnimatedRouteContent';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { ClubListHeading } from '../components/ClubListHeading';
import { useListColumns } from '../components/useCardColumns';
import { CompetitionLinks } from '../schedule/CompetitionLinks';
import { othersThan } from '../schedule/eventCardRules';
import { useClubEvents } from '../schedule/useClubEvents';
import { useEventViews } from '../schedule/useEventViews';
import { ClubMatchDayHero, ClubMatchListRow } from './ClubMatchCards';
import {
  buildClubMatchCardModel,
  type ClubMatchCardModel,
  resolveClubMatchHero,
  resolveMatchHubActions,
  sortClubMatches,
} from './clubMatchRules';
import { InterClubPanels } from './InterClubPanels';

const ROUTES = [
  { id: 'list', label: 'Calendrier' },
  { id: 'invites', label: 'Invitations' },
] as const;
/**
 * Derived from ROUTES so that the order given to the route animation can't differ from the order
 * of the segments.
 */
const ROUTE_ORDER = ROUTES.map(({ id }) => id);

/**
 * Live is tested before today, as a live match is usually today's too. With no hero both tests
 * fail and the general subtitle is used.
 */
function subtitleOf(hero: ClubMatchCardModel | undefined): string {
  if (hero?.isLive) return 'Match en cours — score & convocations';
  return hero?.isToday ? 'Jour de match — score, convocs, détail' : 'Calendrier · convocations · invitations';
}

/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const idOf = ({ id }: TeamEvent) => id;

/** The club's match centre. */
export function ClubMatchesScreen() {
  const nav = useClubShellNav();
  const workspace = useClubWorkspace();
  const { teamRows } = workspace;
  const { events, source } = useClubEvents('match', workspace);
  const [route, setRoute] = useState<(typeof ROUTES)[number]['id']>('list');
  // Has no dependencies because a state setter never changes, so useEventViews receives one stable
  // callback.
  const showInvitations = useCallback(() => setRoute('invites'), []);
  const { open, area, event, close } = useEventViews('Matchs', source.refresh, showInvitations);
  const columns = useListColumns();

  // The matches must be sorted before the hero is resolved, since resolveClubMatchHero expects
  // them in order. The hero is then left out of the others, or it would show both in the header
  // and as a row. Without a match to feature, hero stays undefined.
  const { hero, others } = useMemo(() => {
    const matches = sortClubMatches(events);
    const first = resolveClubMatchHero(matches);
    return {
      hero: first && buildClubMatchCardModel(first, teamRows),
      others: othersThan(first, matches),
    };
  }, [events, teamRows]);

  // The hero's buttons and the rows share this way in. The chapter is the id of a hub action, such
  // as 'apercu' or 'effectif'.
  const openHub = useCallback((eventId: string, chapter: string) => open({ kind: 'hub', eventId, chapter }), [open]);
  // Each row builds its own model from the event. onConvocations is passed for every match, and
  // ClubMatchListRow decides from the pending answers whether to show it.
  const renderMatch = useCallback(
    (match: TeamEvent, index: number) => (
      <ClubMatchListRow
        model={buildClubMatchCardModel(match, teamRows)}
        index={index}
        onOpen={() => openHub(match.id, 'apercu')}
        onConvocations={() => openHub(match.id, 'effectif')}
      />
    ),
    [teamRows, openHub],
  );

  // On the invitations route the rows are emptied, so the list falls back to its empty element.
  // That element is a blank View there, and also when a hero exists: a club with a single match
  // has it in the header and no others, and must not be told that its calendar is empty. The panel
  // that offers to create a match needs both the list route and no hero.
  const isList = route === 'list';
  return (
    <ScreenStack pushed={area} onBack={close}>
      <ListBesideDetail
        detail={event}
        onBack={close}
        empty={hero && <ListEmptyPanel icon="trophy" title="Matchs" subtitle="Choisissez un match." />}
      >
        <ClubList
          refreshInCorner
          source={source}
          columns={columns}
          keyOf={idOf}
          renderRow={renderMatch}
          rows={isList ? others : []}
          empty={
            isList && !hero ? (
              <ClubEmptyState
                icon="trophy"
                title="Aucun match au calendrier"
                body="Créez un match amical ou de compétition, puis envoyez les convocations depuis le détail."
                actionLabel="Créer un match"
                onAction={() => nav?.openCreate('match')}
              />
            ) : (
              <View />
            )
          }
          header={
            <View style={styles.header}>
              <ClubBrandHeader isPaneTitle title="Matchs" subtitle={subtitleOf(hero)} />
              <ClubSegmentedControl options={ROUTES} value={route} onChange={setRoute} />
              <AnimatedRouteContent routeKey={route} routeOrder={ROUTE_ORDER} context="tab" fill={false}>
                <View style={styles.header}>
                  {isList ? (
                    hero && (
                      <ClubMatchDayHero
                        model={hero}
                        actions={resolveMatchHubActions(hero)}
                        onAction={chapter => openHub(hero.id, chapter)}
                      />
                    )
                  ) : (
                    <InterClubPanels workspace={workspace} onShowMatches={() => setRoute('list')} />
                  )}
                </View>
              </AnimatedRouteContent>
              <CompetitionLinks onOpen={chapter => open({ kind: 'area', chapter })} />
              {isList && others.length > 0 && <ClubListHeading title="Autres matchs" count={others.length} />}
            </View>
          }
        />
      </ListBesideDetail>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.md } });
