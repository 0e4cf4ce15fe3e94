/*
 * Shows one friendly as a card: a coloured status bar, a summary that can be pressed, and a row of
 * commands below it. `MatchFriendlyCard` derives the texts and colours from the match and passes
 * its props on to `Buttons`, which decides what to offer. A command needs its callback, and
 * accepting or marking as played has further conditions. The buttons sit beside the pressable
 * summary and not inside it, so the two keep separate press targets.
 */
import { StyleSheet, View } from 'react-native';
import type { FriendlyMatch, FriendlyMatchLevelType } from '@/core/records/friendlyMatch';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type Translate, tr } from '@/i18n/translate';
import { MatchButton } from '@/kits/match/MatchActionRow';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatMatchDateTime, formatMatchTeams, matchStatusStyle } from '@/services/friendlies/friendlyFormat';

interface Props {
  match: FriendlyMatch;
  /**
   * Whether the user's club takes part. Here it affects only the marking as played.
   */
  isMine: boolean;
  /**
   * Needs `onAccept` as well; either one alone shows no button.
   */
  showAccept: boolean;
  /**
   * A percentage, shown as it comes. It is tested against undefined, so 0 appears as "0%".
   */
  iaScore?: number;
  healthWarning?: string;
  /** A command is running, so the buttons are disabled. */
  busy?: boolean;
  /**
   * Makes the summary a button for assistive technology and a tab stop.
   */
  onPress?: () => void;
  onAccept?: () => void;
  /** Only while the user's club may. */
  onCancel?: () => void;
  /**
   * Offered only on the club's own match in the ACCEPTED state, so the caller may pass it for
   * other matches too.
   */
  onMarkPlayed?: () => void;
}

/** A stored type that isn't known shows as it is. */
function levelTypeLabel(t: Translate, type: FriendlyMatchLevelType): string {
  if (type === 'loisir') return tr(t, 'match.level.loisir', 'Loisir');
  if (type === 'mixte') return tr(t, 'match.level.mixte', 'Mixte');
  // The last branch returns the stored value itself, so an unexpected type still gives the details
  // line something to show.
  return type === 'competition' ? tr(t, 'match.competition', 'Competition') : type;
}

/**
 * Works out the commands first and renders nothing if none is left, which avoids an empty padded
 * row under the summary.
 */
function Buttons({
  match,
  isMine,
  showAccept,
  busy,
  onAccept,
  onCancel,
  onMarkPlayed,
  accent,
}: Props & { accent: string }) {
  const { t } = useTranslation();
  // Holds the callback itself or a falsy value, so one constant serves as both the condition and
  // the handler.
  const accept = showAccept && onAccept;
  const markPlayed = isMine && match.status === 'ACCEPTED' && onMarkPlayed;
  // `onCancel` is tested directly because the caller has already applied its rule by leaving it
  // out.
  if (!accept && !onCancel && !markPlayed) return null;
  return (
    <View style={styles.buttons}>
      {accept && (
        <MatchButton
          label={t('matchs.friendly.accept')}
          fill={accent}
          disabled={busy}
          onPress={() => {
            // Accepting gets a confirming haptic from this handler; the other two buttons pass
            // their callbacks straight through.
            korvelHaptics.confirm();
            accept();
          }}
        />
      )}
      {onCancel && <MatchButton label={t('matchs.friendly.cancel')} disabled={busy} onPress={onCancel} />}
      {markPlayed && <MatchButton label={t('matchs.friendly.markPlayed')} disabled={busy} onPress={markPlayed} />}
    </View>
  );
}

/** A friendly, with what the user's club can do about it now. */
export function MatchFriendlyCard(props: Props) {
  const { match, iaScore, healthWarning, onPress } = props;
  const { t } = useTranslation();
  const skin = useMatchSkinTokens();
  const colors = useThemeColors();
  const accent = useMatchAccent();
  // One style gives the label and the colour, so the side bar and the status text match.
  const status = matchStatusStyle(match.status, colors);
  const teams = formatMatchTeams(match);
  // Empty parts are dropped before joining, so no separator is left dangling: Bron, no level, U15
  // and `loisir` give "Bron · U15 · Loisir".
  const details = [match.city, match.level, match.category, levelTypeLabel(t, match.level_type)];
  return (
    <View
      role="group"
      aria-label={teams}
      style={[styles.card, { backgroundColor: skin.surface, borderColor: skin.border, borderRadius: skin.cardRadius }]}
    >
      <View style={[styles.bar, { backgroundColor: status.color }]} />
      {/* Without `onPress` it still reacts to touch, but isn't a tab stop. */}
      <PressableSpring
        haptic
        {...(onPress ? { accessibilityRole: 'button' } : { focusable: false, tabIndex: -1 })}
        onPress={() => onPress?.()}
        style={styles.summary}
      >
        <View style={styles.topRow}>
          <MatchText variant="caption" style={styles.date}>
            {formatMatchDateTime(match.date, match.time_label)}
          </MatchText>
          {iaScore !== undefined && (
            <MatchText variant="caption" tone={accent} style={styles.strong}>{`${iaScore}%`}</MatchText>
          )}
          <MatchText variant="caption" tone={status.color} style={styles.strong}>
            {status.label}
          </MatchText>
        </View>
        <MatchText variant="section">{teams}</MatchText>
        <MatchText variant="caption" muted>
          {details.filter(Boolean).join(' · ')}
        </MatchText>
        {match.has_pitch && <MatchText variant="caption">Terrain disponible</MatchText>}
        {healthWarning ? (
          <MatchText variant="caption" tone={skin.warn} style={styles.aside}>
            {healthWarning}
          </MatchText>
        ) : null}
        {match.message ? (
          <MatchText variant="caption" muted numberOfLines={2} style={styles.aside}>
            {`«\u00a0${match.message}\u00a0»`}
          </MatchText>
        ) : null}
      </PressableSpring>
      <Buttons {...props} accent={accent} />
    </View>
  );
}

/**
 * The bar is placed absolutely along the left edge, so it takes no room from the content, and the
 * card's hidden overflow clips it to the rounded corners. That clipping would also cut a focus
 * ring drawn outside the summary, hence the inside one.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  summary: { gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.md, ...FOCUS_RING_INSIDE },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  date: { flex: 1 },
  strong: { fontWeight: '800' },
  aside: { fontStyle: 'italic' },
  buttons: { flexDirection: 'row', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
});
