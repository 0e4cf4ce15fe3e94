/**
 * The words of the coach's video centre. No screen uses `VIDEO_CENTER_TABS`, `VIDEO_SHARE_TARGETS`,
 * `VIDEO_LIBRARY_BUCKETS` and `VIDEO_ACCESS_ROLES` yet.
 */
import type { IconName } from '@/design/iconNames';

/** What to check on a camera before a match. */
export const VIDEO_CAMERA_PREFLIGHT = [
  { id: 'battery', label: 'Batterie' },
  { id: 'connection', label: 'Connexion' },
  { id: 'storage', label: 'Stockage' },
  { id: 'position', label: 'Position' },
  { id: 'sync', label: 'Synchronisation' },
  { id: 'availability', label: 'Disponibilité' },
];

/** Without a colour of its own, a tag has the coach's accent. */
export const VIDEO_LIVE_EVENTS: readonly { id: string; label: string; icon: IconName; colour?: string }[] = [
  { id: 'goal', label: 'But', icon: 'football' },
  { id: 'yellow', label: 'Carton jaune', icon: 'warning', colour: '#FFD60A' },
  { id: 'red', label: 'Carton rouge', icon: 'alert-circle', colour: '#FF375F' },
  { id: 'sub', label: 'Remplacement', icon: 'swap-horizontal' },
  { id: 'highlight', label: 'Action importante', icon: 'star' },
  { id: 'error', label: 'Erreur', icon: 'close' },
  { id: 'set_piece', label: 'Coup arrêté', icon: 'flag' },
  { id: 'note', label: 'Note', icon: 'document' },
];

export const VIDEO_PROCESSING_STAGES = [
  { id: 'sync', label: 'Synchronisation' },
  { id: 'process', label: 'Traitement' },
  { id: 'ai', label: 'Analyse IA' },
  { id: 'clips', label: 'Clips' },
  { id: 'ready', label: 'Disponible' },
];

export const VIDEO_AI_PROMPTS = [
  'Montre-moi les erreurs défensives de mon équipe.',
  'Montre-moi toutes nos sorties de balle.',
  'Montre-moi nos occasions.',
  'Montre-moi les situations où notre bloc était trop bas.',
  'Montre-moi nos corners offensifs.',
  'Montre-moi les 5 meilleures actions du match.',
  'Tous les buts de cette saison.',
  'Toutes les actions de [joueur].',
];

/** The parts of a team talk, with how many sequences each begins with. */
export const VIDEO_TALK_SECTIONS = [
  { id: 'defense', label: 'Défense', sequences: 3 },
  { id: 'attack', label: 'Attaque', sequences: 3 },
  { id: 'transitions', label: 'Transitions', sequences: 2 },
  { id: 'set_pieces', label: 'Coups de pied arrêtés', sequences: 2 },
];

// No screen shows what follows yet: it names what the centre gets once videos can be shared and sorted.

export const VIDEO_CENTER_TABS = [
  { id: 'dashboard', label: 'Centre', hint: 'Vue globale' },
  { id: 'cameras', label: 'Caméras', hint: 'Parc connecté' },
  { id: 'schedule', label: 'Captations', hint: 'Programmer' },
  { id: 'library', label: 'Bibliothèque', hint: 'Matchs & clips' },
  { id: 'ai', label: 'Analyse IA', hint: 'Requêtes coach' },
];

export const VIDEO_SHARE_TARGETS = [
  { id: 'team', label: 'Équipe' },
  { id: 'player', label: 'Joueur' },
  { id: 'parents', label: 'Parents' },
  { id: 'staff', label: 'Staff' },
  { id: 'club', label: 'Club' },
  { id: 'link', label: 'Lien sécurisé' },
];

export const VIDEO_LIBRARY_BUCKETS = [
  { id: 'matches', label: 'Matchs' },
  { id: 'training', label: 'Entraînements' },
  { id: 'talks', label: 'Causeries' },
  { id: 'clips', label: 'Clips' },
  { id: 'analyses', label: 'Analyses' },
  { id: 'highlights', label: 'Highlights' },
];

export const VIDEO_ACCESS_ROLES = [
  { id: 'president', label: 'Président', scope: 'Accès global' },
  { id: 'sporting_director', label: 'Directeur sportif', scope: 'Équipes autorisées' },
  { id: 'coach', label: 'Coach', scope: 'Ses équipes uniquement' },
  { id: 'player', label: 'Joueur', scope: 'Contenus autorisés' },
  { id: 'parent', label: 'Parent', scope: 'Contenus de son enfant si autorisé' },
];
