/*
 * Shows a club's announcements, with a composer and delete actions where the caller grants them.
 * The exported screen only settles whether the profile has a club; the inner component then gets
 * the list, the draft and the removal command from one hook and hands them to the list, the
 * composer and the cards. Without management rights, the composer's place above the rows goes to a
 * button that pushes the equipment market onto the screen stack.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { loadedValue } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { Page, PageFrame } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { AnnouncementCard } from './AnnouncementCard';
import { type AnnouncementDraft, useClubAnnouncements } from './useClubAnnouncements';

const { EquipmentMarketScreen } = lazyScreens(() => import('@/features/equipment/EquipmentMarketScreen'));

const TITLE = 'Annonces club';

interface Props {
  profile: User;
  onBack: () => void;
  /** Shows the composer and the links that delete. */
  canManage?: boolean;
}

/** The announcements of the profile's own club. */
export function ClubAnnouncementsScreen({ profile, onBack, canManage = false }: Props) {
  // Trimming makes an id of mere spaces count as no club: '  ' becomes '', which is falsy, and the
  // page with the hint is shown instead of a list for a club that can't exist.
  const clubId = profile.profile.club_id?.trim();
  // Hooks can't be called conditionally, so the list lives in a component of its own that is
  // mounted only once there is an id to load with.
  if (clubId) return <Announcements {...{ profile, clubId, onBack, canManage }} />;
  return (
    <Page title={TITLE} onBack={onBack}>
      <KorvelText muted>Liez un club à votre profil pour accéder aux annonces.</KorvelText>
    </Page>
  );
}

function Announcements({ profile, clubId, onBack, canManage }: Required<Props> & { clubId: string }) {
  const { announcements, draft, remove, isRemoving } = useClubAnnouncements(profile, clubId);
  // The setter takes the new state, so `openMarket(false)` closes the market.
  const [isMarketOpen, openMarket] = useState(false);
  // Shared by the stack's way back and the market's own back button, so that both leave the market
  // for the announcements and not the whole screen, which is what `onBack` does.
  const closeMarket = () => openMarket(false);
  return (
    <ScreenStack
      onBack={closeMarket}
      pushed={
        isMarketOpen ? <EquipmentMarketScreen clubId={clubId} profile={profile} onBack={closeMarket} /> : undefined
      }
    >
      <PageFrame title={TITLE} onBack={onBack}>
        <List
          source={announcements}
          rows={loadedValue(announcements)}
          keyOf={({ id }) => id}
          header={
            canManage ? (
              <Composer draft={draft} />
            ) : (
              // The club's own shell has the exchange in its menu.
              <KorvelButton
                variant="secondary"
                icon="shirt"
                label="Bourse équipements du club"
                onPress={() => openMarket(true)}
              />
            )
          }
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
    </ScreenStack>
  );
}

/**
 * Keeps no state of its own: the texts and the publishing flag live in the hook's draft, so this
 * component can be mounted again without losing what was typed.
 */
function Composer({ draft }: { draft: AnnouncementDraft }) {
  return (
    <View style={styles.composer}>
      <Field label="Titre de l'annonce" maxLength={200} value={draft.title} onChangeText={draft.setTitle} />
      <Field
        multiline
        label="Message aux membres"
        maxLength={5000}
        value={draft.body}
        onChangeText={draft.setBody}
        look={{ box: styles.message }}
      />
      <KorvelButton label="Publier" loading={draft.isPublishing} onPress={draft.publish} />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
  composer: { gap: spacing.md },
  message: { minHeight: 88, textAlignVertical: 'top' },
});
