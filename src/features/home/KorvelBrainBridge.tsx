/** The place where what the recommendations have learnt is restored and saved. It keeps nothing yet. */
export const KorvelBrainBridge = () => null;
