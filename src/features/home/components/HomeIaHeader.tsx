/*
 * Draws the top of the home in two rows under a thin gradient bar. The first has the brand of the
 * active product line, the score, the shop and the notices; the second has the avatar, a greeting
 * by first name, the city and an optional refresh button. Apart from the shop button, which
 * handles its own press, the actions are passed in as callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { brandForProductLine } from '@/core/lines/brands';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { type PullToRefresh, RefreshButton } from '@/design/list/RefreshableScroll';
import { useHeaderInset } from '@/design/statusBarInset';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { KorvelShopButton } from './KorvelShopButton';
import { ProfileAvatarButton } from './ProfileAvatarButton';
import { TopIconBtn } from './TopIconBtn';

interface Props {
  /**
   * Just these three fields are needed, so an object that isn't a whole User will do.
   */
  profile: Pick<User, 'display_name' | 'avatar_url' | 'city'>;
  /**
   * Shown exactly as given, with no rounding or limit, so the caller has to pass a number fit for
   * display.
   */
  globalScore: number;
  /**
   * At zero the button has no badge, and above 9 the badge reads 9+.
   */
  notificationCount: number;
  onAvatarPress: () => void;
  /**
   * Reached only through the city, so a profile without one offers no way to it. The spoken hint
   * there promises the matches, so the two should change together.
   */
  onLocationPress: () => void;
  onNotificationsPress: () => void;
  /** For browsers, which can't pull the page. */
  pull?: PullToRefresh;
}

/**
 * The accessible flag joins the label and the number into one element, so a screen reader reads
 * them together instead of stopping at a bare number.
 */
function ScoreChip({ score }: { score: number }) {
  const { t } = useTranslation();
  const { accentSoft, accentMuted } = useThemeColors();
  return (
    <View accessible style={[styles.chip, { backgroundColor: accentSoft, borderColor: accentMuted }]}>
      <KorvelText variant="caption" accent style={styles.chipLabel}>
        {t('home.pulse')}
      </KorvelText>
      <KorvelText variant="caption" accent style={styles.score}>
        {score}
      </KorvelText>
    </View>
  );
}

/** Who is at home here, how visible they are, and the ways to shop, notices and profile. */
export function HomeIaHeader(props: Props) {
  const { profile, globalScore, notificationCount, onAvatarPress, onLocationPress, onNotificationsPress, pull } = props;
  const { t } = useTranslation();
  const { productLine } = useAppTheme();
  // This padding goes on the content and not on the gradient bar, which therefore stays at the
  // very top.
  const paddingTop = useHeaderInset();
  // Trimmed before the greeting takes the part ahead of the first space. ' Ana B' gives 'Ana',
  // while without the trim the split would start with an empty string. A name made of spaces alone
  // ends up empty.
  const name = profile.display_name.trim();
  return (
    <AnimatedEntrance kind="fadeDown">
      <KorvelGradient kind="cta" style={styles.bar} />
      <View style={[styles.content, { paddingTop }]}>
        <View style={styles.row}>
          <KorvelText variant="caption" muted numberOfLines={1} style={styles.brand}>
            {brandForProductLine(productLine).name}
          </KorvelText>
          <ScoreChip score={globalScore} />
          <KorvelShopButton compact />
          <TopIconBtn
            icon="notifications"
            label="Notifications"
            badge={notificationCount}
            onPress={onNotificationsPress}
          />
        </View>
        <View style={styles.row}>
          <ProfileAvatarButton displayName={name} avatarUrl={profile.avatar_url} size={52} onPress={onAvatarPress} />
          <View style={styles.identity}>
            <KorvelText
              variant="title"
              accessibilityRole="header"
              numberOfLines={2}
              adjustsFontSizeToFit
              minimumFontScale={0.75}
            >
              {t('home.greeting', { name: name.split(' ')[0] ?? name })}
            </KorvelText>
            {profile.city ? (
              <PressableSpring
                accessibilityRole="button"
                accessibilityHint="Ouvre les matchs"
                onPress={() => onLocationPress()}
                style={styles.city}
              >
                <KorvelText variant="caption" accent numberOfLines={1}>
                  {profile.city}
                </KorvelText>
              </PressableSpring>
            ) : null}
          </View>
          {pull && (
            <View>
              <RefreshButton {...pull} />
            </View>
          )}
        </View>
      </View>
    </AnimatedEntrance>
  );
}

/**
 * The city keeps the full touch height, and its negative vertical margins take back the room this
 * would add below the greeting. The flex on identity leaves the avatar and the refresh button
 * their own widths, so a long name wraps to two lines and then shrinks, to no less than 75% of its
 * size.
 */
const styles = StyleSheet.create({
  bar: { height: 4 },
  content: { gap: spacing.md, paddingBottom: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  brand: { flex: 1, letterSpacing: 1.2, textTransform: 'uppercase' },
  chip: {
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  chipLabel: { fontSize: 10, lineHeight: 14 },
  score: { fontSize: 15, lineHeight: 18, fontWeight: '900' },
  identity: { flex: 1 },
  city: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET, marginVertical: -spacing.md },
});
