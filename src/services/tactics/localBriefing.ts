/** Says that a briefing was written on the device, and why. */
export function labelLocalMatchPrepBriefing(briefing: string, note = ''): string {
  const label = ['Mode local (pas de cloud)', note.trim()].filter(Boolean).join(' · ');
  return `${label}\n\n${briefing.trim() || 'Composition proposée par le moteur local (données effectif / forme).'}`;
}
