/*
 * Fills the screen with a message while screen time is blocked, either because today is an off day
 * or because the allowance is used up. The reason picks the title and body, and a guardian on the
 * account decides whether the figures and a request for more time appear. The request goes to a
 * service imported on demand, after which the caller is told so that it can reload. Signing out is
 * offered in every case.
 */
import { hasGuardian } from '@/core/accounts/guardianLimits';
import type { ParentalSettings } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { MessageScreen } from '@/design/MessageScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { ScreenTimeBlockReason } from '@/services/screenTime';

interface Props {
  uid: string;
  parentalSettings?: ParentalSettings;
  minutesUsed: number;
  limitMinutes: number;
  reason?: ScreenTimeBlockReason;
  onSignOut: () => unknown;
  /** Called once the request is stored. */
  onUnlockRequested?: () => unknown;
}

function UnlockRequest({ uid, parentalSettings, onUnlockRequested }: Props) {
  const { t } = useTranslation();
  const { run, isBusy: isSending } = useCommand();
  const ask = () =>
    run({ title: 'Demande non envoyée' }, async () => {
      try {
        // Imported inside the try, so a module that fails to load ends in the same message as a
        // request that fails.
        const { parentalUnlockService } = await import('@/services/guardians/parentalUnlockService');
        await parentalUnlockService.requestUnlock(uid);
      } catch (error) {
        // The cause stays in the log, since the error thrown in its place carries just the hint
        // for the reader.
        console.warn('[ParentalScreenTimeBlockedScreen]', error);
        throw new Error('Vérifiez votre connexion, puis réessayez.');
      }
      // The request is stored by now, so a failed reload is only logged.
      Promise.resolve(onUnlockRequested?.()).catch(console.warn);
    });
  // Read from the props and not remembered here, so the notice replaces the button once the caller
  // passes settings that hold the pending request.
  if (parentalSettings?.unlock_request?.status === 'pending')
    return <KorvelErrorBanner variant="info" message={t('parental.blocked.pending')} />;
  const label = t(isSending ? 'parental.blocked.sending' : 'parental.blocked.requestCta');
  return <KorvelButton label={label} disabled={isSending} onPress={ask} />;
}

export function ParentalScreenTimeBlockedScreen(props: Props) {
  const { parentalSettings = {}, minutesUsed, limitMinutes, reason, onSignOut } = props;
  const { t } = useTranslation();
  // Any reason but off_day, even a missing one, gets the time wording. The request button is
  // stricter and needs limit_reached.
  const isOffDay = reason === 'off_day';
  const isGuarded = hasGuardian(parentalSettings);
  const timeUsed = isGuarded
    ? t('parental.blocked.time.bodyDetailed', { used: minutesUsed, limit: limitMinutes })
    : t('parental.blocked.time.body');
  return (
    <MessageScreen
      icon="time"
      title={t(isOffDay ? 'parental.blocked.offDay.title' : 'parental.blocked.time.title')}
      message={isOffDay ? t('parental.blocked.offDay.body') : timeUsed}
    >
      {reason === 'limit_reached' && isGuarded ? <UnlockRequest {...props} /> : null}
      <KorvelButton variant="secondary" label={t('profile.logout')} onPress={() => onSignOut()} />
    </MessageScreen>
  );
}
