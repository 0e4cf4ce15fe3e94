/**
 * Both functions do nothing here, so callers need no platform check.
 */
const nothing = (): void => undefined;

export const feelImpact = nothing;
export const feelOutcome = nothing;
