/** For what several people edit and each saves whole, such as a line-up: nobody replaces a colleague's work unseen. */
import { choose } from '@/platform/dialog';

/** What a save throws when the stored version is no longer the one that the user has seen. */
export class Overtaken<Version> extends Error {
  constructor(readonly newer: Version) {
    super('Un collègue a enregistré une autre version entre-temps.');
  }
}

interface Edited<Version> {
  /** What the user's own version was made from. */
  seen: Version;
  /** Throws `Overtaken` if another one is stored by now. */
  save: (seen: Version) => Promise<void>;
  /** Shows the colleague's version in place of the user's own. */
  load: (newer: Version) => void;
}

/** Returns whether the user's own version is stored. */
export async function saveUnlessOvertaken<Version>({ seen, save, load }: Edited<Version>): Promise<boolean> {
  try {
    await save(seen);
    return true;
  } catch (failure) {
    if (!(failure instanceof Overtaken)) throw failure;
    const kept = await choose({
      title: 'Modifié entre-temps',
      message: 'Un collègue a enregistré une autre version pendant que vous prépariez la vôtre.',
      choices: [
        { label: 'Charger la sienne', answer: 'theirs' },
        { label: 'Garder la mienne', answer: 'mine', destructive: true },
      ],
    });
    if (kept === 'mine') return saveUnlessOvertaken({ seen: failure.newer, save, load });
    if (kept === 'theirs') load(failure.newer);
    return false;
  }
}
