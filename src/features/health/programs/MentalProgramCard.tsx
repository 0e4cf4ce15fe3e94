/** The seven days of mental preparation, which the player ticks off. */
export function MentalProgramCard(_props: { uid: string }) {
  return null;
}
