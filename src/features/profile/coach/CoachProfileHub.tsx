/*
 * Builds the opening page of a coach's profile from the profile record and two reads, the club's
 * squad and the season's events. Once both are known, the activity figures and the assistant's
 * suggestions are derived from the same events and members, so they can't disagree on their
 * source. Until then the figures show an ellipsis and no suggestion is listed, while the parts
 * that need only the profile are drawn at once. One banner reports a failure of either read, and
 * its retry repeats both.
 */
import { StyleSheet, View } from 'react-native';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { User } from '@/core/records/user';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { readableOn } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { ProfileAvatarButton } from '@/features/home/components/ProfileAvatarButton';
import { formatNumber } from '@/i18n/format';
import { CoachThemeAppearanceSection } from '@/kits/coach/appearance/CoachThemeAppearanceSection';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { findCoachNavItem } from '@/kits/coach/coachNav';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';
import { buildCoachAiNowActions } from '@/kits/coach/insights/coachAiNowActions';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { seasonSoFarReading } from '@/kits/coach/squad/squadReadings';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { CoachTags } from './CoachTags';
import { buildCoachProfileStats, coachNameOf, diplomasOf } from './coachProfileStats';

/**
 * These limits shorten what is listed, not what is counted: with 5 experiences the figure reads 5
 * while the first 3 are written out.
 */
const SHOWN_ACTIONS = 3;
const SHOWN_EXPERIENCES = 3;
const SHOWN_SPECIALTIES = 6;

interface Props {
  profile: User;
  uploadingAvatar: boolean;
  onEdit: () => void;
  onPublicProfile: () => void;
  onAvatarPress: () => void;
}

/** The season and what comes next, as the coach's other pages read them. */
async function readEvents(uid: string, clubId: string | undefined, teamId: string | undefined) {
  // Having no club counts as a finished read with no events, so the page goes on to real figures
  // instead of waiting for a club that isn't there.
  if (!clubId) return [];
  // The team narrows only the first reading; the second is asked for with the club alone.
  const lists = [seasonSoFarReading(uid, clubId, teamId), teamEventsReading(uid, clubId)];
  // Both readings are opened at the same time, and the failure of one rejects the whole read, so
  // half a season is never counted as a full one. `Promise.all` keeps the order of the lists,
  // which the merge below relies on.
  const events = (await Promise.all(lists.map(list => list.open()))).flat();
  // An event found in both lists must count once. The map keeps the place of the first copy and
  // the content of the last: a1, b1 followed by b2, c2 becomes a1, b2, c2.
  return [...new Map(events.map(event => [event.id, event])).values()];
}

