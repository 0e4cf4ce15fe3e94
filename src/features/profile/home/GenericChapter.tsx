/*
 * Renders one profile chapter at a time by looking up its page from the chapter id and placing it
 * in a shared scroll view. The pages read the same home object and send presses back through its
 * open function or its handlers. Menu rows are built by plain functions from the user's standing
 * and club, and sections that would have nothing to offer are left out. Texts come mostly from the
 * translator, which those functions receive as an argument.
 */
import { StyleSheet, View } from 'react-native';
import { sharesContacts } from '@/core/accounts/contactPrivacy';
import { isMinorUser } from '@/core/accounts/minors';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { openHelpChatbot, openKorvelAi } from '@/features/assistants/assistantOpeners';
import { ProgressionBlock } from '@/features/career/ProgressionBlock';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { AlertCard } from '../kit/AlertCard';
import { type ProfileMenuItem, ProfileMenuSection } from '../kit/ProfileMenuSection';
import { type ProfileQuickAction, ProfileQuickGrid } from '../kit/ProfileQuickGrid';
import { ProfileSection } from '../kit/ProfileSection';
import { OrganizerReminderCard } from '../reminders/OrganizerReminderCard';
import { ContactPrivacySettingsCard } from '../settings/ContactPrivacySettingsCard';
import { ProfilePreferencesCard } from '../settings/ProfilePreferencesCard';
import { describeRefusal, provesDiploma } from '../verification/verificationSteps';
import { ProfileCompletionPanel } from './ProfileCompletionPanel';
import { ProofNotice } from './ProofNotice';
import type { ProfileChapterId } from './profileChapters';
import type { ProfileChapterProps, ProfileHome } from './profileHome';

/**
 * The pages are function declarations, which are hoisted, so this table can stand above them;
 * arrow constants would not exist yet when it is built. The Record type makes a chapter without a
 * page a type error.
 */
const PAGES: Record<ProfileChapterId, (props: ProfileChapterProps) => React.ReactNode> = {
  apercu: AccountPage,
  cv: CareerPage,
  activite: ActivityPage,
  reglages: SettingsPage,
};

/** A chapter of everybody who is neither a player nor a coach. */
export function GenericChapter(props: ProfileChapterProps) {
  // Used as a component and not called as a function, because the pages call different hooks. When
  // the id changes, React unmounts the old page and mounts the new one.
  const Page = PAGES[props.id];
  return (
    <PageScroll nestedScrollEnabled showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <Page {...props} />
    </PageScroll>
  );
}

/** Other roles have them in the menu of their shell. */
const ASSISTANTS: ProfileQuickAction[] = [
  { id: 'korvel_ai', label: 'Korvel AI', icon: 'star-four-points', onPress: openKorvelAi },
  { id: 'help', label: 'Aide', icon: 'help', onPress: openHelpChatbot },
];

function AccountPage({ home, showChapter }: ProfileChapterProps) {
  const { t } = useTranslation();
  const { profile, standing, progression, reminders, quickActions, open } = home;
  // Asks for the apercu chapter before the editor opens. It serves the completion panel's main
  // button and its items, except the club, which leads to joinClub.
  const edit = () => {
    showChapter('apercu');
    open('edit');
  };
  // Only the topmost section gets first: the proof section when a document is needed, otherwise
  // the preferences. A section added above them must take that over.
  return (
    <>
      {standing.needsDocumentUpload && (
        <ProfileSection first title={t('profile.verify.title')} subtitle={t('profile.verify.documentsRequired')}>
          <ProofNotice home={home} />
        </ProfileSection>
      )}
      <ProfileSection
        first={!standing.needsDocumentUpload}
        title={t('profile.section.preferences')}
        subtitle={t('profile.section.preferencesSub')}
      >
        <ProfilePreferencesCard profile={profile} />
      </ProfileSection>
      <ProfileSection title={t('profile.section.shortcuts')} subtitle={t('profile.section.shortcutsSub')}>
        <ProfileQuickGrid compact actions={[...quickActions, ...(profile.role === 'organizer' ? ASSISTANTS : [])]} />
      </ProfileSection>
      <ProfileSection title={t('profile.section.completion')} subtitle={t('profile.section.completionSub')}>
        <ProfileCompletionPanel
          user={profile}
          onCompletePress={edit}
          // The editor has no field for a club.
          onItemPress={item => (item === 'club' ? open('joinClub') : edit())}
        />
      </ProfileSection>
      <ProfileSection title={t('profile.section.progression')} subtitle={t('profile.section.progressionSub')}>
        <ProgressionBlock progression={progression} />
      </ProfileSection>
      {standing.canManageClub && (
        <ProfileSection title={t('profile.section.organization')} subtitle={t('profile.section.organizationSub')}>
          <OrganizerReminderCard reminders={reminders} />
        </ProfileSection>
      )}
    </>
  );
}

