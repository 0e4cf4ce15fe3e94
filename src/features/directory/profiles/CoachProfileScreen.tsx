/*
 * Shows a staff member's public page: an identity card, four key figures and tabs, with contact
 * buttons under them when the caller passes a contact handler. The content is built once and then
 * placed in one of two frames, depending on who is looking. The open tab is the only state kept
 * here; the rest derives from the staff record and the signed-in viewer. Whether the buttons work
 * depends on the staff member shown, not on the viewer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { canContactMinors } from '@/core/accounts/verification';
import { useAuth } from '@/core/session/useAuth';
import { Icon } from '@/design/Icon';
import { PictureOr } from '@/design/PictureOr';
import { PageFrame } from '@/design/page/Page';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachPageFrame } from '@/kits/coach/chrome/CoachPageFrame';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { StarRating } from '../staff/StarRating';
import { STAFF_TABS, StaffTab, type StaffTabId } from './StaffTab';
import { diplomasOf, isVerifiedStaff } from './staffFacts';

/**
 * The contact handler decides whether there are any action buttons; a hire handler without it has
 * no effect.
 */
interface Props {
  staff: PublicUser;
  onBack: () => void;
  /** Left out on one's own profile. */
  onContact?: (staff: PublicUser) => void;
  /**
   * Falls back to the contact handler when left out.
   */
  onHire?: (staff: PublicUser) => void;
}

/** The public page of a coach, an agent or another member of staff. */
export function CoachProfileScreen({ staff, onBack, onContact, onHire }: Props) {
  // The signed-in user, renamed because the page is itself about a profile.
  const { profile: viewer } = useAuth();
  const title = staff.role === 'agent' ? 'Profil agent' : 'Profil coach';
  // Built before the frame is chosen, so both frames show the same content. The actions sit beside
  // the scrolling page and not inside it, so they don't scroll away with it.
  const body = (
    <CoachPageFrame identity={getCoachPageIdentity('profil')}>
      <StaffPage staff={staff} title={title} />
      {onContact && <Actions staff={staff} onContact={onContact} onHire={onHire ?? onContact} />}
    </CoachPageFrame>
  );
  // One's own profile gets the plain page frame even for staff, as does any viewer for whom the
  // staff shell isn't enabled. The others get the tab shell, with the person's name as its
  // subtitle.
  if (viewer?.uid === staff.uid || !isSubScreenShellEnabled(viewer, 'staff'))
    return (
      <PageFrame title={title} onBack={onBack}>
        {body}
      </PageFrame>
    );
  return (
    <TabScreenShell
      flat
      caption="Mercato"
      title={title}
      subtitle={staff.display_name}
      left={<ScreenBackButton onPress={onBack} />}
    >
      {body}
    </TabScreenShell>
  );
}

/**
 * Holds the open tab and passes its id to the content below, so the identity card and the figures
 * stay in place when the tab changes.
 */
function StaffPage({ staff, title }: { staff: PublicUser; title: string }) {
  const { accent } = useCoachTokens();
  const [tab, openTab] = useState<StaffTabId>('profil');
  // Missing lists count as empty, so their figures read 0. The rating has no default: undefined
  // shows a dash, while a real 0 shows as "0.0" and a 4 as "4.0".
  const { experiences = [], reviews = [], rating } = staff.profile;
  return (
    <PageScroll>
      <Identity staff={staff} title={title} />
      <CoachKpiRow
        items={[
          { label: 'Exp.', value: experiences.length },
          { label: 'Diplômes', value: diplomasOf(staff).length },
          { label: 'Avis', value: reviews.length },
          { label: 'Note', value: rating === undefined ? '—' : rating.toFixed(1), tone: accent },
        ]}
      />
      <View accessibilityRole="tablist" style={styles.tabs}>
        {STAFF_TABS.map(({ id, label }) => (
          <TabButton key={id} label={label} isOpen={id === tab} onPress={() => openTab(id)} />
        ))}
      </View>
      <StaffTab id={tab} staff={staff} />
    </PageScroll>
  );
}

/**
 * Fills the gaps in a sparse record, so that the card has an initial, a job title and a place even
 * when those fields are empty.
 */
