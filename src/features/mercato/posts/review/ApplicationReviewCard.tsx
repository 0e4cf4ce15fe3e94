/*
 * Draws one application and offers the moves that its status allows. The card changes nothing
 * itself: each press calls a function from the props, and the next status arrives with a new
 * application. Its only state is whether the refusal dialog is open. Until a decision falls, the
 * links lead from PENDING to "En revue" and from VIEWED to "Shortlist", while hiring and refusing
 * are open at every stage. While a command runs, the links and both decision buttons are disabled
 * together.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { type ApplicationStatus, applicationPipelineLabel } from '@/core/records/applicationPipeline';
import type { RecruitmentApplication } from '@/core/records/recruitment';
import { useAppTheme } from '@/core/session/useProductLine';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatTimeAgo, plural } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { StatusPill, trialLine } from '../../mercatoParts';
import { RefusalDialog } from './RefusalDialog';

interface Props {
  application: RecruitmentApplication;
  /**
   * Left out when no score is known, which isn't the same as a score of 0.
   */
  pulseScore?: number;
  /** While a command on this application runs. */
  busy: boolean;
  /**
   * Without it the card has no "Profil" link.
   */
  onViewProfile?: () => void;
  onMarkViewed: () => void;
  onMarkInProgress: () => void;
  onAccept: () => void;
  /**
   * Called from the refusal dialog with the reason, not from the "Refuser" button, which only
   * opens that dialog.
   */
  onReject: (reason: string) => void;
  onScheduleTrial: () => void;
  onOpenDocs: () => void;
  onOpenCarpool: () => void;
}

/**
 * The satisfies clause makes a status without a tone a type error, and "as const" keeps the exact
 * words instead of widening them to string.
 */
const TONES = {
  PENDING: 'neutral',
  VIEWED: 'warning',
  IN_PROGRESS: 'accent',
  ACCEPTED: 'accent',
  REJECTED: 'error',
} as const satisfies Record<ApplicationStatus, string>;

/** One application, with what a manager can do next. */
export function ApplicationReviewCard(props: Props) {
  const { application, pulseScore, busy, onViewProfile } = props;
  const { border, surface } = useThemeColors();
  // Picks the word that stands in for a missing name, "Joueuse" or "Joueur". It follows the theme
  // of the one looking and not the applicant's record.
  const { isWoman } = useAppTheme();
  // Each card has its own, so opening one dialog leaves the other applications alone.
  const [isRefusing, setRefusing] = useState(false);
  const { status, player_name, created_at, cover_letter } = application;
  // An empty stage drops out of the line below by way of filter(Boolean).
  const stage = applicationPipelineLabel(application) ?? '';
  // Compared with undefined because 0 is a real score: it gives "Visibilité 0", where a plain
  // truth test would hide it.
  const meta = [stage, formatTimeAgo(created_at), pulseScore !== undefined && `Visibilité ${pulseScore}`];
  // After a decision the trial link and both decision buttons go. The documents stay within reach,
  // and so does "Covoit" if a trial date was set, since that link depends on the date alone.
  const isFinal = status === 'ACCEPTED' || status === 'REJECTED';

  return (
    <View style={[styles.card, { borderColor: border, backgroundColor: surface }]}>
      <View style={styles.head}>
        <View style={styles.fill}>
          <KorvelText variant="section" numberOfLines={2}>
            {player_name || (isWoman ? 'Joueuse' : 'Joueur')}
          </KorvelText>
          <KorvelText variant="caption">{meta.filter(Boolean).join(' · ')}</KorvelText>
        </View>
        <StatusPill label={stage} tone={TONES[status] ?? 'neutral'} />
      </View>
      <KorvelText>{cover_letter}</KorvelText>
      <Facts application={application} />

      <View style={styles.links}>
        {onViewProfile && <Link icon="eye" label="Profil" disabled={busy} onPress={onViewProfile} />}
        <Link icon="document" label="Docs" disabled={busy} onPress={props.onOpenDocs} />
        {!isFinal && <Link icon="calendar" label="Essai" disabled={busy} onPress={props.onScheduleTrial} />}
        {application.trial_date && <Link icon="car" label="Covoit" disabled={busy} onPress={props.onOpenCarpool} />}
        {status === 'PENDING' && (
          <Link icon="checkmark-circle" label="En revue" disabled={busy} onPress={props.onMarkViewed} />
        )}
        {status === 'VIEWED' && <Link icon="time" label="Shortlist" disabled={busy} onPress={props.onMarkInProgress} />}
        {busy && <ActivityIndicator aria-label="Mise à jour en cours" />}
      </View>
      {!isFinal && (
        <View style={styles.decisions}>
          <KorvelButton size="sm" label="Recruter" disabled={busy} onPress={props.onAccept} style={styles.half} />
          <KorvelButton
            size="sm"
            variant="ghost"
            label="Refuser"
            disabled={busy}
            onPress={() => setRefusing(true)}
            style={styles.half}
          />
        </View>
      )}
      <RefusalDialog visible={isRefusing} onClose={() => setRefusing(false)} onConfirm={props.onReject} />
    </View>
  );
}

/**
 * What has been added to the application so far, one line for each fact. With no trial, document
 * or reason it takes up no space in the card.
 */
function Facts({ application }: { application: RecruitmentApplication }) {
  const { trial_date, trial_place, shared_documents = [], rejection_reason } = application;
  // Both words follow the number: 1 gives "1 document partagé", 2 gives "2 documents partagés".
  const { length } = shared_documents;
  return (
    <>
      {trial_date && <KorvelText variant="caption">{trialLine(trial_date, trial_place)}</KorvelText>}
      {length > 0 && (
        <KorvelText variant="caption">{`${length} ${plural(length, 'document')} ${plural(length, 'partagé')}`}</KorvelText>
      )}
      {rejection_reason ? (
        <KorvelText variant="caption" style={styles.reason}>{`Motif : ${rejection_reason}`}</KorvelText>
      ) : null}
    </>
  );
}

/**
 * A small button within the card, not a web link: it is announced as a button and runs a command.
 */
function Link({
  icon,
  label,
  disabled,
  onPress,
}: {
  icon: IconName;
  label: string;
  disabled: boolean;
  /**
   * Called without arguments, so the press event never reaches the card's callbacks.
   */
  onPress: () => void;
}) {
  const { surfaceMuted } = useThemeColors();
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.link, { backgroundColor: surfaceMuted }, disabled && styles.disabled]}
    >
      <Icon name={icon} size={16} color={ink} />
      <KorvelText variant="caption" accent>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The links get their height from TOUCH_TARGET, because a 16-point icon beside caption text would
 * make too small a target. The two decisions start at 40% each and grow to share the row.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
  reason: { fontStyle: 'italic' },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.5 },
  half: { flexGrow: 1, flexBasis: '40%' },
  decisions: { flexDirection: 'row', gap: spacing.sm },
});
