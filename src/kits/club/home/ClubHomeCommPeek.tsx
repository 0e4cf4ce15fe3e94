/*
 * Draws the communication block of the club's home: a card with rows leading to memberships,
 * notifications and messages. It keeps no state and reads nothing itself, so the caller supplies
 * the number of waiting memberships and decides where each row leads.
 */
import { formatCount } from '@/i18n/format';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { ClubActionRow } from '../components/ClubActionRow';
import { ClubSectionCard } from '../components/ClubSectionCard';
import { ClubHomeHeading } from './ClubHomeHeading';

interface Props {
  /**
   * Above zero, the memberships row takes the warning tone and its hint gives the number; at zero
   * the hint says that none is waiting.
   */
  pendingMemberships: number;
  onNotifications: () => void;
  onCommunication: () => void;
  /**
   * Called by the memberships row.
   */
  onPlayers: () => void;
}

export function ClubHomeCommPeek({ pendingMemberships, onNotifications, onCommunication, onPlayers }: Props) {
  return (
    <AnimatedEntrance kind="fadeUp" index={7}>
      <ClubHomeHeading title="Communication" />
      <ClubSectionCard>
        <ClubActionRow
          icon="people"
          iconTone={pendingMemberships > 0 ? 'warning' : undefined}
          label="Adhésions"
          hint={
            pendingMemberships > 0
              ? `${formatCount(pendingMemberships, 'adhésion')} à valider`
              : 'Aucune adhésion en attente'
          }
          onPress={onPlayers}
        />
        <ClubActionRow
          icon="notifications"
          label="Notifications"
          hint="Alertes club et rappels"
          onPress={onNotifications}
        />
        <ClubActionRow icon="chat" label="Messages club" hint="Annonces et échanges" onPress={onCommunication} />
      </ClubSectionCard>
    </AnimatedEntrance>
  );
}
