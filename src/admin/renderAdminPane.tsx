/*
 * Chooses the admin pane for a section name and holds back those that depend on the shared admin
 * data until it has been read. The guard takes its state from `useAdminData` and shows the pane, a
 * loading screen or an error with a retry. Panes that are returned without the guard appear at
 * once, even when that data can't be read.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import type { AdminNavigate } from './data/adminNav';
import { useAdminData } from './data/useAdminData';
import type { AdminFocus } from './data/useFocusedRecord';
import { AdminLoading } from './kit/AdminLoading';
import { adminLayout } from './kit/adminTokens';
import { AdminMenuPane } from './navigation/AdminMenuPane';
import { AdminDashboardPane } from './panes/AdminDashboardPane';
import { AdminFinancePane } from './panes/AdminFinancePane';
import { AdminPlatformPane } from './panes/AdminPlatformPane';
import { AdminProductPane } from './panes/AdminProductPane';
import { AdminSecurityPane } from './panes/AdminSecurityPane';
import { AdminSupportPane } from './panes/AdminSupportPane';
import { AdminSystemPane } from './panes/AdminSystemPane';
import { AdminAiPane } from './panes/ai/AdminAiPane';
import { AdminClubsPane } from './panes/clubs/AdminClubsPane';
import { AdminUsersPane } from './panes/users/AdminUsersPane';

interface Needs {
  label?: string;
  /** The pane is about the platform's figures, and not only about what waits. */
  figures?: boolean;
  children: ReactNode;
}

/** Until this has been read, a pane would claim that there is nothing to do. */
function WithData({ label, figures: needsFigures, children }: Needs) {
  const { figures, lastRefreshedAt, error, refresh } = useAdminData();
  // Checked before the error, so a refresh that fails later doesn't take away a pane that already
  // has its data.
  if (lastRefreshedAt && (figures || !needsFigures)) return children;
  // Also covers the case where the data has been read but the figures that the pane needs are
  // still absent.
  if (!error) return <AdminLoading label={label} />;
  return (
    <View style={styles.failed}>
      <ReadFailedBanner error={error} onRetry={refresh} />
    </View>
  );
}

/**
 * What the console passes down; each pane gets only the callbacks that it uses.
 */
interface Props {
  section: string;
  focus: AdminFocus;
  onNavigate: AdminNavigate;
  onPreviewUserApp: () => void;
  /** Takes the account in whose record it was opened. */
  onPreviewPresidentPole: (uid: string) => void;
  onOpenCommand: () => void;
}

/**
 * A plain function that calls no hooks itself, so it may be called conditionally; the guard reads
 * the data as a component of its own. `previews` gathers the two preview callbacks that aren't
 * named here.
 */
export function renderAdminPane({ section, focus, onNavigate, onOpenCommand, ...previews }: Props): ReactNode {
  switch (section) {
    // The bare `figures` makes this pane wait for the platform's figures as well as for the first
    // read.
    case 'plateforme':
      return (
        <WithData figures>
          <AdminPlatformPane />
        </WithData>
      );
    case 'utilisateurs':
      return (
        <WithData>
          <AdminUsersPane focus={focus} onPreviewPresidentPole={previews.onPreviewPresidentPole} />
        </WithData>
      );
    case 'clubs':
      return (
        <WithData>
          <AdminClubsPane focus={focus} />
        </WithData>
      );
    case 'finances':
      return (
        <WithData>
          <AdminFinancePane />
        </WithData>
      );
    case 'produit':
      return <AdminProductPane />;
    case 'ia':
      return (
        <WithData figures>
          <AdminAiPane onNavigate={onNavigate} />
        </WithData>
      );
    case 'support':
      return (
        <WithData>
          <AdminSupportPane focus={focus} onNavigate={onNavigate} />
        </WithData>
      );
    case 'securite':
      return (
        <WithData>
          <AdminSecurityPane />
        </WithData>
      );
    // Not guarded, so this pane and the menu stay reachable while the data is loading or has
    // failed.
    case 'systeme':
      return <AdminSystemPane onPreviewUserApp={previews.onPreviewUserApp} />;
    case 'menu':
      return <AdminMenuPane onNavigate={onNavigate} onOpenCommand={onOpenCommand} />;
    // An unknown section name lands on the dashboard instead of an empty screen.
    default:
      return (
        <WithData label="Préparation de la console…">
          <AdminDashboardPane onNavigate={onNavigate} onOpenCommand={onOpenCommand} />
        </WithData>
      );
  }
}

const styles = StyleSheet.create({ failed: { padding: adminLayout.pageGutter } });
