/*
 * Shows one suggestion in a modal sheet, with its details on top and the possible actions below.
 * The suggestion itself opens the sheet: without one, nothing is rendered. The buttons depend on
 * the kind of suggestion and on what is known of the target person, who is loaded separately and
 * may arrive later or fail. Each button reports an action name through onAction, and the caller
 * carries it out and decides whether the sheet closes.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { formatDistanceKm } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import type { NetworkSuggestion } from '@/services/network/suggestionRules';
import { SuggestionFace } from './SuggestionFace';

/**
 * 'explore' comes from suggestions that aren't contacts; 'profile', 'favorite' and 'message' come
 * from contacts; 'dismiss' is offered for both.
 */
export type NetworkSheetAction = 'profile' | 'explore' | 'favorite' | 'message' | 'dismiss';

interface Props {
  /** The sheet is open while there is one. */
  suggestion: NetworkSuggestion | undefined;
  /**
   * Stays undefined until the person has been read. The profile button waits for it, while the
   * favourite button needs just the uid in the suggestion.
   */
  targetUser: PublicUser | undefined;
  /**
   * Adds a spinner without hiding the buttons, so the rest of the sheet can be used during the
   * read.
   */
  loadingTarget: boolean;
  targetError: unknown;
  onRetry: () => void;
  isFavorite: boolean;
  favoriteBusy: boolean;
  canMessage: boolean;
  /**
   * Shown under the buttons for a contact. It doesn't disable anything by itself: canMessage does
   * that.
   */
  messageBlockedReason?: string;
  onClose: () => void;
  onAction: (action: NetworkSheetAction) => void;
}

