/*
 * Shows the coming detection days as a list, together with one day's detail or the form for a new
 * one. A single view state says what is open, and pushed turns it into the element given to
 * ListBesideDetail, or into undefined for the list alone. The list is refreshed after a creation
 * and on leaving a detail, since both can change what it shows. The same list stands in one of two
 * frames, depending on whether the viewer has the staff shell.
 */
import { type PropsWithChildren, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { canManageConvocations } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { ListSpinner } from '@/design/list/listParts';
import { perTheme } from '@/design/perTheme';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { ScreenHeader } from '@/design/ScreenHeader';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors, useThemedScreen } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useSectionIntelligence } from '@/services/brain/useSectionIntelligence';
import { useDetectionEvents } from '@/services/dashboard/useDetectionEvents';
import { countRsvpYes } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { CreateTeamEventScreen, TeamEventDetailScreen } from './eventScreens';

const TITLE = 'Journées détection';
/**
 * The highest index given to StaggerReveal. The card at index 20 gets 8 like the one at index 8,
 * so the value stops growing down a long list.
 */
const LAST_STAGGERED = 8;

/**
 * The event's id exists only in the detail view, so a detail can't be open without one and no old
 * id stays behind on closing.
 */
type DetectionView = { name: 'list' | 'create' } | { name: 'detail'; eventId: string };

/**
 * With 12 yes answers and a limit of 30 the last line reads "12 / 30 inscrits"; without a limit,
 * or with 0, there is none. The ternary matters there: with && a limit of 0 would leave a bare 0
 * among the children, which React Native can't draw outside a text.
 */
function DetectionCard({ event, onPress }: { event: TeamEvent; onPress: () => void }) {
  const styles = stylesFor(useThemeColors());
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={onPress} style={styles.card}>
      <KorvelText variant="section">{event.title}</KorvelText>
      <KorvelText>{formatCalendarDate(event.starts_at)}</KorvelText>
      <KorvelText variant="caption">{`${event.city} · ${event.organizer_name}`}</KorvelText>
      {event.categories.length > 0 && <KorvelText variant="caption">{event.categories.join(' · ')}</KorvelText>}
      {event.max_participants ? (
        <KorvelText
          variant="caption"
          accent
        >{`${countRsvpYes(event)} / ${event.max_participants} inscrits`}</KorvelText>
      ) : null}
    </PressableSpring>
  );
}

/**
 * Puts the same children under either header. The count appears only in the staff one; the other
 * has a fixed subtitle.
 */
function Frame({
  forStaff,
  count,
  onBack,
  children,
}: PropsWithChildren<{ forStaff: boolean; count: number; onBack: () => void }>) {
  // Called before the branch, although only the second frame uses it, because hooks must run in
  // the same order on each render.
  const { rootStyle } = useThemedScreen();
  if (forStaff)
    return (
      <TabScreenShell
        flat
        caption="Scouting"
        title={TITLE}
        subtitle={`${formatCount(count, 'session')} à venir`}
        left={<ScreenBackButton onPress={onBack} />}
      >
        {children}
      </TabScreenShell>
    );
  return (
    <View style={rootStyle}>
      <ScreenHeader
        centered
        title={TITLE}
        subtitle="Journées de scouting intégrées à votre calendrier Korvel"
        onBack={onBack}
      />
      {children}
    </View>
  );
}

/** The coming detection days: players register in an event's detail, coaches and clubs organize new ones. */
export function DetectionEventsScreen({ onBack }: { onBack: () => void }) {
  const { profile } = useAuth();
  const { colors, productLine } = useThemedScreen();
  // Everything but the events goes to the list as its source, and the same object gives the
  // refresh used below.
  const { events, ...source } = useDetectionEvents();
  useSectionIntelligence('matchs', profile, productLine, { openMatches: events.length });
  const [view, setView] = useState<DetectionView>({ name: 'list' });
  // Guards both the button and the creation view, so the two can't disagree.
  const mayOrganize = canManageConvocations(profile);
  const forStaff = isSubScreenShellEnabled(profile, 'staff');
  const styles = stylesFor(colors);
  const brand = accentInk(colors.brand, colors);

  const open = (eventId: string) => setView({ name: 'detail', eventId });
  // The refresh isn't waited for: the new event's detail opens at once, found by its id, while the
  // list catches up behind it. The detail takes the place of the form, so going back from it leads
  // to the list.
  function openCreated(eventId: string) {
    void source.refresh();
    open(eventId);
  }
  function close() {
    // An answer given in the detail can change the number registered on its card. Leaving the
    // creation form this way has made nothing, so there is nothing to read again.
    if (view.name === 'detail') void source.refresh();
    setView({ name: 'list' });
  }
  // Returns undefined for the list, and also for the creation view when the viewer may not
  // organize. If that right is lost while the form is open, the form goes away on the next render.
  function pushed(): ReactElement | undefined {
    // The key makes a new detail for each event. Without it, choosing another day while one is
    // open would reuse the component along with the state of the day before.
    if (view.name === 'detail')
      return <TeamEventDetailScreen key={view.eventId} eventId={view.eventId} onBack={close} />;
    if (view.name === 'create' && mayOrganize)
      return <CreateTeamEventScreen defaultType="detection" onBack={close} onCreated={openCreated} />;
  }
  // Only the staff frame reveals its cards in turn; elsewhere the card is returned bare.
  function cardOf(event: TeamEvent, index: number) {
    const card = <DetectionCard event={event} onPress={() => open(event.id)} />;
    if (!forStaff) return card;
    return <StaggerReveal index={Math.min(index, LAST_STAGGERED)}>{card}</StaggerReveal>;
  }

  // There are two ways back: the one given to ListBesideDetail closes what is open over or beside
  // the list, while the one given to Frame leaves the whole screen.
  return (
    <ListBesideDetail
      detail={pushed()}
      onBack={close}
      empty={<ListEmptyPanel icon="search" title={TITLE} subtitle="Choisissez une journée." />}
    >
      <Frame forStaff={forStaff} count={events.length} onBack={onBack}>
        <List
          source={source}
          rows={events}
          keyOf={({ id }) => id}
          renderRow={cardOf}
          loading={<ListSpinner color={brand} />}
          empty={
            <KorvelText muted style={styles.empty}>
              Aucune détection programmée. Les clubs et organisateurs peuvent en créer une.
            </KorvelText>
          }
          header={
            <>
              <View style={styles.banner}>
                <Icon name="football" size={28} color={brand} />
                <View style={styles.bannerTexts}>
                  <KorvelText variant="section">Scouting Korvel</KorvelText>
                  <KorvelText variant="caption">
                    Journées de détection reliées à votre calendrier. Inscrivez-vous ou organisez une session pour votre
                    club.
                  </KorvelText>
                </View>
              </View>
              {mayOrganize && (
                <KorvelButton icon="add" label="Organiser une détection" onPress={() => setView({ name: 'create' })} />
              )}
            </>
          }
        />
      </Frame>
    </ListBesideDetail>
  );
}

/**
 * Used by both the card and the screen, each with its current colours. It can stand below them
 * because they call it only while rendering, after the module has loaded.
 */
const stylesFor = perTheme(({ brandSoft, surface, border }) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: brandSoft,
    },
    bannerTexts: { flex: 1, gap: spacing.xs },
    card: {
      gap: spacing.xs,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: border,
      borderRadius: radius.lg,
      backgroundColor: surface,
    },
    empty: { padding: spacing.xl, textAlign: 'center' },
  }),
);