/** The first chapter of a coach's profile: who they are, what they have done in their club, and what comes next. */
export function CoachProfileHub({ profile, uploadingAvatar, onEdit, onPublicProfile, onAvatarPress }: Props) {
  const details = profile.profile;
  // An id made only of blanks becomes undefined, so the checks below treat it as no club.
  const clubId = details.club_id?.trim() || undefined;
  const squad = useCoachSquad(clubId);
  // `readEvents` stands outside the component and gets all it needs as arguments, so the function
  // passed here is the same one on each render.
  const season = useLatest(readEvents, profile.uid, clubId, useCoachTheme().teamId);
  const events = loadedValue(season);
  // With a club, both the events and the squad must have been read; without one, the events are
  // enough. An empty event list is still truthy, so a season without events counts as known.
  // Keeping both in one object means that nothing below can use one without the other.
  const known = events && (squad.isRead || !clubId) ? { events, members: squad.teamMembers } : undefined;
  const nav = useCoachShellNav();
  // The badge is left out at 0, shows the number from 1 to 99, and reads 99+ from 100 on.
  const { count: unread } = useUnreadMessageCount();
  // The messages row is drawn only if the coach navigation has such an item, which also supplies
  // its icon and label.
  const messages = findCoachNavItem('messages');

  // Undefined until the reads are known, which turns each figure into the ellipsis. The fallback
  // uses `??`, so a true 0 is shown as 0.
  const stats = known && buildCoachProfileStats(known.events, known.members, profile.uid);
  // Empty both while waiting and when there is nothing to suggest. The invitation to fill in the
  // squad therefore also tests `known`, or it would flash up during loading.
  const actions = known ? buildCoachAiNowActions({ ...known, hasClub: Boolean(clubId) }) : [];
  // The defaults let the counts and slices below work on a profile that lacks these lists. A
  // missing rating, or one of 0, is shown as a dash.
  const { experiences = [], specialties = [], rating } = details;
  const waiting = '…';
  return (
    <>
      <IdentityCard profile={profile} uploadingAvatar={uploadingAvatar} onAvatarPress={onAvatarPress} />
      {messages && (
        <CoachSettingsGroup>
          <CoachSettingsRow
            last
            icon={messages.icon}
            label={messages.label}
            badge={unread > 99 ? '99+' : unread > 0 ? `${unread}` : undefined}
            onPress={() => nav?.requestNav('messages')}
          />
        </CoachSettingsGroup>
      )}
      <CoachThemeAppearanceSection />
      <CoachKpiRow
        items={[
          { label: 'Profil', value: `${getProfileCompletion(profile).percent}%` },
          { label: 'Diplômes', value: diplomasOf(profile).length },
          { label: 'Exp.', value: experiences.length },
          { label: 'Note', value: rating ? formatNumber(rating, 1, 1) : '—' },
        ]}
      />
      <ReadFailedBanner
        error={loadError(season) ?? squad.error}
        onRetry={() => Promise.all([season.reload(), squad.refresh()])}
      />
      <CoachSectionCard kicker="Activité coach" title="Stats réelles" body="D’après votre calendrier Korvel.">
        <CoachKpiRow
          items={[
            { label: 'Séances', value: stats?.sessionsCreated ?? waiting },
            { label: 'Matchs', value: stats?.matchesManaged ?? waiting },
            { label: 'Feuilles', value: stats?.matchesWithSheets ?? waiting },
            { label: 'Effectif', value: stats?.rosterSize ?? waiting },
          ]}
        />
      </CoachSectionCard>
      <CoachSectionCard
        kicker="Identité terrain"
        title={details.diploma?.trim() || 'Diplôme à renseigner'}
        body={
          details.license_number?.trim()
            ? `Licence ${details.license_number.trim()}`
            : 'Numéro de licence et parcours à compléter.'
        }
      >
        {experiences.length === 0 && <CoachText muted>Parcours et expériences à renseigner dans le profil.</CoachText>}
        {experiences.slice(0, SHOWN_EXPERIENCES).map(({ id, organization, title, period }) => (
          <CoachText key={id} variant="caption">
            {[organization, title && ` · ${title}`, period && ` (${period})`].filter(Boolean).join('')}
          </CoachText>
        ))}
        {specialties.length > 0 ? (
          <CoachTags texts={specialties.slice(0, SHOWN_SPECIALTIES)} />
        ) : (
          <CoachText muted>Spécialités : tactique, jeunes, prépa physique…</CoachText>
        )}
        <CoachActionRow
          primary="Modifier le profil"
          onPrimary={onEdit}
          secondary="Vitrine"
          onSecondary={onPublicProfile}
        />
      </CoachSectionCard>
      <CoachSectionCard
        kicker="Intelligence"
        title="Mon assistant IA"
        body="Équipe, stratégie et actions, d’après vos données Korvel."
      >
        {known && actions.length === 0 && (
          <CoachText muted>Constituez votre effectif et vos feuilles de match pour activer l’assistant.</CoachText>
        )}
        {actions.slice(0, SHOWN_ACTIONS).map(({ id, title, detail }) => (
          <View key={id}>
            <CoachText style={styles.action}>{title}</CoachText>
            <CoachText variant="caption" muted numberOfLines={2}>
              {detail}
            </CoachText>
          </View>
        ))}
        <CoachButton label="Ouvrir l’assistant IA" onPress={() => nav?.requestNav('coach_ia')} />
      </CoachSectionCard>
    </>
  );
}

