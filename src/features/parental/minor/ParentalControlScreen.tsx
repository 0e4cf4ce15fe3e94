/*
 * Gives a minor the view of their own supervision and the few changes open to them. The exported
 * screen first decides from the session's profile whether the account is a minor's. For a minor,
 * one supervision hook supplies the settings, contacts, summary and actions, and every section
 * receives that same object, so a change made in one shows in the others. The report and the time
 * limit open as pushed screens, chosen by a single piece of state that the sections set through
 * onOpen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { hasGuardian } from '@/core/accounts/guardianLimits';
import { isKnownMinor } from '@/core/accounts/minors';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { LabelledSwitch } from '@/design/SwitchRow';
import { spacing } from '@/design/tokens';
import { useThemeColors, useThemedScreen } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import {
  isScreenTimeActiveDay,
  resolveDailyLimitMinutes,
  settingsOfToday,
  shouldEnforceScreenTime,
} from '@/services/screenTime';
import { ActivityItems } from '../ActivityItems';
import { FigureCards } from '../FigureCards';
import { ParentalActivityReportScreen } from '../ParentalActivityReportScreen';
import { ParentalTimeLimitScreen } from '../ParentalTimeLimitScreen';
import { FamilyCard } from './FamilyCard';
import { OwnContacts } from './OwnContacts';
import { OwnScreenTime } from './OwnScreenTime';
import { Section, SupervisionCard } from './SupervisionCard';
import { type OwnSupervision, useOwnSupervision } from './useOwnSupervision';

/**
 * The names double as keys of the screens built in OfMinor.
 */
type View = 'report' | 'time';
/**
 * What a section needs if it can open a detail. Sections that only display take the supervision
 * alone.
 */
type Part = { supervision: OwnSupervision; onOpen: (view: View) => void };

/**
 * While the summary is still loading the conversations read 0, but after a failed read they show a
 * dash, so that a failure doesn't pass for an empty account. The minutes need a limit that is in
 * force today: 25 used of 60 gives "25/60", and a day without a limit gives "…".
 */
function Overview({ supervision }: Pick<Part, 'supervision'>) {
  const { settings, summary, contacts, minutesUsed, error } = supervision;
  // Today's settings can differ from the stored ones while a change waits for its first day, so
  // the figure is worked out from these.
  const today = settingsOfToday(settings);
  const isTimed = shouldEnforceScreenTime(today) && isScreenTimeActiveDay(today.active_days);
  return (
    <Section title="Vue d’ensemble">
      <FigureCards
        figures={[
          { icon: 'chat', value: summary?.messagesCount ?? (error ? '—' : 0), label: 'Conversations' },
          { icon: 'people', value: contacts.filter(({ approved }) => approved).length, label: 'Contacts OK' },
          {
            icon: 'time',
            value: isTimed ? `${minutesUsed}/${resolveDailyLimitMinutes(today)}` : '…',
            label: 'Min. aujourd’hui',
          },
        ]}
      />
    </Section>
  );
}

/**
 * The switch isn't symmetrical. Turning it on goes through limitTime, which can ask the minor
 * first, while turning it off is a plain change that also clears earlier_limits, so no postponed
 * limit is left behind. The lock needs both the minor's switch and the guardian's limit to be on:
 * if the minor's is off, they can still turn it on.
 */
function QuickActions({ supervision, onOpen }: Part) {
  const { settings, summary, change, limitTime, isBusy } = supervision;
  const { screen_time_enabled: isTimed, active_days: days, guardian_limits: limits } = settings;
  // A summary that hasn't arrived counts as no events, and the card then describes the report in
  // general words.
  const recentCount = summary?.recent.length ?? 0;
  return (
    <Section title="Actions rapides">
      <SupervisionCard
        icon="document"
        title="Rapport d'activité"
        text={
          recentCount > 0
            ? formatCount(recentCount, 'événement(s) récent(s)')
            : 'Messages, candidatures et convocations'
        }
        onPress={() => onOpen('report')}
      />
      <SupervisionCard
        icon="time"
        title="Limite & jours actifs"
        text={
          isTimed
            ? `${resolveDailyLimitMinutes(settings)} min / jour · ${formatCount(days.length, 'jour')}`
            : 'Configurer le temps d’écran'
        }
        onPress={() => onOpen('time')}
        aside={
          <LabelledSwitch
            label="Limite de temps d’écran"
            value={isTimed}
            // A limit that the guardian has switched on stays on.
            disabled={isBusy || (isTimed && limits?.screen_time_enabled === true)}
            onChange={isOn => (isOn ? limitTime() : change({ screen_time_enabled: false, earlier_limits: undefined }))}
          />
        }
      />
    </Section>
  );
}

