/*
 * Draws one staff notice as a pressable card, plus a short note that explains how notices are
 * delivered. The card takes the notice, its position in the list and a press callback; it reads
 * nothing itself and leaves marking and navigation to its caller. The notice's type picks the icon
 * and its date the time line, both through the rules in staffNoticeRules. Colours come from the
 * club theme through stylesOf, while textStyles holds the layout that needs no theme. The note is
 * plain text on a raised surface, so other club screens can reuse it.
 */
import { StyleSheet, View } from 'react-native';
import type { StaffNotification } from '@/core/records/staffNotification';
import { Icon } from '@/design/Icon';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubShadow, clubSpace, clubSurfaceElevated, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { entranceTurn } from '@/kits/match/listEntrance';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatStaffNotifWhen, staffNotificationIcon } from './staffNoticeRules';

interface CardProps {
  notice: StaffNotification;
  index: number;
  onPress: () => void;
}

/**
 * A null read_at drives every difference between a new and a read card: accent rail, lifted
 * border, heavier title, pill and spoken prefix. For a read notice the icon well gets faint
 * colours; for a new one nothing is spread, so the well keeps its own.
 */
export function ClubNotifListCard({ notice, index, onPress }: CardProps) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const isNew = notice.read_at === null;
  // An empty title falls back too, so the card and its spoken label always have a heading, as in
  // "Nouveau. Alerte. " followed by the body.
  const title = notice.title || 'Alerte';
  return (
    <AnimatedEntrance kind="fadeUp" index={entranceTurn(index)} delayStep={28}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`${isNew ? 'Nouveau. ' : ''}${title}. ${notice.body}`}
        haptic
        onPress={() => onPress()}
        style={[styles.card, isNew && styles.fresh]}
      >
        <View style={[styles.rail, { backgroundColor: isNew ? tokens.accent : tokens.borderStrong }]} />
        <ClubIconWell
          icon={staffNotificationIcon(notice.type)}
          size="medium"
          {...(!isNew && { color: tokens.faint, fill: tokens.elevated })}
        />
        <View style={textStyles.texts}>
          <View style={textStyles.line}>
            <ClubText numberOfLines={1} style={[textStyles.title, isNew && textStyles.heavy]}>
              {title}
            </ClubText>
            {isNew && <ClubStatusPill label="Nouveau" tone="warn" />}
          </View>
          <ClubText variant="caption" muted numberOfLines={2}>
            {notice.body}
          </ClubText>
          <ClubText variant="caption" muted numberOfLines={1}>
            {formatStaffNotifWhen(notice.created_at)}
          </ClubText>
        </View>
        <Icon name="chevron-forward" size={16} color={tokens.faint} />
      </PressableSpring>
    </AnimatedEntrance>
  );
}

export function ClubNotifDeliveryNote({ text }: { text: string }) {
  const tokens = useClubTokens();
  return (
    <View style={stylesOf(tokens).note}>
      <Icon name="notifications" size={16} color={tokens.faint} />
      <ClubText variant="caption" muted style={textStyles.texts}>
        {text}
      </ClubText>
    </View>
  );
}

/**
 * In the style array fresh comes after card, so its border colour wins. The rail is positioned
 * absolutely over the full height, and the card's overflow clips it to the rounded corners.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceRow(tokens), padding: clubSpace.md, paddingLeft: clubSpace.lg, overflow: 'hidden' },
  fresh: { borderColor: tokens.borderStrong, ...clubShadow.lift },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  note: {
    ...clubSurfaceElevated(tokens),
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.sm,
    padding: clubSpace.md,
  },
}));

const textStyles = StyleSheet.create({
  texts: { flex: 1, gap: clubSpace.xxs },
  line: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  title: { flex: 1, fontWeight: '600' },
  heavy: { fontWeight: '800' },
});
