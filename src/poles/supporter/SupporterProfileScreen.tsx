/*
 * Shows the supporter's profile as a scrolling menu, with a header card on top and the ways out at
 * the bottom. An entry does one of three things: it sets view, which pushes a sub-screen on the
 * stack, it switches the main tab, or it calls a helper such as sharing or the help chatbot.
 * Closing a sub-screen clears view and so leads back to the menu. The data comes from the
 * signed-in profile, and saving an edit calls refreshProfile, since no copy is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { settings } from '@/core/settings';
import { useCommand } from '@/core/useCommand';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { MemberAvatar } from '@/design/MemberAvatar';
import { BareFrame } from '@/design/page/BareFrame';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { openHelpChatbot } from '@/features/assistants/assistantOpeners';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useGuardianEntry } from '@/features/parental/useGuardianEntry';
import { ProfileMenuSection } from '@/features/profile/kit/ProfileMenuSection';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabCommands } from '@/navigation/tabNavigation';
import { usePendingTargetOf } from '@/navigation/usePendingTargetOf';
import { share } from '@/platform/share';

/**
 * The sub-screens are imported through functions, so their modules are not static imports of this
 * one. Each name taken here must match an export of its module.
 */
const { EditProfileScreen } = lazyScreens(() => import('@/features/profile/edit/EditProfileScreen'));
const { ReferralScreen } = lazyScreens(() => import('@/features/profile/ReferralScreen'));
const { LegalDocumentScreen } = lazyScreens(() => import('@/features/legal/LegalDocumentScreen'));

/**
 * Names the entries of pushed below. A new sub-screen needs a member here and an element there, or
 * pushed[view] no longer type-checks.
 */
type SubScreen = 'edit' | 'terms' | 'privacy' | 'referral';

/**
 * Lives outside the component because it needs nothing from a render. The trim removes the space
 * before the address when the setting is empty, so the message doesn't end in a blank.
 */
const shareKorvel = () =>
  bestEffort('[supporter] share', () =>
    share({
      message:
        `Rejoins-moi sur Korvel, l’application officielle du football amateur et pro ! ${settings.siteUrl}`.trim(),
    }),
  );

