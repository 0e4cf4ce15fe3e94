/*
 * Shows a player's progress and one card per verification check, each with a gallery and a PDF
 * button. Statuses are read from the user given as a prop, not held here, so a card changes its
 * status only when the parent passes a newer user; onUpdated is the parent's cue to fetch one.
 * Sending, its busy state and its error message come from useProofs.
 */
import { playerVerificationProgress } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { useThemedScreen } from '@/design/useThemedScreen';
import { getPlayerVerificationChecks } from '@/features/signup/catalog/playerVerificationChecks';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useProofs } from './useProofs';
import { VerificationDocCard } from './VerificationDocCard';
import { pickVerificationFromGallery, pickVerificationPdf } from './verificationPickers';

interface Props {
  user: User;
  onBack: () => void;
  /** After each proof that was stored. */
  onUpdated: () => Promise<unknown>;
  /** Inside a page that has its own header. */
  embedded?: boolean;
}

/** Where a player's papers stand. */
export function PlayerVerificationScreen({ user, onBack, onUpdated, embedded = false }: Props) {
  const { t } = useTranslation();
  const { isWoman } = useThemedScreen();
  const texts = {
    sentTitle: t('verification.alert.sent.title'),
    sentBody: t('verification.alert.sent.body'),
    failed: t('verification.upload.failed'),
  };
  // Two busy flags are needed: isSendingTo picks out the card whose document is on its way, while
  // isSending covers a send for any check.
  const { send, isSending, isSendingTo, message, clearMessage } = useProofs(user, texts, onUpdated);
  // An embedded screen passes no title, so the heading isn't shown twice. Otherwise the wording
  // follows isWoman from the themed screen.
  const title = embedded ? undefined : t(isWoman ? 'verification.title.player.woman' : 'verification.title.player');
  const { label } = playerVerificationProgress(user);
  return (
    <Page title={title} onBack={onBack}>
      <KorvelText muted>{t('verification.progress', { label })}</KorvelText>
      {message ? <KorvelErrorBanner message={message} onDismiss={clearMessage} /> : null}
      {getPlayerVerificationChecks(user, t).map(({ id: check, title: name, subtitle }) => {
        // Asked for each check, so only the card being sent shows the spinner and the "sending"
        // label on its image button.
        const isOwnBusy = isSendingTo(check);
        // Passing isSending as disabled replaces the card's default of locking only itself. While
        // an identity document is being sent, for instance, the buttons on all the other cards
        // wait too.
        return (
          <VerificationDocCard
            key={check}
            title={name}
            subtitle={subtitle}
            status={user.player_verification?.[check]?.status ?? 'not_submitted'}
            loading={isOwnBusy}
            disabled={isSending}
            sources={[
              {
                label: t(isOwnBusy ? 'verification.upload.sending' : 'verification.upload.image'),
                icon: 'image',
                onPress: () => send(check, pickVerificationFromGallery),
              },
              {
                label: t('verification.upload.pdf'),
                icon: 'document',
                onPress: () => send(check, pickVerificationPdf),
              },
            ]}
          />
        );
      })}
    </Page>
  );
}
