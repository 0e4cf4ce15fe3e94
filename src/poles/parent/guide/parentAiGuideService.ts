/** The guide's suggestions, made on the device by fixed rules from what the shell already knows. */
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { ParentNavId } from '@/kits/parent/parentNav';

/**
 * What a suggestion is about. The same three values key the labels and three of the four filters
 * below.
 */
export type ParentGuideAudience = 'child' | 'parent' | 'actions';

export interface ParentGuideTip {
  id: string;
  audience: ParentGuideAudience;
  title: string;
  body: string;
  /**
   * Undefined, together with `ctaTab`, for a rule whose row ends after its body, as that of
   * parent-role does.
   */
  ctaLabel?: string;
  /** The page that the button opens. */
  ctaTab?: ParentNavId;
  labeledAs: 'guide_suggestion';
}

/**
 * What the rules test. Every field may be left out, and a missing one counts as nothing to report,
 * so an empty object describes a guardian without a linked child.
 */
export interface ParentGuideContext {
  childName?: string;
  alerts?: readonly string[];
  hasNextEvent?: boolean;
  pendingContacts?: number;
  screenTimeNearLimit?: boolean;
  childrenCount?: number;
}

/**
 * A suggestion in the form of a notice: `tipId` keeps the suggestion's own id, whereas `id`
 * carries the prefix `guide_`.
 */
export interface ParentGuideNotification {
  id: string;
  title: string;
  body: string;
  tipId: string;
  audience: ParentGuideAudience;
  read: boolean;
  /**
   * Written by toISOString, so in UTC and with milliseconds; such texts sort in order of time.
   */
  createdAtIso: string;
}

/**
 * Keyed by plain strings, so that a value not typed as an audience can be looked up too; an
 * unknown one gives undefined.
 */
const AUDIENCES = new Map<string, string>([
  ['child', 'À propos de l’enfant'],
  ['parent', 'Pour vous, parent'],
  ['actions', 'Ce que vous pouvez faire'],
]);
export const audienceLabel = (audience: string): string | undefined => AUDIENCES.get(audience);

/**
 * `as const` keeps each id as a literal, from which ParentGuideFilter is derived: a filter added
 * here widens that type by itself.
 */
export const PARENT_GUIDE_FILTERS = [
  { id: 'all', label: 'Tout' },
  { id: 'child', label: 'Enfant' },
  { id: 'parent', label: 'Vous' },
  { id: 'actions', label: 'Actions' },
] as const;
export type ParentGuideFilter = (typeof PARENT_GUIDE_FILTERS)[number]['id'];

type Cta = [label: string, tab: ParentNavId];
/**
 * One row of the table below. The tail is either a label with its tab or nothing at all, so a row
 * with a label but no tab doesn't compile.
 */
type Rule = [holds: boolean, id: string, audience: ParentGuideAudience, title: string, body: string, ...cta: Cta | []];

/**
 * Tests every rule against the context and keeps those that hold, in the order of the table. With
 * one child and two pending contacts, the four rows marked true stay, action-contacts joins them
 * and action-first-link drops out: five suggestions.
 */
export function buildParentGuideTips(context: ParentGuideContext = {}): ParentGuideTip[] {
  const {
    alerts = [],
    hasNextEvent = false,
    pendingContacts = 0,
    screenTimeNearLimit = false,
    childrenCount = 0,
  } = context;
  // `||` rather than `??`, because trimming a blank name leaves an empty string, which must fall
  // back too.
  const name = context.childName?.trim() || 'votre enfant';
  // biome-ignore format: a table reads best with one row a line
  const rules: Rule[] = [
    [true, 'child-overview', 'child', `Suivre ${name}`, `Vous pouvez consulter le profil de ${name}, le temps d’écran du jour et les alertes parentales depuis l’onglet Enfant.`, 'Voir l’enfant', 'enfant'],
    [alerts.length > 0, 'child-alerts', 'child', 'Alertes à traiter', `Vous pouvez traiter les alertes de ${name} (contacts en attente, limites) depuis l’accueil ou les messages.`, 'Ouvrir les messages', 'messages'],
    [hasNextEvent, 'child-next-event', 'child', 'Prochaine séance', `Vous pouvez confirmer la présence de ${name} (Oui / Non) depuis l’Accueil ou l’Agenda, et prévenir le coach en cas de retard.`, 'Ouvrir l’agenda', 'agenda'],
    [screenTimeNearLimit, 'child-screen-time', 'child', 'Temps d’écran', 'Vous pouvez accorder un bonus ponctuel ou ajuster la limite quotidienne dans Profil.', 'Gérer le temps d’écran', 'reglages'],
    [true, 'parent-role', 'parent', 'Votre rôle sur Korvel', 'Vous pouvez superviser le compte mineur lié, sans remplacer le coach ni l’espace joueur.'],
    [true, 'parent-supporter', 'parent', 'Pôle Supporter', 'Vous pouvez ouvrir le pôle Supporter (matchs & clubs suivis) puis revenir ici à tout moment depuis Profil.', 'Ouvrir Supporter', 'reglages'],
    [true, 'action-link', 'actions', 'Lier un autre enfant', 'Vous pouvez lier un compte mineur avec le code à 6 chiffres affiché sur son téléphone.', 'Lier un enfant', 'reglages'],
    [pendingContacts > 0, 'action-contacts', 'actions', 'Contacts en attente', `Vous pouvez approuver ou refuser ${formatCount(pendingContacts, 'contact')} en attente dans Messages.`, 'Traiter les contacts', 'messages'],
    [childrenCount === 0, 'action-first-link', 'actions', 'Commencer', 'Vous pouvez lier le premier compte enfant pour activer supervision, agenda et contrôles.', 'Lier avec un code', 'reglages'],
  ];
  // The texts of all the rows are built before this filter runs, so each must be possible to build
  // even when its condition is false: the row on contacts formats a count of 0 when none is
  // waiting.
  return rules
    .filter(([holds]) => holds)
    .map(([, id, audience, title, body, ctaLabel, ctaTab]) => ({
      id,
      audience,
      title,
      body,
      ctaLabel,
      ctaTab,
      labeledAs: 'guide_suggestion',
    }));
}

/** Each a second older than the one before it, so that a list with the newest first keeps their order. */
export const tipsToGuideNotifications = (tips: readonly ParentGuideTip[], time = now()): ParentGuideNotification[] =>
  tips.map(({ id, audience, title, body }, place) => ({
    id: `guide_${id}`,
    title: `[Guide] ${title}`,
    body,
    tipId: id,
    audience,
    read: false,
    createdAtIso: new Date(time.getTime() - place * 1000).toISOString(),
  }));

/** Reminders are announced as coming: none is sent yet. */
export const scheduleParentGuideReminders = async (_tips: readonly ParentGuideTip[]) =>
  ({ scheduled: 0, mode: 'stub' }) as const;

/**
 * The functions above in one object, partly under shorter names. Both ways lead to the same code.
 */
export const parentAiGuideService = {
  buildTips: buildParentGuideTips,
  toNotifications: tipsToGuideNotifications,
  scheduleReminders: scheduleParentGuideReminders,
  audienceLabel,
};
