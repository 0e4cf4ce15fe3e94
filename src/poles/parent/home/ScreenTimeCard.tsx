/*
 * Shows how much screen time the child has used today and lets the guardian add to it. The figures
 * come from the child's record and the screen-time rules, the bonus from useBonusGrant. That hook
 * also tells when a bonus would change nothing: its reason is then shown and the button disabled.
 * The other two buttons only lead to other tabs.
 */
import { StyleSheet, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { KorvelText } from '@/design/KorvelText';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { ParentNavId } from '@/kits/parent/parentNav';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { resolveDailyLimitMinutes, resolveEffectiveLimitMinutes } from '@/services/screenTime';
import { useBonusGrant } from './useBonusGrant';

interface Props {
  child: LinkedChild;
  guardianEmail: string;
  onOpenTab: (id: ParentNavId) => void;
}

export function ScreenTimeCard({ child, guardianEmail, onOpenTab }: Props) {
  const { t } = useTranslation();
  const { brand } = useThemeColors();
  const { display_name: name, settings, minutesUsedToday: used } = child;
  // The 15 in this message and in the button's label is plain text, while the hook grants
  // UNLOCK_MINUTES: a change to one has to be made to the others.
  const { grant, isGranting, isAvailable, useless } = useBonusGrant(child, guardianEmail, [
    'Bonus accordé',
    `+15 min pour ${name} aujourd’hui.`,
  ]);
  // With 45 minutes used and a daily limit of 60, the bar is 75% full. With 90 used the share
  // would be 150, so it is held at 100.
  const percent = clamp(round((used / resolveDailyLimitMinutes(settings)) * 100), 0, 100);
  // The bar is hidden from screen readers; the subtitle carries the figures as text.
  return (
    <ParentSectionCard
      title={t('parental.minor.screen.title')}
      subtitle={`${name} · ${used} / ${resolveEffectiveLimitMinutes(settings)} min`}
    >
      <View aria-hidden style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%`, backgroundColor: brand }]} />
      </View>
      {useless && (
        <KorvelText variant="caption" muted>
          {useless}
        </KorvelText>
      )}
      <ParentButtonRow>
        <ParentActionButton label="+15 min" icon="time" loading={isGranting} disabled={!isAvailable} onPress={grant} />
        <ParentActionButton
          label={t('control.restrict')}
          tone="ghost"
          icon="settings"
          onPress={() => onOpenTab('reglages')}
        />
        <ParentActionButton
          label={t('parentNav.child')}
          tone="ghost"
          icon="person"
          onPress={() => onOpenTab('enfant')}
        />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, overflow: 'hidden', borderRadius: radius.pill, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  fill: { height: 8, borderRadius: radius.pill },
});