/**
 * Tells the minor what is in force, with a lock where they have no control to change it. Neither
 * card has an action.
 */
function Protections({ supervision: { contacts, settings } }: Pick<Part, 'supervision'>) {
  // Refused contacts don't count as waiting: one approved, one refused and one undecided contact
  // give 1.
  const waiting = contacts.filter(({ approved, blocked }) => !approved && !blocked).length;
  // The filter is on unless it is stored as exactly false, so an account without the setting
  // counts as filtered. decideOnContact reads the setting the same way.
  const isFiltered = settings.contacts_filter_enabled !== false;
  const isGuarded = hasGuardian(settings);
  const lock = <Icon name="lock" size={16} color={useThemeColors().textMuted} />;
  return (
    <Section title="Protections actives">
      <SupervisionCard
        icon="shield"
        title="Supervision du compte"
        text={
          isGuarded
            ? 'Votre tuteur voit votre activité, vos contacts et votre temps d’écran'
            : 'Aucun tuteur ne suit encore ce compte'
        }
        aside={isGuarded && lock}
      />
      <SupervisionCard
        icon="chat"
        title="Filtrage des contacts"
        text={
          !isFiltered
            ? 'Désactivé par votre tuteur'
            : waiting > 0
              ? `${formatCount(waiting, 'contact')} en attente de validation`
              : 'Seuls les contacts approuvés peuvent écrire'
        }
        aside={isFiltered && lock}
      />
    </Section>
  );
}

/**
 * Each half disappears when it has nothing to show, so a new account gets no empty headings.
 * Activity is cut to 3 items, with a link to the full report, and the journal to its first 6
 * entries. An entry of 12 minutes starts with "12 min · ", while one with 0 or no minutes shows
 * just its date.
 */
function Activity({ supervision: { summary, journal }, onOpen }: Part) {
  const recent = summary?.recent ?? [];
  return (
    <>
      {recent.length > 0 && (
        <Section title="Activité récente" link={{ label: 'Tout voir', onPress: () => onOpen('report') }}>
          <ActivityItems items={recent.slice(0, 3)} />
        </Section>
      )}
      {journal.length > 0 && (
        <Section title="Journal simplifié">
          <KorvelText variant="caption" muted>
            Connexions, messages envoyés et temps par section. Sans contenu des messages.
          </KorvelText>
          <ActivityItems
            items={journal.slice(0, 6).map(({ id, label, at, minutes }) => ({
              key: id,
              title: label,
              meta: `${minutes ? `${minutes} min · ` : ''}${formatDate(new Date(at), 'dayTime')}`,
            }))}
          />
        </Section>
      )}
    </>
  );
}

function GoodToKnow({ supervision: { settings } }: Pick<Part, 'supervision'>) {
  // Reading needs a guardian and a permission that isn't exactly false. A missing permission
  // therefore counts as granted, and the minor is told that their conversations can be read.
  const isRead = hasGuardian(settings) && settings.privacy.parent_can_read_messages !== false;
  return (
    <Section title="Bon à savoir">
      <SupervisionCard
        icon="shield"
        title="Supervision active"
        text="Votre activité est suivie pour garantir un usage sûr de Korvel."
      />
      <SupervisionCard
        icon="chat"
        title="Contacts approuvés"
        text="Seuls les contacts validés peuvent vous écrire lorsque le filtre est activé."
      />
      <SupervisionCard
        icon="time"
        title="Temps d’écran"
        text="Une limite quotidienne protège votre équilibre entre sport, école et repos."
      />
      <SupervisionCard
        icon="lock"
        title="Données protégées"
        text={
          isRead
            ? 'Votre tuteur voit vos réglages et peut lire vos conversations.'
            : 'Votre tuteur voit vos réglages mais ne lit pas le contenu de vos messages.'
        }
      />
    </Section>
  );
}