export function SupporterProfileScreen() {
  const { t } = useTranslation();
  const { profile, refreshProfile } = useAuth();
  const { setActiveTab } = useTabCommands();
  const { openSpacePicker, hasSpaces } = useLaunchIntro();
  const askToSignOut = useConfirmedSignOut(t('supporter.menu.leave'));
  const colors = useThemeColors();
  // Undefined stands for the menu itself. One value is enough, since one sub-screen at most is
  // open at a time.
  const [view, setView] = useState<SubScreen>();
  // Shared by the stack and the four sub-screens, so that a back gesture and a back button end in
  // the same state.
  const close = () => setView(undefined);
  // Used in two places: the links join the end of the first menu section, with label and hint
  // renamed to title and subtitle, and the portal is rendered beside the scroll area, so it
  // doesn't scroll with the page.
  const guardian = useGuardianEntry({ followsLinks: true });
  // Called for its effect alone: nothing here reads a result.
  usePendingTargetOf('profil');
  // Has to stay below the hooks. React expects the same hooks in the same order on each render,
  // and the profile can come or go between two of them.
  if (!profile) return null;

  // Building the four elements on each render is cheap, as an element is only a description and
  // the stack receives just the chosen one. The keys matter for terms and privacy: both use
  // LegalDocumentScreen, and without different keys React could keep the state of one document for
  // the other.
  const pushed = {
    edit: <EditProfileScreen key="edit" user={profile} onBack={close} onSaved={refreshProfile} />,
    terms: <LegalDocumentScreen key="terms" documentId="terms" onBack={close} />,
    privacy: <LegalDocumentScreen key="privacy" documentId="privacy" onBack={close} />,
    referral: <ReferralScreen key="referral" onBack={close} />,
  };
  // With view undefined the expression gives undefined and nothing is pushed; with 'edit' it gives
  // the edit screen. The reveal indexes run from 0 to 5 down the page, and index 4 belongs to
  // BackToParent, which sets it itself.
  return (
    <ScreenStack pushed={view && pushed[view]} onBack={close}>
      <BareFrame>
        <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <StaggerReveal index={0}>
            <HeaderCard profile={profile} />
          </StaggerReveal>
          <StaggerReveal index={1}>
            <ProfileMenuSection
              title={t('supporter.menu.experience')}
              items={[
                {
                  icon: 'person',
                  title: t('supporter.profile.editProfile'),
                  subtitle: t('supporter.menu.editSub'),
                  onPress: () => setView('edit'),
                },
                {
                  icon: 'football',
                  title: t('supporter.menu.clubs'),
                  subtitle: t('supporter.menu.clubsSub'),
                  // The clubs live under the 'plus' key, the same one that SupporterClubsScreen
                  // gives its pane. The key doesn't reveal this, so change both together.
                  onPress: () => setActiveTab('plus'),
                },
                {
                  icon: 'trophy',
                  title: t('supporter.menu.competitions'),
                  subtitle: t('supporter.menu.competitionsSub'),
                  // Likewise, 'feed' is the key of the competitions pane here, not of a news feed.
                  onPress: () => setActiveTab('feed'),
                },
                {
                  icon: 'people',
                  title: t('supporter.menu.referral'),
                  subtitle: t('supporter.menu.referralSub'),
                  // The referral page is pushed over the menu like the editor, so the main tab
                  // stays as it is.
                  onPress: () => setView('referral'),
                },
                ...guardian.links.map(({ label, hint, ...link }) => ({ ...link, title: label, subtitle: hint })),
              ]}
            />
          </StaggerReveal>
          <StaggerReveal index={2} style={styles.preferences}>
            <KorvelText variant="eyebrow" style={styles.centred}>
              {t('supporter.menu.display')}
            </KorvelText>
            <LanguageSettingControl variant="card" />
          </StaggerReveal>
          <StaggerReveal index={3}>
            <ProfileMenuSection
              title={t('supporter.menu.information')}
              items={[
                {
                  icon: 'help',
                  title: t('help.title'),
                  subtitle: t('help.subtitle'),
                  onPress: openHelpChatbot,
                },
                { icon: 'document', title: t('legal.terms'), onPress: () => setView('terms') },
                { icon: 'shield', title: t('supporter.menu.privacy'), onPress: () => setView('privacy') },
                {
                  icon: 'share',
                  title: t('supporter.menu.share'),
                  subtitle: t('supporter.menu.shareSub'),
                  onPress: shareKorvel,
                },
              ]}
            />
          </StaggerReveal>
          <BackToParent role={profile.role} />
          <StaggerReveal index={5} style={styles.footer}>
            {hasSpaces && (
              <PressableSpring
                accessibilityRole="button"
                accessibilityLabel={t('auth.changeUniverse')}
                haptic
                scaleTo={0.97}
                onPress={openSpacePicker}
                style={[styles.button, { borderColor: colors.borderMedium }]}
              >
                <KorvelSymbol size={18} />
                <KorvelText variant="section" style={styles.buttonLabel}>
                  {t('auth.changeUniverse')}
                </KorvelText>
              </PressableSpring>
            )}
            <PressableSpring
              accessibilityRole="button"
              haptic
              scaleTo={0.97}
              onPress={askToSignOut}
              style={[styles.button, { backgroundColor: colors.errorBg, borderColor: withAlpha(colors.error, 0.4) }]}
            >
              <Icon name="log-out" size={18} color={colors.error} />
              <KorvelText variant="section" style={[styles.buttonLabel, { color: colors.error }]}>
                {t('profile.logout')}
              </KorvelText>
            </PressableSpring>
          </StaggerReveal>
        </PageScroll>
        {guardian.portal}
      </BareFrame>
    </ScreenStack>
  );
}

/**
 * The outer profile is the whole user, the inner one a record nested in it, which holds club_id.
 * After the destructuring the name profile means the inner one. The email and the city fall back
 * on an empty string as well as on a missing value: with neither, the caption reads "Non renseigné
 * · France".
 */
