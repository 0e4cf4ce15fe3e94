/*
 * Shows the button that opens a chat with a ride's driver. A press hands the viewer, the driver's
 * uid and name, and the tab's openChat command to openCarpoolDriverChat, and the button shows as
 * loading while that command is busy.
 */
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { useTabCommands } from '@/navigation/tabNavigation';
import { openCarpoolDriverChat } from './openCarpoolDriverChat';

export function ContactDriver({ profile, uid, name }: { profile: User; uid: string; name: string }) {
  const { t } = useTranslation();
  const openChat = useWhileOnScreen(useTabCommands().openChat);
  const { run, isBusy } = useCommand();
  return (
    <KorvelButton
      variant="secondary"
      size="sm"
      icon="chat"
      label={t('carpool.ride.contactDriver')}
      loading={isBusy}
      onPress={() => run({}, () => openCarpoolDriverChat(profile, uid, name, openChat))}
    />
  );
}
