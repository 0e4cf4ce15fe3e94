/*
 * Draws one tab of a staff member's page, chosen by id: a presentation, past experience, diplomas
 * or reviews. The tab list gives the ids and labels, and a second table maps each id to its
 * component. All four take the same `staff` prop and read what they need from it, without loading
 * anything or keeping state. The last three show an empty state when their list has no entries.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { radius, spacing } from '@/design/tokens';
import { CoachDiplomaRows } from '@/kits/coach/components/CoachDiplomaRows';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { StarRating } from '../staff/StarRating';
import { diplomasOf } from './staffFacts';

/**
 * `as const` keeps the ids as literals, so StaffTabId is the union of these four and not just
 * string.
 */
export const STAFF_TABS = [
  { id: 'profil', label: 'Profil' },
  { id: 'experience', label: 'Expérience' },
  { id: 'diplomes', label: 'Diplômes' },
  { id: 'avis', label: 'Avis' },
] as const;
export type StaffTabId = (typeof STAFF_TABS)[number]['id'];

/**
 * Needs an entry for each id in STAFF_TABS, or the lookup in StaffTab doesn't type-check. The
 * components are function declarations, which are hoisted, so they can be named here before they
 * appear.
 */
const TABS = { profil: About, experience: Experience, diplomes: Diplomas, avis: Reviews };

export function StaffTab({ id, staff }: { id: StaffTabId; staff: PublicUser }) {
  // The capital letter matters: JSX would take a lower-case name for a built-in element. As each
  // id gives another component type, switching tabs unmounts the old tab.
  const Tab = TABS[id];
  return <Tab staff={staff} />;
}

function About({ staff: { role, profile } }: { staff: PublicUser }) {
  const { soft } = useCoachTokens();
  // The default covers a missing list, so the length check below needs no guard.
  const { job_title, bio, specialties = [], diploma } = profile;
  // The title is the trimmed job title; if that is blank, the role decides between the agent's
  // wording and the head coach's. Each specialty is its own React key.
  return (
    <CoachSectionCard
      kicker="À propos"
      title={job_title?.trim() || (role === 'agent' ? 'Agent sportif' : 'Entraîneur principal')}
    >
      <CoachText>{bio?.trim() || 'Coach passionné, formation et préparation physique.'}</CoachText>
      {specialties.length > 0 && (
        <View style={styles.tags}>
          {specialties.map(specialty => (
            <CoachText key={specialty} variant="caption" style={[styles.tag, { backgroundColor: soft }]}>
              {specialty}
            </CoachText>
          ))}
        </View>
      )}
      {diploma ? (
        <CoachText variant="caption" accent>
          {`Diplôme · ${diploma}`}
        </CoachText>
      ) : null}
    </CoachSectionCard>
  );
}

/**
 * Entries are drawn in the order the profile holds them; nothing is sorted by period. From the
 * second one on, a line separates each from the one before.
 */
function Experience({ staff: { profile } }: { staff: PublicUser }) {
  const { accent, border } = useCoachTokens();
  const { experiences = [] } = profile;
  if (experiences.length === 0)
    return <CoachEmptyState title="Aucune expérience" body="Ce coach n’a pas encore renseigné son parcours." />;
  return (
    <CoachSectionCard kicker="Parcours" title="Expérience">
      {experiences.map(({ id, title, organization, period }, place) => (
        <View key={id} style={[styles.row, place > 0 && [styles.ruled, { borderTopColor: border }]]}>
          <View style={[styles.dot, { backgroundColor: accent }]} />
          <View style={styles.fill}>
            <CoachText style={styles.bold}>{title}</CoachText>
            <CoachText variant="caption" accent>
              {organization}
            </CoachText>
            <CoachText variant="caption" muted>
              {period}
            </CoachText>
          </View>
        </View>
      ))}
    </CoachSectionCard>
  );
}

function Diplomas({ staff }: { staff: PublicUser }) {
  // Taken from diplomasOf rather than from the profile directly, so what counts as a diploma for
  // this tab is decided there.
  const diplomas = diplomasOf(staff);
  if (diplomas.length === 0)
    return <CoachEmptyState title="Aucun diplôme" body="Pas encore de certification publiée." />;
  return (
    <CoachSectionCard kicker="Certifications" title="Diplômes">
      <CoachDiplomaRows diplomas={diplomas} />
    </CoachSectionCard>
  );
}

function Reviews({ staff: { profile } }: { staff: PublicUser }) {
  // The overall rating is a field of its own on the profile, not an average worked out from the
  // reviews listed here.
  const { reviews = [], rating } = profile;
  // Checked before the rating is looked at, so a rating without any reviews isn't shown.
  if (reviews.length === 0) return <CoachEmptyState title="Pas encore d’avis" body="Les retours apparaîtront ici." />;
  // The summary is left out when rating is undefined, which also protects the toFixed call. One
  // decimal is always written: 4 is shown as "4.0".
  return (
    <CoachSectionCard kicker="Retours" title="Avis">
      {rating !== undefined && (
        <View style={styles.summary}>
          <CoachText variant="hero" style={styles.rating}>
            {rating.toFixed(1)}
          </CoachText>
          <StarRating rating={rating} />
        </View>
      )}
      {reviews.map(review => (
        <View key={review.id} style={styles.review}>
          <CoachText style={styles.bold}>{review.author_name}</CoachText>
          <StarRating rating={review.rating} size="sm" />
          <CoachText muted>{review.comment}</CoachText>
        </View>
      ))}
    </CoachSectionCard>
  );
}

/**
 * The dot's radius is half its size, which makes it a circle. The large rating has a line height
 * of 52 for a font size of 44, leaving room around the digits.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bold: { fontWeight: '700' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: { paddingHorizontal: spacing.md, paddingVertical: 2, overflow: 'hidden', borderRadius: radius.pill },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  dot: { width: 8, height: 8, borderRadius: 4 },
  summary: { alignItems: 'center', gap: spacing.xs },
  rating: { fontSize: 44, lineHeight: 52 },
  review: { gap: 2, paddingVertical: spacing.sm },
});