function HeaderCard({ profile: { display_name, avatar_url, email, city, profile } }: { profile: User }) {
  const colors = useThemeColors();
  const { accentSoft, borderMedium, border, tone4 } = colors;
  // Worked out from the accent together with the theme's colours, then shared by the avatar, the
  // badge and the first figure so that they match.
  const ink = accentInk(colors.accent, colors);
  // A name made of spaces counts as none: "  " becomes "Supporter Korvel", and " Léa " becomes
  // "Léa". The avatar gets the same result as the title.
  const name = display_name.trim() || 'Supporter Korvel';
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.person}>
        <MemberAvatar
          name={name}
          photoUrl={avatar_url}
          size={64}
          colour={ink}
          style={{ borderRadius: radius.md, backgroundColor: accentSoft }}
        />
        <View style={styles.fill}>
          <View style={[styles.badge, { backgroundColor: accentSoft, borderColor: borderMedium }]}>
            <Icon name="heart" variant="filled" size={12} color={ink} />
            <KorvelText variant="eyebrow" style={{ color: ink }}>
              12E HOMME
            </KorvelText>
          </View>
          <KorvelText variant="title" accessibilityRole="header" numberOfLines={1}>
            {name}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1}>
            {`${email || 'Non renseigné'} · ${city || 'France'}`}
          </KorvelText>
        </View>
      </View>
      <View style={[styles.figures, { borderColor: border }]}>
        <Figure value={profile.club_id ? '1' : '0'} label="Club favori" ink={ink} />
        <View style={[styles.divider, { backgroundColor: border }]} />
        <Figure value="Actif" label="Statut Fan" ink={tone4} />
      </View>
    </KorvelSurface>
  );
}

/**
 * Marking the group as accessible makes a screen reader treat value and label as one element, so a
 * bare "1" isn't met without "Club favori".
 */
const Figure = ({ value, label, ink }: { value: string; label: string; ink: string }) => (
  <View accessible style={styles.figure}>
    <KorvelText variant="section" style={{ color: ink }}>
      {value}
    </KorvelText>
    <KorvelText variant="caption">{label}</KorvelText>
  </View>
);

/** Parents reach this pole from their own, and only here find the way back. */
function BackToParent({ role }: Pick<User, 'role'>) {
  const { t } = useTranslation();
  // The flag tells whether this parent is here as a guest, and the function beside it ends the
  // visit.
  const { parentGuestSupporter, returnParentFromSupporterGuest } = useProductLine();
  // isBusy turns the button to its loading look while the return runs. The title and the fallback
  // text go to run along with the command, so a failure is handled there and not in this
  // component.
  const { run, isBusy } = useCommand();
  // Both conditions are needed: a supporter has no parent pole to return to, and a parent without
  // the guest flag isn't on a visit. With null the footer keeps index 5, so the order of the
  // reveals doesn't change.
  if (role !== 'parent' || !parentGuestSupporter) return null;
  return (
    <StaggerReveal index={4}>
      <KorvelButton
        icon="people"
        label={t('supporter.menu.toParent')}
        loading={isBusy}
        onPress={() =>
          run({ title: 'Retour impossible', fallback: 'Réessayez plus tard.' }, returnParentFromSupporterGuest)
        }
      />
    </StaggerReveal>
  );
}

/**
 * The bottom padding adds the tab bar's inset to the normal spacing, so that the sign-out button
 * can be scrolled clear of the bar.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingTop: spacing.md, paddingBottom: TAB_BAR_CONTENT_INSET + spacing.xl },
  card: { gap: spacing.lg, padding: spacing.lg },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginBottom: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  figures: { flexDirection: 'row', paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth },
  figure: { flex: 1, alignItems: 'center' },
  divider: { width: StyleSheet.hairlineWidth },
  preferences: { gap: spacing.sm },
  centred: { textAlign: 'center' },
  footer: { gap: spacing.md },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 48,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  buttonLabel: { fontSize: 15 },
});
