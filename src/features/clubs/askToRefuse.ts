import { confirm } from '@/platform/dialog';

/** Before a request to join is refused: the person is told at once, and would have to ask again. */
export const askToRefuse = (): Promise<boolean> =>
  confirm({
    title: 'Refuser cette adhésion ?',
    message: 'Le joueur restera hors effectif actif.',
    confirm: 'Refuser',
    destructive: true,
  });
