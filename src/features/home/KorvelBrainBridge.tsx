/**
 * A placeholder for restoring and saving what the recommendations have learnt. It keeps nothing
 * yet.
 */
export const KorvelBrainBridge = () => null;
