/*
 * Shows a member's referral code with buttons to share it, above a list of the people who joined
 * through it. The outer component checks the session's profile and role, and only then mounts the
 * inner one, which starts two separate reads: one for the code and one for the invitees. Both feed
 * a single list, which shows one error for the two and reloads them together, while the code card
 * can fall back on what the profile already holds.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { ReferralInvitee } from '@/core/records/referral';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { Page, PageFrame } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { share } from '@/platform/share';
import { buildReferralLink, referralInvitation } from '@/services/referralCodes';
import { referralService } from '@/services/referralService';

const TITLE = 'Parrainage';

/** A member's own code, ways to share it, and who came with it. */
export function ReferralScreen({ onBack }: { onBack: () => void }) {
  const profile = useSessionProfile();
  // The check sits in a component of its own so that the hooks of `Referral` run only for an
  // eligible role. Merged into one component, they would ask for a code before the role was known
  // to allow it.
  if (profile && referralService.isEligibleRole(profile.role)) return <Referral profile={profile} onBack={onBack} />;
  return (
    <Page title={TITLE} onBack={onBack}>
      <KorvelText muted style={styles.centred}>
        {profile ? 'Le parrainage n’est pas disponible pour ce rôle.' : 'Connexion requise.'}
      </KorvelText>
    </Page>
  );
}

/**
 * Returns the press handler instead of sharing at once, so `onPress={send(...)}` does nothing
 * during render. The texts are those of the render that made the handler.
 */
const send = (title: string, message: string) => () =>
  void bestEffort('[referral] share', () => share({ title, message }));

/**
 * Expects a profile whose role is eligible, which `ReferralScreen` has checked before mounting it.
 */
function Referral({ profile, onBack }: { profile: User; onBack: () => void }) {
  // The server writes a first code into the account, which the session follows.
  const code = useLatest(referralService.ensureCode);
  const invitees = useLatest(referralService.listInvitees, profile.uid);

  const own = profile.referral_code ?? '';
  // As long as the code read has no value to give, the code in the profile is shown, so a member
  // who already has one doesn't wait for the read. The link is then built here, and only from a
  // code that is present.
  const { referral_code: shown, referral_link: link } = loadedValue(code) ?? {
    referral_code: own,
    referral_link: own && buildReferralLink(own),
  };
  // Undefined until the invitees are read, so the heading leaves the number out instead of
  // claiming zero. A list that was read and is empty does show (0).
  const people = loadedValue(invitees);
  const header = (
    <View style={styles.header}>
      <CodeCard code={shown} link={link} isLoading={code.status === 'loading'} />
      <KorvelText variant="section" accessibilityRole="header">
        {people ? `Mes filleuls (${people.length})` : 'Mes filleuls'}
      </KorvelText>
    </View>
  );
  return (
    <PageFrame title={TITLE} onBack={onBack}>
      <List
        source={{
          loading: invitees.status === 'loading',
          error: loadError(code) ?? loadError(invitees),
          // The error shown may come from either read, so a retry repeats both, and the refresh
          // ends when both have finished.
          refresh: () => Promise.all([code.reload(), invitees.reload()]),
        }}
        header={header}
        rows={people}
        keyOf={({ id }) => id}
        renderRow={invitee => <InviteeRow invitee={invitee} />}
        empty={
          <KorvelText variant="caption">Aucun filleul pour le moment. Partagez votre code pour commencer.</KorvelText>
        }
      />
    </PageFrame>
  );
}

/**
 * The spinner appears only while loading with no code to show; a code known from the profile stays
 * visible during the read. Once loading is over without a code, a dash takes its place, and the
 * buttons that need the code are disabled. The link and its button are left out altogether when
 * there is no link.
 */
function CodeCard({ code, link, isLoading }: { code: string; link: string; isLoading: boolean }) {
  const { accent } = useThemeColors();
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="eyebrow">Mon code</KorvelText>
      {isLoading && !code ? (
        <ActivityIndicator aria-label="Chargement du code" color={accent} style={styles.waiting} />
      ) : (
        <KorvelText selectable variant="title" style={styles.code}>
          {code || '—'}
        </KorvelText>
      )}
      {link ? (
        <KorvelText selectable variant="caption" numberOfLines={2}>
          {link}
        </KorvelText>
      ) : null}
      <View style={styles.buttons}>
        <KorvelButton
          variant="ghost"
          size="sm"
          icon="document"
          label="Partager le code"
          disabled={!code}
          onPress={send('Code parrainage', code)}
          style={styles.button}
        />
        {link ? (
          <KorvelButton
            variant="ghost"
            size="sm"
            icon="share"
            label="Partager le lien"
            onPress={send('Lien parrainage', link)}
            style={styles.button}
          />
        ) : null}
      </View>
      <KorvelButton
        label="Inviter un ami"
        disabled={!code}
        onPress={send('Inviter sur Korvel', referralInvitation(code, link))}
      />
    </KorvelSurface>
  );
}

/**
 * A name that is missing or consists of blanks falls back to a general label, since the trimmed
 * text is tested and not the raw one.
 */
function InviteeRow({ invitee }: { invitee: ReferralInvitee }) {
  const { accentSoft } = useThemeColors();
  // `formatDate` is called only when a date is present; otherwise the row shows a dash.
  const joined = invitee.created_at ? formatDate(invitee.created_at, 'dayYear') : '';
  return (
    <KorvelSurface variant="module" style={styles.invitee}>
      <View style={styles.texts}>
        <KorvelText variant="section">{invitee.invitee_display_name?.trim() || 'Nouveau membre'}</KorvelText>
        <KorvelText variant="caption">{`Inscrit · ${joined || '—'}`}</KorvelText>
      </View>
      <View style={[styles.badge, { backgroundColor: accentSoft }]}>
        <KorvelText variant="caption" accent>
          Compte
        </KorvelText>
      </View>
    </KorvelSurface>
  );
}

/**
 * `flexGrow` on the buttons lets the two share a row, and lets the code button fill it when there
 * is no link button.
 */
const styles = StyleSheet.create({
  centred: { paddingVertical: spacing.xl, textAlign: 'center' },
  header: { gap: spacing.lg },
  card: { gap: spacing.sm, padding: spacing.lg },
  waiting: { alignSelf: 'flex-start', height: 28 },
  code: { letterSpacing: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1, paddingHorizontal: spacing.md },
  invitee: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  texts: { flex: 1 },
  badge: { paddingHorizontal: spacing.md, paddingVertical: 3, borderRadius: radius.pill },
});
