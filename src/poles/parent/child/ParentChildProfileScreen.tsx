/*
 * Puts together the page on one child: who they are as a player, their alerts, guardians, club and
 * season figures, with quick supervision switches at the side. The parent shell supplies the
 * selected child and the guardian's email, and Profile hands these down to the cards. Without a
 * selected child the frame holds a prompt to choose one.
 */
import { StyleSheet, View } from 'react-native';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildFace, ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentAlertChip, ParentSectionCard } from '@/kits/parent/ParentCards';
import { NoChildSelected, ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { ParentUnlockCard } from '../home/ParentUnlockCard';
import { ChildClubCard } from './ChildClubCard';
import { GuardiansCard } from './GuardiansCard';
import { type SupervisionRow, SupervisionSwitches } from './SupervisionSwitches';

/**
 * Rows appear in this order. A `title` is given where the failure dialog should be headed
 * differently from the switch's own label.
 */
const QUICK_CONTROLS: readonly SupervisionRow[] = [
  { setting: 'screenTime', label: 'parental.minor.screen.title' },
  { setting: 'contactsFilter', label: 'control.contactsFilter' },
  { setting: 'readMessages', label: 'control.readMessages', title: 'tabs.messages' },
  { setting: 'liveCarpool', label: 'parentNav.trip.title', title: 'parent.home.tab.trajet' },
];

function Identity({ child }: { child: LinkedChild }) {
  // Each missing detail keeps its place with its own placeholder: a child with only a category of
  // U13 reads "Poste — · U13 · Niveau —". Age is tested against undefined rather than for truth,
  // so that an age of 0 would still be shown.
  const { position, category, level, age, bio } = child.profile.profile;
  return (
    <ParentSectionCard title={child.display_name} subtitle="Profil joueur mineur — identité sportive en lecture seule">
      <View style={styles.identity}>
        <ChildFace child={child} size={56} />
        <View style={styles.texts}>
          <KorvelText>{[position || 'Poste —', category || 'Catégorie —', level || 'Niveau —'].join(' · ')}</KorvelText>
          {age !== undefined && <KorvelText muted>{`Âge : ${age} ans`}</KorvelText>}
        </View>
      </View>
      {bio ? <KorvelText muted>{bio}</KorvelText> : null}
    </ParentSectionCard>
  );
}

/**
 * Stats may be missing as a whole or in part. The default in the map below turns each undefined
 * figure into 0, so a child with 4 matches and nothing else recorded reads 4, 0, 0.
 */
function Season({ stats }: { stats: UserProfileDetails['season_stats'] }) {
  const { t } = useTranslation();
  // `as const` keeps each row a pair and each label a literal, so that `t` gets a known message
  // key and not just some string.
  const figures = [
    ['profile.stats.matches', stats?.matches],
    ['profile.stats.goals', stats?.goals],
    ['profile.stats.assists', stats?.assists],
  ] as const;
  return (
    <ParentSectionCard title="Statistiques sportives">
      <KorvelText variant="caption" muted>
        Non modifiables ici (réservé au staff / matchs).
      </KorvelText>
      <View style={styles.figures}>
        {figures.map(([label, value = 0]) => (
          <View key={label} style={styles.figure}>
            <KorvelText variant="hero">{value}</KorvelText>
            <KorvelText variant="caption" muted>
              {t(label)}
            </KorvelText>
          </View>
        ))}
      </View>
    </ParentSectionCard>
  );
}

/**
 * The guardian's email decides what can be done here. While it is empty, the unlock card is left
 * out, whereas the switches stay visible but disabled, so the parent still sees the current
 * settings.
 */
function Profile({ child }: { child: LinkedChild }) {
  const { t } = useTranslation();
  const { guardianEmail } = useParentShell();
  return (
    <ParentScroll
      aside={
        <ParentSectionCard title={t('control.quick')} subtitle={t('control.quickHint')}>
          <SupervisionSwitches child={child} guardianEmail={guardianEmail} rows={QUICK_CONTROLS} />
        </ParentSectionCard>
      }
    >
      <ChildSwitch />
      <Identity child={child} />
      {child.alerts.map(line => (
        <ParentAlertChip key={line} label={line} />
      ))}
      {guardianEmail !== '' && <ParentUnlockCard child={child} guardianEmail={guardianEmail} />}
      <GuardiansCard child={child} guardianEmail={guardianEmail} />
      <ChildClubCard child={child} />
      <Season stats={child.profile.profile.season_stats} />
    </ParentScroll>
  );
}

/** Who the child is as a player, read only, and the switches for what they may do. */
export function ParentChildProfileScreen() {
  // The key on Profile remounts it when another child is selected. State held by the hooks beneath
  // it, such as a club read or a running command, therefore starts afresh and can't carry over
  // from one child to the next.
  const { selected } = useParentShell();
  return (
    <ParentPageFrame identity={PARENT_PAGES.enfant}>
      {selected ? (
        <Profile key={selected.uid} child={selected} />
      ) : (
        <NoChildSelected text="Sélectionnez un enfant depuis l’accueil." />
      )}
    </ParentPageFrame>
  );
}

const styles = StyleSheet.create({
  identity: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
});
