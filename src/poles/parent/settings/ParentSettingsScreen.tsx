/*
 * Gathers the selected child's limits, privacy switches and emergency contacts, and beside them
 * the parent's own account, with a code field for linking another child. The child's cards don't
 * navigate themselves: they call back to the screen, which records in state what to open and
 * derives from it the one page pushed on the stack. The pushed pages share a single way back that
 * clears this state. Child data and the guardian's address come from the parent shell, while the
 * profile comes from the session.
 */
import { useState } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { AccountMenu } from '@/features/account/AccountMenu';
import { useSignOut } from '@/features/account/useSignOut';
import { ParentalActivityReportScreen } from '@/features/parental/ParentalActivityReportScreen';
import { ParentalTimeLimitScreen } from '@/features/parental/ParentalTimeLimitScreen';
import { useFamilyCode } from '@/features/parental/useFamilyCode';
import { useSaveLimit } from '@/features/parental/useSaveLimit';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { confirm, showMessage } from '@/platform/dialog';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { resolveDailyLimitMinutes } from '@/services/screenTime';
import { type SupervisionRow, SupervisionSwitches } from '../child/SupervisionSwitches';
import { ParentUnlockCard } from '../home/ParentUnlockCard';
import { useBonusGrant } from '../home/useBonusGrant';
import { EmergencyContactsCard } from './EmergencyContactsCard';

/**
 * The dynamic import keeps the profile editor's code out of this module's own load.
 */
const { EditProfileScreen } = lazyScreens(() => import('@/features/profile/edit/EditProfileScreen'));

/**
 * These names are also the keys of the object that `viewsOf` returns, so a new view needs an entry
 * in both.
 */
type View = 'time' | 'report';

const LIMIT_SWITCH: readonly SupervisionRow[] = [
  { setting: 'screenTime', label: 'control.limit', title: 'common.error' },
];
/**
 * Both switch lists sit at module level, so SupervisionSwitches gets the same array on each
 * render.
 */
const PRIVACY_SWITCHES: readonly SupervisionRow[] = [
  { setting: 'contactsFilter', label: 'control.contactsFilter' },
  { setting: 'liveCarpool', label: 'control.shareTrip' },
  { setting: 'readMessages', label: 'control.readingMessages' },
];

interface ChildProps {
  child: LinkedChild;
  onOpen: (view: View) => void;
  onEditProfile: () => void;
}

