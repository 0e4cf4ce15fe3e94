/*
 * Shows the club's events for a day, a week or a month, with the next one on a card in the header
 * and the others as rows. `useClubCalendar` supplies the period and its events, and
 * `useEventViews` holds what has been opened: an area is pushed over the whole screen, while an
 * event takes the place beside the list. When no event is open, that place holds a month grid or a
 * hint. Shortcuts to other destinations go through the shell's nav.
 */
import { type ReactNode, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { MorePages } from '@/core/usePages';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { EventMonth } from '@/design/month/EventMonth';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { isCalledOff } from '@/services/events/comingEvents';
import { ClubListHeading } from '../components/ClubListHeading';
import { useListColumns } from '../components/useCardColumns';
import { CompetitionLinks } from '../schedule/CompetitionLinks';
import { useEventViews } from '../schedule/useEventViews';
import { ClubCalendarAgendaRow, ClubCalendarHero } from './ClubCalendarCards';
import {
  buildClubCalendarItemModel,
  type ClubCalendarItemModel,
  resolveClubCalendarSubtitle,
} from './clubCalendarRules';
import { useClubCalendar } from './useClubCalendar';

/**
 * `as const` keeps the ids as literal types, so that the control can hand `setRange` just these
 * three values instead of any string.
 */
const RANGES = [
  { id: 'day', label: 'Jour' },
  { id: 'week', label: 'Semaine' },
  { id: 'month', label: 'Mois' },
] as const;

/**
 * Outside the component, so the list gets the same function at each render.
 */
const idOf = ({ id }: TeamEvent) => id;

/** A month beside the list shows all its days, so it reads the pages that the list hasn't come to. */
function WholeMonth({ more, children }: { more?: MorePages; children: ReactNode }) {
  // Pages are read one after another: each change of `more` runs the effect again, and it asks for
  // the next page unless one is on its way. An error stops the chain, which would otherwise repeat
  // a failing request without end. Once `more` is undefined there is nothing left to read.
  useEffect(() => {
    if (more && !more.isLoading && !more.error) void more.load();
  }, [more]);
  return children;
}

/** The club's agenda. */
export function ClubCalendarScreen() {
  // May be undefined outside the shell's provider; the shortcuts and the create button then do
  // nothing.
  const nav = useClubShellNav();
  // `shown` fills the month grid, whereas the list is split into `hero` and `others`. `planned`
  // may still be undefined, and the subtitle stays away until it is known and the source is
  // neither loading nor in error.
  const { source, range, setRange, shown, hero, others, planned } = useClubCalendar();
  // One `close` serves both the pushed area and the event beside the list.
  const { open, area, event, close } = useEventViews('Calendrier', source.refresh);
  const columns = useListColumns();
  const requestNav = nav?.requestNav;
  const create = () => nav?.openCreate();

  // Only the id is passed on, so what opens doesn't depend on the model that the row was drawn
  // from.
  const openEntry = useCallback(({ id: eventId }: ClubCalendarItemModel) => open({ kind: 'hub', eventId }), [open]);
  // Keeps its identity as long as `open` does, so the list isn't given a new row renderer at each
  // render. The model is built here, for the rows that are drawn, and not for the whole list
  // beforehand.
  const renderEvent = useCallback(
    (event: TeamEvent, index: number) => {
      const model = buildClubCalendarItemModel(event);
      return <ClubCalendarAgendaRow model={model} index={index} onPress={() => openEntry(model)} />;
    },
    [openEntry],
  );
  // Also decides what an empty list means. With a single event in the period the card shows it and
  // `others` is empty, so the list gets a blank view instead of the notice that nothing is
  // planned. The "Agenda" heading needs at least one other event, and leaves out its count while
  // more pages remain, as the number would be too low.
  const heroModel = hero && buildClubCalendarItemModel(hero);

  return (
    <ScreenStack pushed={area} onBack={close}>
      <ListBesideDetail
        detail={event}
        onBack={close}
        empty={
          range === 'month' ? (
            <WholeMonth more={source.more}>
              <EventMonth
                isPresentOnly
                items={shown}
                isOff={isCalledOff}
                onOpen={({ id: eventId }) => open({ kind: 'hub', eventId })}
              />
            </WholeMonth>
          ) : (
            <ListEmptyPanel icon="calendar" title="Calendrier" subtitle="Choisissez un événement." />
          )
        }
      >
        <ClubList
          refreshInCorner
          source={source}
          columns={columns}
          keyOf={idOf}
          renderRow={renderEvent}
          rows={others}
          empty={
            heroModel ? (
              <View />
            ) : (
              <ClubEmptyState
                icon="calendar"
                title="Rien sur cette période"
                body="Créez un match, un entraînement ou un événement pour remplir le calendrier."
                actionLabel="Créer"
                onAction={create}
              />
            )
          }
          header={
            <View style={styles.header}>
              <ClubBrandHeader
                isPaneTitle
                title="Calendrier"
                subtitle={
                  source.loading || source.error || planned === undefined
                    ? undefined
                    : resolveClubCalendarSubtitle(range, planned)
                }
              />
              <ClubSegmentedControl options={RANGES} value={range} onChange={setRange} />
              <ClubShortcuts
                shortcuts={[
                  { label: 'Matchs', icon: 'trophy', onPress: () => requestNav?.('matches') },
                  { label: 'Entraînements', icon: 'football', onPress: () => requestNav?.('trainings') },
                  { label: 'Créer', icon: 'add', onPress: create },
                ]}
              />
              {heroModel && (
                <ClubCalendarHero
                  model={heroModel}
                  onOpen={() => openEntry(heroModel)}
                  onOpenList={() => requestNav?.(heroModel.nav)}
                />
              )}
              {others.length > 0 && <ClubListHeading title="Agenda" count={source.more ? undefined : others.length} />}
            </View>
          }
          footer={<CompetitionLinks onOpen={chapter => open({ kind: 'area', chapter })} />}
        />
      </ListBesideDetail>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.md } });
