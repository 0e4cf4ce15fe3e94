import type { PlatformFeatureFlag } from '@/core/config/platformConfig';
import { loadError, loadedValue } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SwitchRow } from '@/design/SwitchRow';
import { AdminCard, AdminPaneHeader } from '../kit/AdminCard';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { usePlatformConfigEditor } from './usePlatformConfigEditor';

const FLAGS: readonly { key: PlatformFeatureFlag; label: string }[] = [
  { key: 'community_reels', label: 'Community reels' },
  { key: 'mercato', label: 'Mercato' },
  { key: 'supporter', label: 'Supporter' },
  { key: 'shop', label: 'Boutique' },
  { key: 'stages', label: 'Stages' },
  { key: 'registration_open', label: 'Inscriptions ouvertes' },
  { key: 'club_video', label: 'Vidéo Club (admin)' },
  { key: 'coach_video', label: 'Vidéo Coach (admin)' },
];

export function AdminProductPane() {
  const { source, change, isBusy } = usePlatformConfigEditor();
  const config = loadedValue(source);
  if (source.status === 'loading') return <AdminLoading label="Chargement produit…" />;

  const flip = (key: PlatformFeatureFlag, isOn: boolean) =>
    change({
      title: `${isOn ? 'Activer' : 'Désactiver'} ${key} ?`,
      body: 'Écriture platform_config/main — visible live par les clients.',
      patch: { feature_flags: { [key]: isOn } },
      summary: `Feature ${key} → ${isOn}`,
    });
  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Produit" />
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {config && (
        <AdminCard>
          <AdminText variant="h2" style={BOLD}>
            Feature flags
          </AdminText>
          {FLAGS.map(({ key, label }) => (
            <SwitchRow
              key={key}
              label={label}
              hint={key}
              value={config.feature_flags[key]}
              disabled={isBusy}
              onChange={isOn => flip(key, isOn)}
            />
          ))}
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}

const BOLD = { fontWeight: '700' } as const;
