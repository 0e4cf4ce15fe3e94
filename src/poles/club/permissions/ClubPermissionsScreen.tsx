/*
 * Shows one switch per club role and saves each change on the device through
 * clubRoleVisibilityService. The stored map is read first; once a switch is touched, the local
 * state takes over from it. A change appears at once and is then replaced by the saved map, or
 * undone if saving fails.
 */
import { useState } from 'react';
import { loadedValue, useLatest } from '@/core/useLatest';
import { SwitchRow } from '@/design/SwitchRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { showMessage } from '@/platform/dialog';
import { ClubNotifDeliveryNote } from '../notices/ClubNotifCards';
import { CLUB_ROLES, type ClubRoleVisibility, clubRoleVisibilityService } from './clubRoleVisibilityService';

const { load, setRole } = clubRoleVisibilityService;

export function ClubPermissionsScreen() {
  const { clubId = '' } = useClubWorkspace();
  // The key remounts the switches when the club changes, so changes made for one club never show
  // under another.
  return <Switches key={clubId} clubId={clubId} />;
}

function Switches({ clubId }: { clubId: string }) {
  const read = loadedValue(useLatest(load, clubId));
  const [changed, setChanged] = useState<ClubRoleVisibility>();
  // Without a club this stays undefined even though load answers with defaults, which keeps the
  // switches disabled.
  const shown = changed ?? (clubId ? read : undefined);

  // The map shown before the change is kept for the rollback. On success setRole returns the full
  // map it saved, and that becomes the state.
  async function toggle(role: string, value: boolean): Promise<void> {
    if (!clubId) return showMessage('Club requis', 'Liez un club pour enregistrer les permissions.');
    const before = shown;
    setChanged({ ...shown, [role]: value });
    await setRole(clubId, role, value).then(setChanged, () => setChanged(before));
  }
  return (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title="Permissions" subtitle="Visibilité documents par rôle" />
      <ClubNotifDeliveryNote text="Ces choix sont un pense-bête : ils restent sur cet appareil et n’ouvrent ni ne ferment aucun accès." />
      <ClubSectionCard>
        {CLUB_ROLES.map(({ id, label, hint }) => (
          <SwitchRow
            key={id}
            label={label}
            hint={hint}
            value={shown?.[id] ?? true}
            disabled={!shown}
            onChange={value => toggle(id, value)}
          />
        ))}
      </ClubSectionCard>
      <ClubText variant="caption" muted>
        Préférences enregistrées localement pour ce club. Pas de dossier médical. Les données sensibles restent
        protégées selon le rôle du compte.
      </ClubText>
    </ClubChapterScroll>
  );
}
