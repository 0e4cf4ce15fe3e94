/*
 * Reads the platform configuration and gives its callers one way to alter it. A change is put to
 * the operator as a question, and its confirmation starts a command that writes the patch, adds a
 * log entry if a summary came with it, and reads the configuration again. A step that throws stops
 * those after it.
 */
import { adminAuditService } from '@/core/audit/adminAuditService';
import type { PlatformConfigPatch } from '@/core/config/platformConfigService';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { confirmAdminAction } from '../data/confirmAdminAction';
import { adminService } from '../service/adminService';

interface Change {
  title: string;
  body: string;
  patch: PlatformConfigPatch;
  destructive?: boolean;
  /** Of a second entry in the log, which says what was changed. */
  summary?: string;
  onSaved?: () => void;
}

/** The configuration as stored. A switch shows the stored value until its change has been read back. */
export function usePlatformConfigEditor() {
  const source = useLatest(adminService.getPlatformConfig);
  const { firebaseUser, profile } = useAuth();
  const { run, isBusy } = useCommand();

  function change({ title, body, patch, destructive, summary, onSaved }: Change): void {
    const actor_uid = firebaseUser?.uid;
    // The write and the log both name their author, so without a signed-in operator nothing is
    // even asked.
    if (!actor_uid) return;
    const actor_email = profile?.email;
    const save = async () => {
      await adminService.updatePlatformConfig(patch, actor_uid, actor_email);
      if (summary)
        await adminAuditService.log({
          action: 'platform_config_updated',
          actor_uid,
          actor_email,
          target_type: 'platform_config',
          target_id: 'main',
          summary,
        });
      // Awaited before `onSaved`, so that the callback runs once the reading has finished.
      await source.reload();
      onSaved?.();
    };
    confirmAdminAction({ title, body, destructive }, () => run('Échec', save));
  }
  return { source, change, isBusy };
}
