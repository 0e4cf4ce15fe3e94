import type { ParentalSettings } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { MessageScreen } from '@/design/MessageScreen';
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
  const { run, isBusy: isSending } = useCommand();
  const ask = () =>
    run({ title: 'Demande non envoyée' }, async () => {
      try {
        const { parentalUnlockService } = await import('@/services/guardians/parentalUnlockService');
        await parentalUnlockService.requestUnlock(uid);
      } catch (error) {
        console.warn('[ParentalScreenTimeBlockedScreen]', error);
        throw new Error('Vérifiez votre connexion, puis réessayez.');
      }
      // The request is stored by now, so a failed reload is only logged.
      Promise.resolve(onUnlockRequested?.()).catch(console.warn);
    });
  if (parentalSettings?.unlock_request?.status === 'pending')
    return <KorvelErrorBanner variant="info" message="Demande envoyée à votre tuteur. En attente de réponse." />;
  return <KorvelButton label={isSending ? 'Envoi…' : 'Demander 15 min au tuteur'} disabled={isSending} onPress={ask} />;
}

export function ParentalScreenTimeBlockedScreen(props: Props) {
  const { minutesUsed, limitMinutes, reason, onSignOut } = props;
  const isOffDay = reason === 'off_day';
  return (
    <MessageScreen
      icon="time"
      title={isOffDay ? 'Pause du jour' : "Temps d'écran épuisé"}
      message={
        isOffDay
          ? "Korvel n'est pas disponible aujourd'hui selon le contrôle parental sur ce compte."
          : `Vous avez utilisé ${minutesUsed} min sur ${limitMinutes} min autorisées aujourd’hui. Demandez 15 min exceptionnelles à votre tuteur ou revenez demain.`
      }
    >
      {reason === 'limit_reached' ? <UnlockRequest {...props} /> : null}
      <KorvelButton variant="secondary" label="Se déconnecter" onPress={() => onSignOut()} />
    </MessageScreen>
  );
}