function ScreenTime({ child, onOpen }: Omit<ChildProps, 'onEditProfile'>) {
  const { t } = useTranslation();
  const { guardianEmail } = useParentShell();
  // `useless` is a text and not a flag: when set, it is shown as a caption above the buttons. The
  // two strings are the wording handed over for a granted bonus.
  const { grant, isGranting, isAvailable, useless } = useBonusGrant(child, guardianEmail, [
    'Bonus',
    '+15 min accordées.',
  ]);
  // The subtitle sets today's use against the limit resolved from the settings: for Léa, with 45
  // minutes used and a limit of 120, it reads "Léa · 45 / 120 min".
  const { display_name: name, minutesUsedToday, settings } = child;
  return (
    <ParentSectionCard
      title={t('parental.minor.screen.title')}
      subtitle={`${name} · ${minutesUsedToday} / ${resolveDailyLimitMinutes(settings)} min`}
    >
      <SupervisionSwitches child={child} guardianEmail={guardianEmail} rows={LIMIT_SWITCH} />
      {useless && (
        <KorvelText variant="caption" muted>
          {useless}
        </KorvelText>
      )}
      <ParentButtonRow>
        <ParentActionButton label={t('control.days')} tone="ghost" icon="time" onPress={() => onOpen('time')} />
        <ParentActionButton
          label={t('control.bonusToday')}
          icon="add"
          loading={isGranting}
          disabled={!isAvailable}
          onPress={grant}
        />
        <ParentActionButton
          label={t('control.history')}
          tone="ghost"
          icon="document"
          onPress={() => onOpen('report')}
        />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

function ChildSettings({ child, onOpen, onEditProfile }: ChildProps) {
  const { t } = useTranslation();
  const { guardianEmail } = useParentShell();
  // The unlock card is left out when there is no guardian address. The other cards still appear
  // and receive the empty address, which the emergency contacts card answers by disabling its add
  // and remove buttons.
  return (
    <>
      {guardianEmail !== '' && <ParentUnlockCard child={child} guardianEmail={guardianEmail} />}
      <ScreenTime child={child} onOpen={onOpen} />
      <ParentSectionCard title={t('control.privacy')} subtitle={t('control.privacyHint')}>
        <SupervisionSwitches child={child} guardianEmail={guardianEmail} rows={PRIVACY_SWITCHES} />
      </ParentSectionCard>
      <EmergencyContactsCard child={child} guardianEmail={guardianEmail} onEditProfile={onEditProfile} />
    </>
  );
}

function SupporterCard() {
  const { t } = useTranslation();
  const { isEnabled } = usePlatformFeatureFlags();
  const { openParentSupporterGuest } = useProductLine();
  const { run, isBusy } = useCommand();
  // The feature flag is read on the press, so the card stays visible while the feature is off and
  // the parent gets an explanation instead of a missing button.
  const open = () =>
    isEnabled('supporter')
      ? run({ title: 'Bascule impossible', fallback: 'Réessayez plus tard.' }, openParentSupporterGuest)
      : showMessage('Pôle temporairement fermé', 'Le pôle Supporter est désactivé pour le moment.');
  return (
    <ParentSectionCard title={t('control.supporter')} subtitle={t('control.supporterHint')}>
      <ParentActionButton label={t('control.openSupporter')} icon="swap-horizontal" loading={isBusy} onPress={open} />
    </ParentSectionCard>
  );
}

function LinkCard() {
  const { t } = useTranslation();
  const { guardianEmail } = useParentShell();
  // The callback turns the linked child's name into the title and text of the notice. The
  // keyboard's submit key and the button both call the same `link`.
  const { code, setCode, link, isLinking } = useFamilyCode(guardianEmail, name => [
    'Lié',
    `${name} est maintenant lié à votre compte.`,
  ]);
  return (
    <ParentSectionCard title={t('control.linkAnother')} subtitle={t('control.codeHint')}>
      <Field
        label={t('control.code')}
        kind="count"
        maxLength={6}
        placeholder="123456"
        value={code}
        onChangeText={setCode}
        onSubmitEditing={link}
      />
      <ParentActionButton
        label={t('control.checkCode')}
        icon="checkmark-circle"
        loading={isLinking}
        disabled={guardianEmail === ''}
        onPress={link}
      />
    </ParentSectionCard>
  );
}

function useConfirmedDeparture() {
  const { t } = useTranslation();
  const signOut = useSignOut();
  // Signing out waits for the confirmation; declining it leaves the session as it is. The same
  // translated words serve as the dialog's title and as its confirm button.
  const [ask] = useOnce(async () => {
    const question = { title: t('control.signOut'), message: t('control.leave'), confirm: t('control.signOut') };
    if (await confirm({ ...question, destructive: true })) await signOut();
  });
  return ask;
}

/** The selected child's limits and privacy, and the parent's own account. */
export function ParentSettingsScreen() {
  const { t } = useTranslation();
  const { selected, failure, guardianEmail } = useParentShell();
  // The child's uid is stored with the view so that the page can be matched against the current
  // selection. Opened as { childUid: 'a', view: 'time' }, it is hidden once child 'b' is selected,
  // and returns if 'a' is selected again before anything clears it.
  const [opened, open] = useState<{ childUid: string; view: View }>();
  const leave = useConfirmedDeparture();
  // Called even without a selected child, because hooks must run on each render; the uid is then
  // undefined.
  const saveLimit = useSaveLimit(selected?.uid, guardianEmail);
  const { profile, refreshProfile } = useAuth();
  // Held apart from `opened` because the profile belongs to the parent: it can be edited with no
  // child selected.
  const [isEditing, setEditing] = useState(false);
  const editProfile = () => setEditing(true);
  // Clears both states, since either can be behind the page on top. Clearing only the profile flag
  // would uncover a child page that was opened earlier.
  const back = () => {
    open(undefined);
    setEditing(false);
  };

  // Creates both elements but mounts neither: only the one picked by `opened.view` reaches the
  // stack. The limit page starts from the child's stored minutes and days.
  const viewsOf = ({ uid, display_name, settings }: LinkedChild) => ({
    time: (
      <ParentalTimeLimitScreen
        minutes={settings.daily_limit_minutes}
        activeDays={settings.active_days}
        onSave={saveLimit}
        onBack={back}
      />
    ),
    report: <ParentalActivityReportScreen childUid={uid} childName={display_name} onBack={back} />,
  });
  // Closed when the selection changes: a limit chosen for one child is never saved for another.
  const childView = selected && opened?.childUid === selected.uid ? viewsOf(selected)[opened.view] : undefined;
  // The profile editor wins over a child page. As long as no profile is loaded, asking to edit has
  // no visible effect and the child page, if there is one, stays.
  const pushed =
    isEditing && profile ? <EditProfileScreen user={profile} onBack={back} onSaved={refreshProfile} /> : childView;

  // The invitation to select a child is held back when the shell reports a failure, as the missing
  // selection may then come from the failed load. The key on ChildSettings remounts its cards for
  // each child, so a half-typed emergency contact isn't carried from one child to another.
  return (
    <ScreenStack pushed={pushed} onBack={back}>
      <ParentPageFrame identity={PARENT_PAGES.reglages}>
        <ParentScroll
          aside={
            <AfterFirstFrame>
              <SupporterCard />
              <LinkCard />
              <AccountMenu
                links={[
                  {
                    key: 'profil',
                    icon: 'person',
                    label: t('control.profile'),
                    hint: t('control.profileHint'),
                    onPress: editProfile,
                  },
                ]}
                onSignOut={leave}
              />
            </AfterFirstFrame>
          }
        >
          <ChildSwitch />
          {selected && (
            <ChildSettings
              key={selected.uid}
              child={selected}
              onOpen={view => open({ childUid: selected.uid, view })}
              onEditProfile={editProfile}
            />
          )}
          {!selected && !failure && (
            <ParentSectionCard title="Aucun enfant sélectionné">
              <KorvelText muted>Sélectionnez un enfant depuis l’accueil pour gérer les réglages.</KorvelText>
            </ParentSectionCard>
          )}
        </ParentScroll>
      </ParentPageFrame>
    </ScreenStack>
  );
}