interface ButtonProps {
  icon: IconName;
  label: string;
  primary?: boolean;
  /**
   * Colours the icon of a secondary button, with the accent ink as the fallback. A primary button
   * ignores it, since its icon has to be readable on the accent.
   */
  iconInk?: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * A primary button is filled with the accent, and another has the surface colour and a border.
 * Disabling blocks the press, fades the whole button and mutes the label.
 */
function SheetButton({ icon, label, primary, iconInk, disabled, onPress }: ButtonProps) {
  const colors = useThemeColors();
  const accent = useAccent();
  const accentInk = useAccentInk();
  // Used for the label in both styles, but for the icon in the primary one alone. A disabled label
  // takes textMuted instead, whichever style it has.
  const ink = primary ? readableInk(accent) : colors.text;
  return (
    <PressableSpring
      accessibilityRole="button"
      disabled={disabled}
      haptic
      onPress={() => onPress()}
      style={[
        styles.button,
        primary
          ? { backgroundColor: accent, borderColor: accent }
          : { backgroundColor: colors.surface, borderColor: colors.border },
        disabled && styles.disabled,
      ]}
    >
      <Icon name={icon} size={18} color={primary ? ink : (iconInk ?? accentInk)} />
      <KorvelText style={[styles.label, { color: disabled ? colors.textMuted : ink }]}>{label}</KorvelText>
    </PressableSpring>
  );
}

/**
 * Busy comes first, so while a change is being stored the label promises neither state. The button
 * is disabled during that time as well.
 */
function favouriteLabel({ favoriteBusy, isFavorite }: Props): string {
  if (favoriteBusy) return 'Enregistrement…';
  return isFavorite ? 'Retirer des favoris' : 'Enregistrer pour plus tard';
}

export function MessagesNetworkSheet(props: Props) {
  const { suggestion, targetUser, loadingTarget, onClose, onAction } = props;
  const { t } = useTranslation();
  const colors = useThemeColors();
  const accent = useAccent();
  // Hooks must run in the same order on each render, so this lookup stands before the early return
  // and copes with a missing suggestion through the empty id.
  const club = useReferredClubs([suggestion?.clubId ?? '']).get(suggestion?.clubId ?? '');
  // Returning null is what takes the sheet away. The shell below is given a constant visible, so
  // it is open for as long as it is mounted.
  if (!suggestion) return null;
  const { displayName, role, city, distanceKm, matchScore, reason, kind, targetUid } = suggestion;
  // Splits the actions in two. A contact can get profile, favourite and message buttons, each with
  // its own condition; any other kind gets the single explore button as its primary action.
  const isContact = kind === 'contact';
  // While the person is being read, a contact shows a spinner, a favourite button if it has a uid,
  // and a message button that stays disabled until canMessage is true. If the read fails, the
  // banner offers onRetry and the profile button stays away. A missing distance leaves the city
  // alone, without the separator.
  return (
    <AnimatedModalShell
      visible
      onClose={onClose}
      closeLabel={t('messages.sheet.close')}
      accessibilityLabel={displayName}
    >
      <FieldScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={[styles.hero, { backgroundColor: colors.surface, borderColor: colors.border }]}>
          <KorvelGradient kind="cta" style={styles.band} />
          <View style={styles.row}>
            <SuggestionFace suggestion={suggestion} club={club} size={52} />
            <View style={styles.texts}>
              <KorvelText variant="section" accessibilityRole="header">
                {displayName}
              </KorvelText>
              <KorvelText variant="caption" muted>
                {role}
              </KorvelText>
              <View style={styles.place}>
                <Icon name="location" size={14} color={colors.textMuted} />
                <KorvelText variant="caption" muted style={styles.texts}>
                  {distanceKm === undefined ? city : `${city} · ${formatDistanceKm(distanceKm)}`}
                </KorvelText>
              </View>
            </View>
            <View style={[styles.score, { backgroundColor: accent }]}>
              <KorvelText variant="caption" style={{ color: readableInk(accent) }}>{`${matchScore}%`}</KorvelText>
            </View>
          </View>
          <KorvelText muted>{reason}</KorvelText>
        </View>

        {loadingTarget && <ActivityIndicator aria-label={t('common.loading')} color={accent} />}
        <ReadFailedBanner error={props.targetError} onRetry={props.onRetry} />
        {isContact && targetUser && (
          <SheetButton
            primary
            icon="person"
            label={t('messages.sheet.viewProfile')}
            onPress={() => onAction('profile')}
          />
        )}
        {!isContact && (
          <SheetButton
            primary
            icon="search"
            label={t('messages.sheet.openMercato')}
            onPress={() => onAction('explore')}
          />
        )}
        {isContact && targetUid && (
          <SheetButton
            icon={props.isFavorite ? 'bookmark' : 'bookmark-outline'}
            iconInk={props.isFavorite ? colors.bookmark : undefined}
            label={favouriteLabel(props)}
            disabled={props.favoriteBusy}
            onPress={() => onAction('favorite')}
          />
        )}
        {isContact && (
          <SheetButton
            icon="chat"
            label={t('messages.sheet.writeMessage')}
            iconInk={props.canMessage ? undefined : colors.textMuted}
            disabled={!props.canMessage}
            onPress={() => onAction('message')}
          />
        )}
        {isContact && props.messageBlockedReason && (
          <KorvelText variant="caption" muted style={styles.centred}>
            {props.messageBlockedReason}
          </KorvelText>
        )}
        <PressableSpring accessibilityRole="button" onPress={() => onAction('dismiss')} style={styles.dismiss}>
          <KorvelText muted style={styles.centred}>
            Pas pour le moment
          </KorvelText>
        </PressableSpring>
      </FieldScroll>
    </AnimatedModalShell>
  );
}

/**
 * The hero clips its overflow so that the absolute band keeps to the rounded corners. In texts,
 * flex 1 with minWidth 0 lets long names and places wrap within the row instead of squeezing out
 * the score.
 */
const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, gap: spacing.md, paddingTop: spacing.sm, paddingBottom: spacing.xxl },
  hero: {
    gap: spacing.md,
    padding: spacing.lg,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  band: { position: 'absolute', top: 0, right: 0, left: 0, height: 3 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, minWidth: 0 },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  score: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET + 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  label: { fontWeight: '700' },
  disabled: { opacity: 0.55 },
  dismiss: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  centred: { textAlign: 'center' },
});
