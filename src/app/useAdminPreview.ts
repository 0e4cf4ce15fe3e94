import { useState } from 'react';
import { useProductLine } from '@/core/session/useProductLine';

export type AdminPreview = ReturnType<typeof useAdminPreview>;

/**
 * Lets an administrator preview the application as users see it. The preview ends with the claim,
 * and so with the session.
 */
export function useAdminPreview(isAdmin: boolean) {
  const { setClubShellMode } = useProductLine();
  const [previewed, setPreviewed] = useState<'userApp' | 'presidentPole'>();
  if (previewed && !isAdmin) setPreviewed(undefined);

  const adminPreviewActive = previewed !== undefined;
  const adminPreviewPresident = previewed === 'presidentPole';
  return {
    adminPreviewActive,
    adminPreviewBypass: adminPreviewPresident,
    onPreviewUserApp: () => setPreviewed('userApp'),
    onPreviewPresidentPole() {
      setClubShellMode('president').catch(console.warn);
      setPreviewed('presidentPole');
    },
    onExitPreview() {
      setPreviewed(undefined);
      setClubShellMode('club').catch(console.warn);
    },
  };
}