/**
 * A value of nothing but spaces counts as missing, and its label disappears with it.
 */
const InfoLine = ({ label, value }: { label: string; value?: string }) =>
  value?.trim() ? (
    <>
      <KorvelText variant="caption">{label}</KorvelText>
      <KorvelText>{value}</KorvelText>
    </>
  ) : null;

function CareerPage({ home: { profile: user, open } }: ProfileChapterProps) {
  const { t } = useTranslation();
  const { job_title, diploma, license_number, specialties = [] } = user.profile;
  // True only if no title, diploma, licence or specialty has visible text: a diploma of "  " alone
  // leaves it true, "BEF" makes it false. The invitation to complete the career depends on it.
  const isEmpty = ![job_title, diploma, license_number, ...specialties].some(text => text?.trim());
  return (
    <ProfileSection first title={t('profile.section.career')} subtitle={t('profile.section.careerSub')}>
      <KorvelSurface variant="module" style={styles.card}>
        <InfoLine label={t('profile.field.title')} value={job_title} />
        <InfoLine label={t('profile.diploma')} value={diploma} />
        <InfoLine label={t('profile.field.license')} value={license_number} />
        {specialties.length > 0 && (
          <KorvelText muted>{`${t('profile.specialties')} : ${specialties.join(' · ')}`}</KorvelText>
        )}
        {isEmpty && <KorvelText muted>{t('profile.cv.incomplete')}</KorvelText>}
        <KorvelButton variant="ghost" size="sm" label={t('profile.account.edit')} onPress={() => open('edit')} />
      </KorvelSurface>
    </ProfileSection>
  );
}

function ActivityPage({ home }: ProfileChapterProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const { profile, standing, open } = home;
  // The club link decides between the menu and the hint to join; the items below are built either
  // way but shown only with a club. The right to manage a club adds the team row and doesn't
  // replace the link.
  const hasClub = Boolean(profile.profile.club_id);
  const items: ProfileMenuItem[] = [
    ...(standing.canManageClub ? [teamItem(home, t)] : []),
    {
      icon: 'notifications',
      title: t('profile.club.announcements'),
      subtitle: t('profile.club.news'),
      onPress: () => open('announcements'),
    },
  ];
  return (
    <ProfileSection
      first
      title={t('profile.section.club')}
      subtitle={t(hasClub ? 'profile.club.linked' : 'profile.club.join')}
    >
      {hasClub ? (
        <ProfileMenuSection items={items} />
      ) : (
        <KorvelSurface variant="flat" style={styles.hint}>
          <Icon name="people" color={accentInk(colors.accent, colors)} />
          <KorvelText variant="caption" style={styles.fill}>
            {t('profile.club.joinHint')}
          </KorvelText>
        </KorvelSurface>
      )}
    </ProfileSection>
  );
}

/**
 * Taken from the hook's own return type, so the row builders below accept exactly the translator
 * that the pages pass them.
 */
type Texts = ReturnType<typeof useTranslation>['t'];

/**
 * Shared by the activity and settings chapters, so both rows read the same and lead to the same
 * place. It isn't a component and can't call useTranslation, hence the t argument.
 */
const teamItem = ({ open }: ProfileHome, t: Texts): ProfileMenuItem => ({
  icon: 'people',
  title: t('profile.team.manage'),
  subtitle: t('profile.team.manageSub'),
  onPress: () => open('team'),
});

function structureItems(home: ProfileHome, t: Texts): ProfileMenuItem[] {
  const { profile, standing, open } = home;
  const items: ProfileMenuItem[] = [];
  // Someone who may manage a club and has one gets the team and a way to change or leave it;
  // without one, the choice to create or join. Others get no club row at all.
  if (standing.canManageClub && profile.profile.club_id)
    items.push(teamItem(home, t), {
      icon: 'people',
      title: 'Mon club',
      subtitle: 'En changer, ou le quitter',
      onPress: () => open('joinClub'),
    });
  else if (standing.canManageClub)
    items.push(
      {
        icon: 'business',
        title: t('profile.club.create'),
        subtitle: t('profile.club.joinActionSub'),
        onPress: () => open('createClub'),
      },
      {
        icon: 'people',
        title: t('profile.club.joinAction'),
        subtitle: t('profile.club.convocationsSub'),
        onPress: () => open('joinClub'),
      },
    );
  // Independent of the club rows: a verified user who can't manage a club gets this row alone, a
  // verified manager with a club gets three rows. The title speaks of a diploma only for roles
  // whose proof is one.
  if (standing.proof === 'verified')
    items.push({
      icon: 'shield',
      title: provesDiploma(profile.role) ? t('profile.diploma.verified') : 'Profil vérifié',
      subtitle: t('profile.diploma.badgeActive'),
      onPress: () => open('certificate'),
    });
  // May be empty, in which case SettingsPage leaves out the whole section, heading included.
  return items;
}

