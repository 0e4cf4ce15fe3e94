/** The roster board speaks to a club's management, or to one of its coaches. */
export type RosterAudience = 'club' | 'coach';

/**
 * `satisfies` makes the build fail if an audience has no entry, while `as const` keeps the exact
 * strings. It doesn't compare the two entries, so a key added to `club` must be added to `coach`
 * by hand.
 */
export const ROSTER_BOARD_COPY = {
  club: {
    support:
      'Il manque un joueur ? Cherchez d’abord dans vos équipes : équipe B, réserve, catégorie voisine. Dirigeants et DS valident les mouvements.',
    needs: 'Besoins du club',
    openForm: '+ Besoin d’équipe',
    movesHelp:
      'Le coach propose ; vous validez le passage (équipe B vers A ou autre). Le joueur (ou parent) est informé.',
  },
  coach: {
    support:
      'Besoin pour samedi ? Proposez une montée depuis l’équipe B, la réserve ou une catégorie voisine. Vous proposez ; le club valide.',
    needs: 'Mes besoins d’équipe',
    openForm: '+ Besoin de mon équipe',
    movesHelp: 'Vous proposez la montée ; le club (DS ou bureau) confirme avant intégration.',
  },
} as const satisfies Record<RosterAudience, object>;

export type RosterTab = 'internal' | 'external' | 'moves';

/**
 * Array order is the order of the tabs. The type rejects an unknown id but doesn't notice a
 * `RosterTab` that is left out.
 */
export const ROSTER_TABS: readonly { id: RosterTab; label: string }[] = [
  { id: 'internal', label: 'Dans mon club' },
  { id: 'external', label: 'Entre clubs' },
  { id: 'moves', label: 'Propositions' },
];

export const ROSTER_STEPS = ['Besoin déclaré', 'Vivier du club', 'Proposition', 'Puis l’extérieur'];
