/*
 * Turns the shared draft into a generated programme and pays out points when the player finishes
 * it. Generating reads the choices from the store, sends them to the service and writes the phases
 * back into the same store, where the screen finds them. Both leaving and finishing end by
 * clearing those phases, which keeps the choices for another try.
 */
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { patchStore, type Store } from '@/core/store';
import { useCommand } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { joueurGameReward } from '@/motion/joueurGameHaptics';
import { aiTrainingService } from '@/services/training/aiTrainingService';
import type { AiDraft } from './aiDraft';

/**
 * A flat amount: a programme of 15 minutes brings as much as one of 60.
 */
const FINISHED_XP = 30;

/** Has the server write a session, and rewards the player who has done it. */
export function useProgramme(profile: User | null | undefined, draft: Store<AiDraft>) {
  const game = useJoueurProgress();
  const { run, isBusy } = useCommand();

  const generate = () =>
    run('Génération impossible.', async () => {
      // Read when the button is pressed, not when the hook renders, so the request carries the
      // latest choices.
      const { objective, level, duration, equipment, partner } = draft.get();
      // 'rien' is a choice of the form and is filtered out, so ['rien'] is sent as an empty list.
      // Without a profile the position is undefined.
      const { phases } = await aiTrainingService.generateIndividual({
        objective,
        position: profile?.profile.position,
        level,
        duration_min: duration,
        equipment: equipment.filter(item => item !== 'rien'),
        partner,
      });
      // Thrown before the store is touched, so an empty answer leaves the draft unchanged and is
      // handled by run like a failed request.
      if (phases.length === 0) throw new Error('La séance reçue est vide. Réessaie.');
      patchStore(draft, { programme: phases });
    });

  // Writes undefined over the programme alone; objective, level, duration, equipment and partner
  // survive.
  const leave = () => patchStore(draft, { programme: undefined });
  const [finish] = useOnce(async () => {
    // The haptic comes after the awaited grant, so a grant that rejects skips it.
    await bestEffort('[training] grantXp', async () => {
      await game?.grantXp(FINISHED_XP);
      joueurGameReward('xp');
    });
    // Runs after the reward has settled, so the programme stays in the draft until then.
    leave();
  });
  return { generate, isGenerating: isBusy, leave, finish };
}