function Identity({ staff, title }: { staff: PublicUser; title: string }) {
  const { accent, accentInk, soft, elevated } = useCoachTokens();
  const { display_name, avatar_url, city, department, role, profile } = staff;
  // Destructuring a string yields its first character. The trim comes first so that a leading
  // space isn't taken: " marie" gives "m", shown as "M". A blank name yields nothing, and the
  // default "C" steps in.
  const [initial = 'C'] = display_name.trim();
  // A job title made of spaces is trimmed to an empty string and so falls back to the label for
  // the role. A city "Lyon" with department "69" reads "Lyon (69)"; without a city it reads
  // "France (69)". The stars are left out only when the rating is undefined, so a rating of 0
  // still draws them.
  return (
    <View style={[styles.identity, { borderLeftColor: accent }]}>
      <View style={styles.line}>
        <CoachText variant="eyebrow" accent style={styles.fill}>
          {title}
        </CoachText>
        {isVerifiedStaff(staff) && (
          <View accessible style={[styles.verified, { backgroundColor: soft }]}>
            <Icon name="checkmark-circle" size={14} color={accentInk} />
            <CoachText variant="caption">Vérifié</CoachText>
          </View>
        )}
      </View>
      <View style={styles.person}>
        <View style={[styles.photo, { backgroundColor: elevated }]}>
          <PictureOr
            uri={avatar_url}
            style={styles.picture}
            fallback={
              <CoachText variant="hero" accent aria-hidden>
                {initial.toUpperCase()}
              </CoachText>
            }
          />
        </View>
        <View style={styles.fill}>
          <CoachText variant="title" accessibilityRole="header">
            {display_name}
          </CoachText>
          <CoachText accent>
            {profile.job_title?.trim() || (role === 'agent' ? 'Agent sportif' : 'Entraîneur principal')}
          </CoachText>
          <CoachText variant="caption" muted>
            {[city || 'France', department && `(${department})`].filter(Boolean).join(' ')}
          </CoachText>
          {profile.rating !== undefined && <StarRating rating={profile.rating} />}
        </View>
      </View>
    </View>
  );
}

/**
 * Keeps no state: the parent says whether it is open. The selected state is also passed on to
 * assistive technology, so it doesn't depend on colour alone.
 */
function TabButton({ label, isOpen, onPress }: { label: string; isOpen: boolean; onPress: () => void }) {
  const { accent, soft, border, surface } = useCoachTokens();
  // Both looks set the same two colours over a border of constant width, so opening a tab doesn't
  // shift its neighbours.
  const look = isOpen
    ? { backgroundColor: soft, borderColor: accent }
    : { backgroundColor: surface, borderColor: border };
  return (
    <PressableSpring
      accessibilityRole="tab"
      aria-selected={isOpen}
      scaleTo={0.97}
      onPress={onPress}
      style={[styles.tab, look]}
    >
      <CoachText variant="caption" numberOfLines={1} accent={isOpen}>
        {label}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * Both handlers are required here, since the screen has already settled the fallback for hiring.
 */
function Actions({ staff, onContact, onHire }: Required<Omit<Props, 'onBack'>>) {
  // Checked on the staff member shown. When it is false, the main button is disabled and its
  // handler does nothing as well, the second button loses its label, and a note tells the viewer
  // that contact is limited.
  const isOpen = canContactMinors(staff);
  return (
    <View style={styles.footer}>
      <CoachActionRow
        primary="Engager"
        onPrimary={() => isOpen && onHire(staff)}
        primaryDisabled={!isOpen}
        secondary={isOpen ? 'Contacter' : undefined}
        onSecondary={() => onContact(staff)}
      />
      {!isOpen && (
        <CoachText variant="caption" muted>
          Contact limité pour ce profil.
        </CoachText>
      )}
    </View>
  );
}

/**
 * The photo box clips its content, which is what rounds the corners of a picture that fills it. In
 * the footer the shared column comes first, so the gap and the padding after it win over any that
 * it sets.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  identity: { gap: spacing.md, paddingLeft: spacing.md, borderLeftWidth: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  verified: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: 2,
    borderRadius: radius.pill,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 84,
    height: 84,
    overflow: 'hidden',
    borderRadius: radius.lg,
  },
  picture: { width: '100%', height: '100%' },
  tabs: { flexDirection: 'row', gap: spacing.xs },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  footer: { ...PAGE_COLUMN, gap: spacing.xs, paddingVertical: spacing.sm },
});
