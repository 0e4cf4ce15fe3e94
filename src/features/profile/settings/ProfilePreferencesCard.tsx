/*
 * Stacks two cards: one with a translated heading above the language control, and one for calendar
 * sync. It keeps no state and saves nothing itself; the profile is only passed through to
 * CalendarSyncCard.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CalendarSyncCard } from './CalendarSyncCard';

/** The language and the phone's calendar. */
export function ProfilePreferencesCard({ profile }: { profile: User }) {
  const { t } = useTranslation();
  const accent = useAccentInk();
  // CalendarSyncCard stands beside the surface, not inside it, so the gap of the outer view is
  // what separates the two.
  return (
    <View style={styles.cards}>
      <KorvelSurface variant="module" style={styles.card}>
        <View style={styles.head}>
          <Icon name="settings" size={18} color={accent} />
          <View style={styles.fill}>
            <KorvelText variant="section" accessibilityRole="header">
              {t('preferences.title')}
            </KorvelText>
            <KorvelText variant="caption">{t('preferences.subtitle')}</KorvelText>
          </View>
        </View>
        <LanguageSettingControl variant="row" />
      </KorvelSurface>
      <CalendarSyncCard profile={profile} />
    </View>
  );
}

/**
 * The card pads only its sides, and the heading brings its own vertical padding, so the language
 * row gets no extra space above or below from this card. The fill style lets the texts take the
 * width left by the icon.
 */
const styles = StyleSheet.create({
  cards: { gap: spacing.md },
  card: { borderRadius: radius.lg, paddingHorizontal: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  fill: { flex: 1 },
});