/** Where a professional's proof stands, until it is accepted. */
function StaffProof({ home }: { home: ProfileHome }) {
  // The hook has to stay above the early return below, since React needs the same hooks on each
  // render.
  const { t } = useTranslation();
  const { profile, standing, commands, open } = home;
  // Has no entry for verified, and as const keeps each value a title and body pair that can be
  // destructured. A refusal takes its body from the profile through describeRefusal.
  const texts = {
    not_submitted: [t('profile.verify.staff.title'), t('profile.verify.staff.body')],
    pending: ['Vérification en cours', 'Votre document est en cours d’analyse.'],
    rejected: ['Document à renvoyer', describeRefusal(profile)],
  } as const;
  // Besides hiding the section, this narrows the proof to the three keys of texts, so the lookup
  // below can't miss.
  if (!standing.proof || standing.proof === 'verified') return null;
  const [title, body] = texts[standing.proof];
  // A pending proof can still be followed by another document, so the button stays and only its
  // label differs. While a document is being sent, the sending text replaces either label.
  const send = standing.proof === 'pending' ? 'Envoyer un autre document' : t('profile.verify.complete');
  return (
    <ProfileSection title={t('profile.verify.title')} subtitle={t('profile.verify.staffSubtitle')}>
      <AlertCard
        title={title}
        body={body}
        cta={commands.isSendingDocument ? t('verification.upload.sending') : send}
        onPress={commands.handlePickDocument}
        secondaryCta={t('profile.verify.tracking')}
        onSecondaryPress={() => open('verification')}
      />
    </ProfileSection>
  );
}

function SettingsPage({ home }: ProfileChapterProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const { profile, open, onReferral, onSignOut } = home;
  // Built before the markup because its length decides whether the section appears.
  const structure = structureItems(home, t);
  const legal: ProfileMenuItem[] = [
    { icon: 'document', title: t('legal.terms'), onPress: () => open('terms') },
    { icon: 'lock', title: t('profile.privacy'), onPress: () => open('privacy') },
  ];
  // The referral row goes to the top of the legal section, and only when home supplies a handler
  // for it.
  if (onReferral)
    legal.unshift({
      icon: 'people',
      title: t('profile.referral'),
      subtitle: t('profile.referralSub'),
      onPress: onReferral,
    });
  // The contact card depends on the role and the guardian portal is withheld from minors, while
  // language, legal and sign-out are shown to all who reach this page. StaffProof decides for
  // itself whether to render.
  return (
    <>
      <ProfileSection first title={t('preferences.language')} subtitle={t('preferences.languageHint')}>
        <LanguageSettingControl variant="card" />
      </ProfileSection>
      {sharesContacts(profile.role) && (
        <View style={styles.contacts}>
          <ContactPrivacySettingsCard profile={profile} />
        </View>
      )}
      <StaffProof home={home} />
      {structure.length > 0 && (
        <ProfileSection title={t('profile.section.structure')} subtitle={t('profile.section.structureSub')}>
          <ProfileMenuSection items={structure} />
        </ProfileSection>
      )}
      {!isMinorUser(profile) && (
        <ProfileSection title={t('profile.section.guardian')}>
          <ProfileMenuSection
            items={[
              {
                icon: 'shield',
                title: t('profile.guardian.portal'),
                subtitle: t('profile.section.guardianSub'),
                onPress: () => open('guardian'),
              },
            ]}
          />
        </ProfileSection>
      )}
      <ProfileSection title={t('profile.section.legal')} subtitle={t('profile.section.legalSub')}>
        <ProfileMenuSection items={legal} />
      </ProfileSection>
      <ProfileSection title={t('profile.section.session')}>
        <PressableSpring
          accessibilityRole="button"
          scaleTo={0.97}
          onPress={onSignOut}
          style={[styles.signOut, { backgroundColor: colors.errorBg, borderColor: colors.error }]}
        >
          <KorvelText variant="caption" style={{ color: accentInk(colors.error, colors) }}>
            {t('profile.logout')}
          </KorvelText>
        </PressableSpring>
      </ProfileSection>
    </>
  );
}

/**
 * The contacts card isn't wrapped in a ProfileSection like its neighbours, so its distance from
 * the section above is set here.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  contacts: { marginTop: spacing.lg },
  card: { gap: spacing.xs, padding: spacing.lg },
  hint: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  fill: { flex: 1 },
  signOut: { alignItems: 'center', justifyContent: 'center', minHeight: 48, borderWidth: 1, borderRadius: radius.pill },
});
