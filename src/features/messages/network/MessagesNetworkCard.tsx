/*
 * Draws one network suggestion as a pressable row with a face, name, match score, role, reason and
 * call to action. It keeps no state: the caller passes in the suggestion, the club and the saved
 * flag, and a press goes straight back through onPress. SuggestionFace chooses between a crest and
 * a person's avatar, and the theme hooks supply the colours.
 */
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import type { NetworkSuggestion } from '@/services/network/suggestionRules';
import { SuggestionFace } from './SuggestionFace';

interface Props {
  suggestion: NetworkSuggestion;
  /** Whose offer it is, once it is known. */
  club?: Club;
  isSaved: boolean;
  /**
   * Called without arguments; the press event is dropped on the way.
   */
  onPress: () => void;
}

export function MessagesNetworkCard({ suggestion, club, isSaved, onPress }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const accent = useAccent();
  // Accent text and icons on a plain surface take this ink. The bookmark sits on the accent
  // itself, so its colour comes from readableInk(accent) instead.
  const ink = useAccentInk();
  const { displayName, matchScore, role, reason, kind } = suggestion;
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={() => onPress()}
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <KorvelGradient kind="cta" style={styles.band} />
      <View>
        <SuggestionFace suggestion={suggestion} club={club} size={48} />
        {isSaved && (
          <View aria-label="Enregistré" style={[styles.saved, { backgroundColor: accent }]}>
            <Icon name="bookmark" size={10} color={readableInk(accent)} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <KorvelText numberOfLines={1} style={[styles.name, { color: colors.text }]}>
            {displayName}
          </KorvelText>
          <View style={[styles.score, { backgroundColor: colors.surfaceMuted }]}>
            <KorvelText variant="caption" style={{ color: ink }}>{`${matchScore}%`}</KorvelText>
          </View>
        </View>
        <KorvelText variant="caption" numberOfLines={1} style={{ color: colors.textSecondary }}>
          {role}
        </KorvelText>
        <KorvelText variant="caption" muted numberOfLines={2}>
          {reason}
        </KorvelText>
        <View style={styles.action}>
          <KorvelText variant="caption" accent>
            {kind === 'mercato' ? 'Parcourir' : t('messages.network.discover')}
          </KorvelText>
          <Icon name="chevron-forward" size={14} color={ink} />
        </View>
      </View>
    </PressableSpring>
  );
}

/**
 * The card clips its overflow so that the 3-high band follows the rounded corners; the band is
 * absolute and takes no room in the row. The saved badge is tied to the face size of 48: 34 from
 * the top plus its height of 18 ends at 52, so it hangs 4 below the face, matching the 4 at the
 * right. Change the two together. In texts, minWidth 0 lets a long name be cut short instead of
 * pushing the score out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    paddingTop: spacing.lg,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  band: { position: 'absolute', top: 0, right: 0, left: 0, height: 3 },
  saved: {
    position: 'absolute',
    top: 34,
    right: -4,
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1, fontWeight: '700' },
  score: { paddingHorizontal: spacing.sm, borderRadius: radius.pill },
  action: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 2 },
});
