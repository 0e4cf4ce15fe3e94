/*
 * Shows a sponsor's active offers under a header about the sponsor, and lets a reader get in
 * touch. One load brings the account and the offers together, and both the title and the list are
 * fed from it. Views, clicks and leads are reported along the way without being waited for.
 * Contact goes one of two ways: a guest is asked to log in, and a signed-in user is taken to a
 * conversation.
 */
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import type { SponsorOffer } from '@/core/records/sponsoring';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { confirm, showMessage } from '@/platform/dialog';
import { openContactConversation } from '@/services/messages/openContactConversation';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { getOfferTypeLabel } from '@/services/sponsors/sponsorVocabulary';
import { OfferCard } from './components/OfferCard';
import { SponsorsHero } from './components/SponsorsHero';

interface Props {
  sponsorUid: string;
  /** The offer that led here, which is picked out. */
  initialOfferId?: string;
  onBack: () => void;
  /** Nobody is signed in. */
  guestMode?: boolean;
  onLoginRequired?: () => void;
  onOpenChat?: (threadId: string) => void;
}

interface Sponsor {
  /** Undefined for a guest, who may read no accounts. */
  account?: PublicUser | null;
  offers: SponsorOffer[];
}

async function readSponsor(uid: string, isGuest: boolean): Promise<Sponsor> {
  // The two reads run side by side, and a failure of either fails the whole load. For a guest the
  // account isn't requested at all and stays undefined.
  const [account, offers] = await Promise.all([
    isGuest ? undefined : usersService.getPublicById(uid),
    sponsorsService.listActiveOffersBySponsor(uid),
  ]);
  return { account, offers };
}

/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const keyOf = ({ id }: SponsorOffer) => id;

/** A sponsor as clubs, players and visitors see them. */
export function SponsorPublicProfileScreen(props: Props) {
  const { sponsorUid, initialOfferId, onBack, guestMode = false, onLoginRequired, onOpenChat } = props;
  const { t } = useTranslation();
  const { profile } = useAuth();
  // When this is false there is surely a `profile`, and `handleContact` relies on that to open a
  // conversation without a further check.
  const isGuest = guestMode || !profile;
  const sponsor = useLatest(readSponsor, sponsorUid, isGuest);
  const { account, offers } = loadedValue(sponsor) ?? {};
  // `||` rather than `??`, so an empty name is passed over as well. The company name of the first
  // offer wins, then the account's name, then the general title, which also stands while nothing
  // is loaded.
  const title = offers?.[0]?.company_name || account?.display_name || t('sponsorPublic.title');
  const { run } = useCommand();
  const openChat = useWhileOnScreen((threadId: string) => onOpenChat?.(threadId));

  // Reports one view per sponsor shown, not per render. `void` keeps the promise from being
  // returned, since React expects an effect to return a cleanup function or nothing.
  useEffect(() => void sponsorsService.trackSponsorProfileView(sponsorUid), [sponsorUid]);

  const handleContact = useCallback(
    async ({ id, company_name }: SponsorOffer) => {
      // Counted before the guest check, so a guest's wish to make contact counts too, even if the
      // dialog is then cancelled.
      void sponsorsService.trackOfferClick(id);
      void sponsorsService.trackOfferLead(id);
      const question = t('sponsorPublic.contact');
      if (isGuest) {
        const agreed = await confirm({
          title: question,
          message: t('sponsorPublic.contactGuest'),
          cancel: t('common.cancel'),
          confirm: t('auth.login'),
        });
        // Whatever the answer, a guest goes no further than this branch.
        if (agreed) onLoginRequired?.();
        return;
      }
      // Without `onOpenChat` there is nowhere to lead, so the account isn't even read. That case
      // and an account that isn't found both end in the "unavailable" message.
      const recipient = onOpenChat && (await usersService.getPublicById(sponsorUid));
      if (recipient) await openContactConversation(profile, recipient, company_name, openChat);
      else void showMessage(question, t('sponsorPublic.contactUnavailable'));
    },
    [t, isGuest, profile, sponsorUid, onLoginRequired, onOpenChat, openChat],
  );
  const renderOffer = useCallback(
    (offer: SponsorOffer) => (
      <OfferCard
        title={getOfferTypeLabel(offer.offer_type)}
        offer={offer}
        isPickedOut={offer.id === initialOfferId}
        onPress={() => void sponsorsService.trackOfferClick(offer.id)}
        action={t('sponsorPublic.contact')}
        onAction={() => run({ row: 'contact' }, () => handleContact(offer))}
      />
    ),
    [t, initialOfferId, run, handleContact],
  );

  // The header waits for `offers` to be loaded, not for it to hold something: an empty array is
  // truthy, so a sponsor without offers still gets the hero, with the `empty` text as the list's
  // content.
  return (
    <PageFrame title={title} subtitle={t('sponsorPublic.title')} onBack={onBack}>
      <List
        source={sponsor}
        rows={offers}
        keyOf={keyOf}
        renderRow={renderOffer}
        header={
          offers && (
            <View style={styles.header}>
              <SponsorsHero icon="business" title={title} text={account?.profile.bio} note={account?.city} />
              <KorvelText variant="eyebrow" accessibilityRole="header" accent>
                {t('sponsorPublic.activeOffers')}
              </KorvelText>
            </View>
          )
        }
        empty={<KorvelText muted>{t('sponsorPublic.noOffers')}</KorvelText>}
      />
    </PageFrame>
  );
}

const styles = StyleSheet.create({ header: { gap: spacing.lg } });
