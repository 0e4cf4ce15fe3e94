/*
 * Draws one waiting membership as a card: who it is, a line on what is awaited, optionally the
 * progress of the licence, and the two answers. Whether `onApprove` is passed decides between a
 * request, which the staff can answer, and an invitation, which they can only open. The row holds
 * no state: `busy` and the callbacks come from the list. The licence steps go through one shared
 * pair of state lists that sets their colour and icon.
 */
import { View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';

export interface PendingLicenseStatus {
  /**
   * 'missing' is the one value that is in neither DONE nor UNDER_WAY, so it alone gets the danger
   * colour.
   */
  medicalCertificate?: 'valid' | 'pending' | 'missing';
  membershipFee?: 'paid' | 'pending';
  fffLicense?: 'validated' | 'in_review' | 'pending';
}

interface Props {
  name: string;
  /** What the person is, when not a player: an approved coach becomes staff. */
  role?: string;
  teamHint?: string;
  /**
   * Blocks both answers while one is being handled; opening the person stays possible.
   */
  busy: boolean;
  /** Only what is known is shown. */
  licenseStatus?: PendingLicenseStatus;
  onOpen: () => void;
  /** Missing for an invitation, which waits for the player. */
  onApprove?: () => void;
  /**
   * Goes together with `onApprove`: the buttons appear only when both are given.
   */
  onReject?: () => void;
}

/** A request to join with the staff's two answers, or an invitation that waits. */
export function ClubPlayersPendingRow(props: Props) {
  const { name, role, teamHint, busy, licenseStatus, onOpen, onApprove, onReject } = props;
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // For a request this text is only a stand-by for the team's name; for an invitation it is shown
  // in either case.
  const waiting = onApprove ? 'Adhésion en attente' : 'Invitation envoyée : réponse du joueur attendue';
  // The caption for team U15 reads "U15" on a request, where the team replaces the waiting text,
  // and "U15 · Invitation envoyée…" on an invitation, which therefore gets a second line.
  // `filter(Boolean)` drops the parts that came out false, empty or undefined. The answer buttons
  // sit outside the pressable area, so pressing them doesn't open the person as well.
  return (
    <View role="group" aria-label={name} style={styles.card}>
      <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onOpen()} style={styles.main}>
        <ClubIconWell icon="person" size="medium" color={tokens.warning} fill={tokens.warningSoft} />
        <View style={styles.texts}>
          <ClubText numberOfLines={2} style={styles.name}>
            {name}
          </ClubText>
          <ClubText variant="caption" muted numberOfLines={onApprove ? 1 : 2}>
            {[teamHint?.trim(), !(onApprove && teamHint?.trim()) && waiting].filter(Boolean).join(' · ')}
          </ClubText>
        </View>
        {role && <ClubStatusPill label={role} tone="accent" />}
      </PressableSpring>
      {licenseStatus && <LicenseTracker status={licenseStatus} />}
      {onApprove && onReject && (
        <View style={styles.buttons}>
          <ClubButton variant="ghost" label="Refuser" disabled={busy} onPress={onReject} />
          <ClubButton label="Valider" busy={busy} onPress={onApprove} />
        </View>
      )}
    </View>
  );
}

/**
 * Both lists mix the values of all three licence fields, so a new value in PendingLicenseStatus
 * has to be added to one of them or it is drawn as a danger.
 */
const DONE = ['valid', 'paid', 'validated'];
const UNDER_WAY = ['pending', 'in_review'];

function LicenseTracker({ status }: { status: PendingLicenseStatus }) {
  const { pitch, warning, danger } = useClubTokens();
  const { medicalCertificate, membershipFee, fffLicense } = status;
  // The third entry is the icon until the step is done; after that the check mark replaces it. A
  // licence 'in_review' shows the clock, a 'pending' one the document, both in the warning colour.
  const steps: [label: string, state: string | undefined, open: IconName][] = [
    ['Certif. médical', medicalCertificate, medicalCertificate === 'pending' ? 'time' : 'alert-circle'],
    ['Cotisation', membershipFee, 'gift'],
    ['Licence FFF', fffLicense, fffLicense === 'in_review' ? 'time' : 'document'],
  ];
  return (
    <View style={trackerStyles.row}>
      {steps.map(([label, state, open]) => {
        // An unknown state has to stop here, or it would fall through to the danger colour and
        // look like a missing paper.
        if (!state) return null;
        const color = DONE.includes(state) ? pitch : UNDER_WAY.includes(state) ? warning : danger;
        return (
          <View key={label} style={trackerStyles.step}>
            <Icon name={DONE.includes(state) ? 'checkmark-circle' : open} size={14} color={color} />
            <ClubText variant="caption" style={{ color }}>
              {label}
            </ClubText>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Needs no theme colours, so it stays a plain constant; `as const` keeps values such as 'row' as
 * the literal types that styles expect.
 */
const trackerStyles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.md },
  step: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.xs },
} as const;

const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.sm, padding: clubSpace.md },
  main: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  texts: { flex: 1 },
  name: { fontWeight: '800' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: clubSpace.sm },
}));
