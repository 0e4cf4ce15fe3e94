import { StyleSheet, View } from 'react-native';
import type { ClubAnnouncement } from '@/core/records/clubAnnouncement';
import type { User } from '@/core/records/user';
import { loadedValue } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { Page, PageFrame } from '@/design/page/Page';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { type AnnouncementDraft, useClubAnnouncements } from './useClubAnnouncements';

const TITLE = 'Annonces club';

interface Props {
  profile: User;
  onBack: () => void;
  /** Shows the composer and the links that delete. */
  canManage?: boolean;
}

/** The announcements of the profile's own club. */
export function ClubAnnouncementsScreen({ profile, onBack, canManage = false }: Props) {
  const clubId = profile.profile.club_id?.trim();
  if (clubId) return <Announcements {...{ profile, clubId, onBack, canManage }} />;
  return (
    <Page title={TITLE} onBack={onBack}>
      <KorvelText muted>Liez un club à votre profil pour accéder aux annonces.</KorvelText>
    </Page>
  );
}

function Announcements({ profile, clubId, onBack, canManage }: Required<Props> & { clubId: string }) {
  const { announcements, draft, remove, isRemoving } = useClubAnnouncements(profile, clubId);
  return (
    <PageFrame title={TITLE} onBack={onBack}>
      <List
        source={announcements}
        rows={loadedValue(announcements)}
        keyOf={({ id }) => id}
        header={canManage && <Composer draft={draft} />}
        empty={
          <KorvelText muted style={styles.empty}>
            Aucune annonce pour le moment. Le staff publiera ici les infos club.
          </KorvelText>
        }
        renderRow={announcement => (
          <AnnouncementCard
            announcement={announcement}
            isRemoving={isRemoving(announcement.id)}
            onRemove={canManage ? () => remove(announcement) : undefined}
          />
        )}
      />
    </PageFrame>
  );
}

function Composer({ draft }: { draft: AnnouncementDraft }) {
  return (
    <View style={styles.composer}>
      <Field
        hideLabel
        label="Titre de l'annonce"
        placeholder="Titre de l'annonce"
        maxLength={200}
        value={draft.title}
        onChangeText={draft.setTitle}
      />
      <Field
        hideLabel
        multiline
        label="Message aux membres"
        placeholder="Message aux membres…"
        maxLength={5000}
        value={draft.body}
        onChangeText={draft.setBody}
        look={{ box: styles.message }}
      />
      <KorvelButton label="Publier" loading={draft.isPublishing} onPress={draft.publish} />
    </View>
  );
}

interface CardProps {
  announcement: ClubAnnouncement;
  isRemoving: boolean;
  onRemove?: () => void;
}

function AnnouncementCard({ announcement, isRemoving, onRemove }: CardProps) {
  const { title, body, author_name, created_at } = announcement;
  const { surface, border, text } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
      <View style={styles.heading}>
        <KorvelText style={[styles.title, { color: text }]}>{title}</KorvelText>
        {onRemove && (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={`Supprimer « ${title} »`}
            disabled={isRemoving}
            onPress={onRemove}
            style={styles.remove}
          >
            <KorvelText variant="caption" accent>
              Suppr.
            </KorvelText>
          </PressableSpring>
        )}
      </View>
      <KorvelText>{body}</KorvelText>
      <KorvelText variant="caption" muted>{`${author_name} · ${formatDate(created_at, 'numeric')}`}</KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
  composer: { gap: spacing.md },
  message: { minHeight: 88, textAlignVertical: 'top' },
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1, fontWeight: '800' },
  remove: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    marginVertical: -spacing.sm,
    paddingHorizontal: spacing.sm,
  },
});
