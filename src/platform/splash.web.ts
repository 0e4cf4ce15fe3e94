// The page shows its own background until the application draws.
const nothing = (): void => undefined;

export const keepSplash = nothing;
export const hideSplash = nothing;
