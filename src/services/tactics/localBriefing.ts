/** Says that a briefing was written on the device, and why. */
export function labelLocalMatchPrepBriefing(briefing: string, note = ''): string {
  const label = ['Proposition sans IA', note.trim()].filter(Boolean).join(' · ');
  return `${label}\n\n${briefing.trim() || 'Composition proposée d’après l’effectif et sa forme.'}`;
}
