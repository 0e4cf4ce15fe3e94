import { MessageScreen } from '@/design/MessageScreen';

const FALLBACK = 'Korvel est momentanément indisponible pour maintenance. Réessayez dans quelques minutes.';

/** It has no button: it goes away by itself when the operator ends the maintenance. */
export function MaintenanceBlockedScreen({ message }: { message?: string }) {
  return <MessageScreen icon="settings" title="Maintenance en cours" message={message?.trim() || FALLBACK} />;
}
