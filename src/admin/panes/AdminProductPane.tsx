/*
 * Lists the platform's feature flags as switches and sends each flip to the shared config editor.
 * The switches hold no state of their own: they show the loaded config, so a flip becomes visible
 * when that config changes.
 */
import type { PlatformFeatureFlag } from '@/core/config/platformConfig';
import { loadError, loadedValue } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SwitchRow } from '@/design/SwitchRow';
import { AdminCard, AdminPaneHeader } from '../kit/AdminCard';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { usePlatformConfigEditor } from './usePlatformConfigEditor';

/**
 * The key is the name of the flag in the stored config and must match it, while label and hint are
 * display text. A flag absent from this list has no switch here, and the order is the order on
 * screen.
 */
const FLAGS: readonly { key: PlatformFeatureFlag; label: string; hint: string }[] = [
  { key: 'community_reels', label: 'Vidéos des membres', hint: 'Le fil de courtes vidéos' },
  { key: 'mercato', label: 'Mercato', hint: 'Annonces, candidatures et recrutement' },
  { key: 'supporter', label: 'Supporter', hint: 'L’espace des supporters' },
  { key: 'shop', label: 'Boutique', hint: 'Articles et commandes' },
  { key: 'stages', label: 'Stages', hint: 'Les offres de stage du mercato' },
  { key: 'registration_open', label: 'Inscriptions ouvertes', hint: 'Créer un compte ; se connecter reste possible' },
  { key: 'club_video', label: 'Vidéo Club', hint: 'Caméras et matchs filmés' },
  { key: 'coach_video', label: 'Vidéo Coach', hint: 'La vidéothèque des coachs' },
];

export function AdminProductPane() {
  const { source, change, isBusy } = usePlatformConfigEditor();
  const config = loadedValue(source);
  // Stands after the hook call, since hooks must run in the same order on each render.
  if (source.status === 'loading') return <AdminLoading label="Chargement…" />;

  // The computed key puts just the flipped flag in the patch: turning the shop off sends { shop:
  // false } and leaves the other flags unmentioned. The label is reused in the question and in the
  // summary.
  const flip = (key: PlatformFeatureFlag, label: string, isOn: boolean) =>
    change({
      title: `${isOn ? 'Activer' : 'Désactiver'} « ${label} » ?`,
      body: 'Tous les utilisateurs le voient aussitôt.',
      patch: { feature_flags: { [key]: isOn } },
      summary: `${label} : ${isOn ? 'activé' : 'désactivé'}`,
    });
  // The banner and the card are decided separately, so a failed read without a value leaves the
  // banner and its retry alone on screen.
  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Produit" subtitle="Les fonctionnalités ouvertes à tous" />
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {config && (
        <AdminCard title="Fonctionnalités">
          {FLAGS.map(({ key, label, hint }) => (
            <SwitchRow
              key={key}
              label={label}
              hint={hint}
              value={config.feature_flags[key]}
              disabled={isBusy}
              onChange={isOn => flip(key, label, isOn)}
            />
          ))}
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}
