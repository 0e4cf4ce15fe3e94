/** What the buttons of the note sheet add to a coach's note. */

export const COACH_NOTE_QUICK_TAGS = [
  { label: '⚡ Intensité', text: 'Bonne intensité et impact physique dans les duels.' },
  { label: '🎯 Justesse technique', text: 'Très bonne qualité technique et prise de décision rapide.' },
  { label: '🧠 Placement tactique', text: 'Respect des consignes de placement et bon coulissement.' },
  { label: '🤝 Leadership', text: 'Excellente attitude, communication positive et leadership.' },
  {
    label: '📈 Axe de travail',
    text: 'À travailler : jeu sous pression et orientation du premier contrôle.',
  },
  {
    label: '🔋 Gestion de charge',
    text: 'Signes de fatigue observés, charge à adapter lors des prochaines séances.',
  },
] as const;

/**
 * A line is put into the note as a whole, and withLoad looks for exactly that line. Two different
 * presets can therefore stand in one note, the later one on top.
 */
export const COACH_LOAD_PRESETS = [
  { label: 'Plein régime', tone: '#10B981', line: '[Charge] Plein régime validé.' },
  { label: 'Charge allégée', tone: '#F59E0B', line: '[Charge] Allègement des intensités préconisé.' },
  {
    label: 'Repos recommandé',
    tone: '#EF4444',
    line: '[Charge] Repos complet recommandé avant la prochaine échéance.',
  },
  {
    label: 'Soins / Kiné',
    tone: '#8B5CF6',
    line: '[Charge] Soins et protocole de récupération requis.',
  },
] as const;

/**
 * Shared by withTag and withLoad. A blank note becomes the text alone, without a bullet or a line
 * break. If the note already contains the text anywhere, it comes back exactly as given, so a
 * second press adds nothing. Otherwise join gets the trimmed note: withTag('Bon match ', 'X')
 * gives 'Bon match', a line break and '• X'.
 */
const added = (note: string, text: string, join: (note: string) => string): string => {
  const before = note.trim();
  if (!before) return text;
  return before.includes(text) ? note : join(before);
};

/** At the end, on a line of its own. */
export const withTag = (note: string, text: string): string => added(note, text, before => `${before}\n• ${text}`);

/** At the head, since it concerns the next session. */
export const withLoad = (note: string, line: string): string => added(note, line, before => `${line}\n${before}`);