interface Props {
  onBack?: () => void;
  /** Inside a tab, which has its own header. */
  embedded?: boolean;
}

/**
 * Split from the exported screen because the supervision hook needs a user: hooks can't be called
 * conditionally, so the check for a minor has to come before this component is rendered.
 */
function OfMinor({ user, onBack, embedded }: Props & { user: User }) {
  const supervision = useOwnSupervision(user);
  const { settings, error, refresh, limitTime } = supervision;
  // Undefined means that no detail is open. close puts it back there, both for the details' own
  // back buttons and for the stack.
  const [view, open] = useState<View>();
  const close = () => open(undefined);
  // The guardian's limits bound what the minor may choose, and are kept apart from the minor's own
  // values in settings. Without any, both are undefined.
  const { daily_limit_minutes: longest, active_days: days } = settings.guardian_limits ?? {};
  // allowed is passed as soon as the guardian has set either bound, and the other then stays
  // undefined: a maximum of 90 minutes without days gives { minutes: 90, days: undefined }. Saving
  // goes through limitTime, the same path as the switch, but with the chosen minutes and days.
  const screens = {
    report: <ParentalActivityReportScreen childUid={user.uid} childName={user.display_name} onBack={close} />,
    time: (
      <ParentalTimeLimitScreen
        minutes={settings.daily_limit_minutes}
        activeDays={settings.active_days}
        allowed={longest || days ? { minutes: longest, days } : undefined}
        onSave={(daily_limit_minutes, active_days) => limitTime({ daily_limit_minutes, active_days })}
        onBack={close}
      />
    ),
  };
  const part = { supervision, onOpen: open };
  // A failed read puts a banner on top and leaves the sections in place, as they can still show
  // the settings. The card with the time bar depends on the stored switch and not on today, so it
  // also appears before the limit has begun, when it can say from which day it applies.
  const content = (
    <>
      <ReadFailedBanner error={error} onRetry={refresh} />
      <FamilyCard user={user} supervision={supervision} />
      <Overview supervision={supervision} />
      {settings.screen_time_enabled && <OwnScreenTime supervision={supervision} onEdit={() => open('time')} />}
      <QuickActions {...part} />
      <Protections supervision={supervision} />
      <Activity {...part} />
      <OwnContacts supervision={supervision} />
      <GoodToKnow supervision={supervision} />
    </>
  );
  // With no view open, the stack gets undefined and shows the content alone. It stays the outer
  // element in both layouts, so details open the same way in a tab.
  return (
    <ScreenStack pushed={view && screens[view]} onBack={close}>
      {embedded ? (
        <PageScroll contentContainerStyle={styles.list}>{content}</PageScroll>
      ) : (
        <Page title="Contrôle parental" onBack={onBack} contentStyle={styles.list}>
          {content}
        </Page>
      )}
    </ScreenStack>
  );
}

/**
 * Stands in for the screen when the account isn't known to be a minor's. Only the word for the
 * players follows the theme.
 */
function ForMinorsOnly({ onBack }: Pick<Props, 'onBack'>) {
  const { isWoman } = useThemedScreen();
  const players = isWoman ? 'joueuses' : 'joueurs';
  return (
    <Page title="Contrôle parental" onBack={onBack}>
      <KorvelText variant="section">Réservé aux comptes mineurs</KorvelText>
      <KorvelText>{`Cet espace est accessible uniquement pour les ${players} de moins de 18 ans.`}</KorvelText>
    </Page>
  );
}

/** A minor's own view of how their account is supervised, and what they may change of it. */
export function ParentalControlScreen({ onBack, embedded = false }: Props) {
  const { profile } = useAuth();
  // A profile that hasn't loaded fails this test just like an adult's, so supervision data is
  // never asked for without a known minor.
  if (profile && isKnownMinor(profile)) return <OfMinor user={profile} onBack={onBack} embedded={embedded} />;
  // Inside a tab nothing is rendered, since the explanation is a full page with a header of its
  // own, and the tab already has one.
  return embedded ? null : <ForMinorsOnly onBack={onBack} />;
}

const styles = StyleSheet.create({ list: { gap: spacing.xl } });
