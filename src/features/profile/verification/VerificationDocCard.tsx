/*
 * Draws one proof as a card with its title, a coloured status pill and a button for each source it
 * can be taken from. It holds no state: the parent supplies the status, the busy flags and the
 * press handlers, and the card decides what to show from them. The status works through two
 * tables, one giving the translation key and the other the theme colour. Once a proof is verified,
 * its source buttons disappear.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PlayerVerificationCheck } from '@/core/records/user';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';

/**
 * Taken from the stored record's type, so the card and the record can't drift apart. It indexes
 * both tables below, and a status added to the record needs an entry in each.
 */
export type ProofStatus = PlayerVerificationCheck['status'];

/**
 * The values are translation keys, not texts; StatusPill passes them to t. The constant assertion
 * keeps them as exact strings instead of widening them to string.
 */
const STATUS_TEXTS = {
  verified: 'verification.status.verified',
  pending: 'verification.status.pending',
  rejected: 'verification.status.rejected',
  not_submitted: 'verification.status.todo',
} as const;

/**
 * Names of theme colours, not colours themselves, so the pill follows the current theme. They must
 * be keys of what useThemeColors returns.
 */
const STATUS_COLOURS = {
  verified: 'success',
  pending: 'warning',
  rejected: 'error',
  not_submitted: 'textMuted',
} as const;

function StatusPill({ status }: { status: ProofStatus }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // For a rejected proof this reads "error" from the table, takes colors.error from the theme and
  // turns it into an ink. Border and text share the result.
  const ink = accentInk(colors[STATUS_COLOURS[status]], colors);
  return (
    <View style={[styles.status, { borderColor: ink }]}>
      <KorvelText variant="caption" style={{ color: ink }}>
        {t(STATUS_TEXTS[status])}
      </KorvelText>
    </View>
  );
}

export interface ProofSource {
  /**
   * Also the button's React key, so two sources of one card must not share a label. A label that
   * changes, as when sending starts, gives a new button instead of updating the old one.
   */
  label: string;
  icon: IconName;
  onPress: () => void;
}

interface Props {
  /**
   * May end in " *" for a required proof. The heading shows it as it is, but the spoken label of
   * each button drops it: "Photo *" with the source "PDF" is read as "Photo · PDF".
   */
  title: string;
  subtitle: string;
  /**
   * Picks the pill, the icon and whether the sources are shown.
   */
  status: ProofStatus;
  /** Its document is on its way. */
  loading: boolean;
  /** The sources wait, for this card's document or another. */
  disabled?: boolean;
  sources: readonly ProofSource[];
}

/** One proof: what it is, where it stands, and where to take it from until it is accepted. */
export function VerificationDocCard({ title, subtitle, status, loading, disabled = loading, sources }: Props) {
  const colors = useThemeColors();
  const accent = useAccentInk();
  // Only verified hides the sources. A pending or rejected proof keeps its buttons, so another
  // document can be sent in its place.
  const isVerified = status === 'verified';
  // When the parent leaves disabled out, it takes the value of loading, so a card always locks its
  // own buttons while sending. A parent that passes it must cover that case itself. The sending
  // row depends on loading alone, so a card locked for another's sake shows no spinner.
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.well, { backgroundColor: colors.surfaceMuted }]}>
          <Icon
            name={isVerified ? 'checkmark-circle' : 'document'}
            color={isVerified ? accentInk(colors.success, colors) : accent}
          />
        </View>
        <View style={styles.texts}>
          <KorvelText variant="section" accessibilityRole="header">
            {title}
          </KorvelText>
          <KorvelText variant="caption">{subtitle}</KorvelText>
        </View>
      </View>
      <StatusPill status={status} />
      {!isVerified && (
        <View style={styles.sources}>
          {sources.map(source => (
            <KorvelButton
              key={source.label}
              variant="ghost"
              size="sm"
              icon={source.icon}
              label={source.label}
              accessibilityLabel={`${title.replace(' *', '')} · ${source.label}`}
              disabled={disabled}
              onPress={source.onPress}
              style={styles.source}
            />
          ))}
        </View>
      )}
      {loading && (
        <View role="status" style={styles.sending}>
          <ActivityIndicator aria-hidden size="small" color={accent} />
          <KorvelText variant="caption">Envoi en cours…</KorvelText>
        </View>
      )}
    </KorvelSurface>
  );
}

/**
 * Source buttons start from a width of 92 and grow to fill the row. Three of them need 276 plus
 * two gaps; with less room, the last one wraps onto a new line.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  well: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  texts: { flex: 1, gap: 2 },
  status: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  sources: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  source: { flexGrow: 1, flexBasis: 92, paddingHorizontal: spacing.sm },
  sending: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