/**
 * The prop is renamed to `user` because the record has a nested `profile` of its own, which is
 * unpacked under that name below.
 */
function IdentityCard({
  profile: user,
  uploadingAvatar,
  onAvatarPress,
}: Pick<Props, 'profile' | 'uploadingAvatar' | 'onAvatarPress'>) {
  const { tokens, teamName } = useCoachTheme();
  const { display_name, avatar_url, city, profile, is_verified, verification_status } = user;
  const { icon, eyebrow } = getCoachPageIdentity('profil');
  // Both fields must agree: with the flag set but any status other than VERIFIED, the badge still
  // reads as to be verified.
  const isVerified = is_verified && verification_status === 'VERIFIED';
  // One tone colours the border, icon and text of the badge. It is worked out against the theme's
  // surface colour, so it has to be computed on render and can't sit in the static styles.
  const tone = readableOn(isVerified ? '#16A34A' : '#EA580C', tokens.surface);
  // Pairs of label and value. The label is also the React key, so two chips can't share one. A
  // blank team or category is replaced by a prompt to fill it in.
  const chips = [
    ['Club', profile.club_id ? 'Club rattaché' : 'Aucun club'],
    ['Équipe', teamName.trim() || 'Équipe à renseigner'],
    ['Cat.', profile.category?.trim() || 'Catégorie à renseigner'],
  ];
  return (
    <KorvelGradient {...DOWNWARD} colors={[tokens.soft, tokens.surface]} style={styles.identity}>
      <View style={styles.top}>
        <Icon name={icon} size={16} color={tokens.accentInk} />
        <CoachText variant="caption" accent style={styles.fill}>
          {eyebrow}
        </CoachText>
        <View style={[styles.pill, { borderColor: tone }]}>
          {isVerified && <Icon name="checkmark-circle" size={14} color={tone} />}
          <CoachText variant="caption" style={{ color: tone }}>
            {isVerified ? 'Vérifié' : 'À vérifier'}
          </CoachText>
        </View>
      </View>
      <View style={styles.person}>
        <ProfileAvatarButton
          size={72}
          displayName={display_name.trim() || 'Coach'}
          avatarUrl={avatar_url}
          uploading={uploadingAvatar}
          onPress={onAvatarPress}
          label="Changer la photo de profil"
        />
        <View style={styles.fill}>
          <CoachText variant="title" accessibilityRole="header" numberOfLines={1}>
            {coachNameOf(display_name)}
          </CoachText>
          <CoachText variant="caption" muted numberOfLines={1}>
            {[profile.job_title?.trim() || 'Entraîneur', city].filter(Boolean).join(' · ')}
          </CoachText>
        </View>
      </View>
      <View style={styles.chips}>
        {chips.map(([label, value]) => (
          <View key={label} style={[styles.chip, { backgroundColor: tokens.elevated }]}>
            <CoachText variant="caption" muted>
              {label}
            </CoachText>
            <CoachText variant="caption" numberOfLines={1} style={styles.chipValue}>
              {value}
            </CoachText>
          </View>
        ))}
      </View>
      <CoachText muted numberOfLines={3}>
        {profile.bio?.trim() || 'Ajoutez une bio pour votre vitrine publique.'}
      </CoachText>
    </KorvelGradient>
  );
}

/**
 * A chip may be as wide as the row at most, and its value may shrink, so a long team name is cut
 * to one line instead of running off the card. `fill` takes the remaining width, which pushes the
 * badge to the right edge.
 */
const styles = StyleSheet.create({
  identity: { gap: spacing.md, padding: spacing.lg, overflow: 'hidden', borderRadius: radius.lg },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    gap: spacing.xs,
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  chipValue: { flexShrink: 1, fontWeight: '700' },
  action: { fontWeight: '700' },
});
