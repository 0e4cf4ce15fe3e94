/*
 * Draws the strip above the profile of roles other than player and coach: avatar, name, email,
 * role, place and an edit button, with two figures below. It holds no state; the caller supplies
 * the percentage, the score and the upload flag, and both presses go back to it. Colours come from
 * the theme, and a low window drops the row of figures.
 */
import { StyleSheet, View } from 'react-native';
import type { KorvelPulse } from '@/core/accounts/pulse';
import { getVerificationBadge } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { roleLabelOf } from '@/core/roles';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { ProfileAvatarButton } from '@/features/home/components/ProfileAvatarButton';
import { PressableSpring } from '@/motion/PressableSpring';
import { VerificationBadge } from './VerificationBadge';

/**
 * Used for the button's size and again in the left margin of the chips, so that the chips start
 * where the texts do.
 */
const AVATAR = 48;

interface Props {
  profile: User;
  uploadingAvatar: boolean;
  /**
   * Printed as given with a percent sign, so any rounding has to happen before it gets here.
   */
  completionPercent: number;
  /**
   * Narrowed to the score, so a caller need not build a whole pulse.
   */
  pulse: Pick<KorvelPulse, 'score'>;
  onAvatarPress: () => void;
  onEditPress: () => void;
}

/** Who is signed in. Players and coaches have their own cards instead. */
export function ProfileIdentityHeader(props: Props) {
  const { profile, uploadingAvatar, completionPercent, pulse, onAvatarPress, onEditPress } = props;
  const colors = useThemeColors();
  // A low window has little height to spare, so the chips are left out there and the page below
  // gets the room.
  const isLow = useIsLowWindow();
  const accent = accentInk(colors.accent, colors);
  // Empty parts are dropped before joining, so no separator is left dangling: a city without a
  // position gives the city alone. With neither, the result is empty, and the ternary below
  // renders null instead of putting a bare string inside a `View`, which React Native does not
  // accept.
  const place = [profile.city, profile.profile.position].filter(Boolean).join(' · ');
  // The verification badge appears only for the green state, so other states leave no trace in
  // this strip. A physio is labelled 'Pôle santé' in place of the usual role label. The edit
  // button's visible square is 36 wide, but the pressable around it is sized by `TOUCH_TARGET`.
  return (
    <View style={[styles.strip, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <View style={styles.column}>
        <View style={styles.row}>
          <ProfileAvatarButton
            size={AVATAR}
            displayName={profile.display_name}
            avatarUrl={profile.avatar_url}
            uploading={uploadingAvatar}
            onPress={onAvatarPress}
            label="Changer la photo de profil"
          />
          <View style={styles.texts}>
            <KorvelText variant="section" accessibilityRole="header" numberOfLines={2} style={styles.name}>
              {profile.display_name}
            </KorvelText>
            <KorvelText variant="caption" numberOfLines={1}>
              {profile.email}
            </KorvelText>
            <View style={styles.facts}>
              <View style={[styles.role, { backgroundColor: colors.accentSoft }]}>
                <KorvelText variant="caption" style={[styles.heavy, { color: accent }]}>
                  {profile.role === 'physio' ? 'Pôle santé' : roleLabelOf(profile)}
                </KorvelText>
              </View>
              {getVerificationBadge(profile).color === 'green' && <VerificationBadge user={profile} size="sm" />}
              {place ? (
                <KorvelText variant="caption" numberOfLines={1}>
                  {place}
                </KorvelText>
              ) : null}
            </View>
          </View>
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Modifier le profil"
            haptic
            scaleTo={0.94}
            onPress={() => onEditPress()}
            style={styles.edit}
          >
            <View style={[styles.editSquare, { borderColor: colors.borderMedium }]}>
              <Icon name="person" size={18} color={accent} />
            </View>
          </PressableSpring>
        </View>
        {!isLow && (
          <View style={styles.chips}>
            <StatChip label="Profil" value={`${completionPercent}%`} />
            <StatChip label="Visibilité" value={`${pulse.score}`} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `accessible` groups the two texts, so a screen reader meets the figure and its label as one
 * element. The value arrives as text, with its unit already added by the caller.
 */
function StatChip({ label, value }: { label: string; value: string }) {
  const { surfaceMuted, border, text } = useThemeColors();
  return (
    <View accessible style={[styles.chip, { backgroundColor: surfaceMuted, borderColor: border }]}>
      <KorvelText variant="caption" style={[styles.heavy, { color: text }]}>
        {value}
      </KorvelText>
      <KorvelText variant="eyebrow" style={styles.chipLabel}>
        {label}
      </KorvelText>
    </View>
  );
}

/**
 * `PAGE_COLUMN` is spread first, so the gap and padding after it win over any of its own. `texts`
 * has flex 1 to take the width between avatar and edit button, which lets long names wrap or get
 * cut instead of pushing the button out.
 */
const styles = StyleSheet.create({
  strip: { borderBottomWidth: StyleSheet.hairlineWidth },
  column: { ...PAGE_COLUMN, gap: spacing.sm, paddingVertical: spacing.md },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  name: { fontWeight: '900' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs, marginTop: spacing.xs },
  role: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
  heavy: { fontWeight: '800' },
  edit: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  editSquare: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderWidth: 1,
    borderRadius: radius.sm,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginLeft: AVATAR + spacing.md },
  chip: {
    alignItems: 'center',
    minWidth: 52,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.sm,
  },
  chipLabel: { fontSize: 9, letterSpacing: 0.8 },
});
