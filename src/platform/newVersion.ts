/** A page that stays open during a deployment can't load further scripts. A phone has all its code with it. */

/** Whether the host now serves another version than the one that runs. False when the host doesn't answer. */
export const hasNewVersion = async (): Promise<boolean> => false;

/** Reloads the page, once the user has agreed to lose what isn't saved. */
export const loadNewVersion = async (): Promise<void> => undefined;
