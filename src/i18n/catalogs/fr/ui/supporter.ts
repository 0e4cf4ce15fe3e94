/** The supporters’ space. */
export const UI_SUPPORTER_FR = {
  'supporter.followType.tournament': 'Tournoi',
  'supporter.profile.editProfile': 'Modifier mon profil',
  'supporter.home.followedClubsTitle': 'Mes clubs',
  'supporter.fil.title': 'Fil',
  'supporter.fil.subtitle': 'Question de la semaine, réponses de la tribune, actus.',
  'supporter.fil.caption': 'Tribune',
  'supporter.fil.emptyTitle': 'Le fil s’ouvre bientôt',
  'supporter.fil.emptyBody': 'La question hebdo arrive. En attendant, suis tes clubs et reviens voter.',
  'supporter.fil.answeredHint': 'Ta réponse est publiée — glisse vers Réponses pour voir la tribune.',
  'supporter.fil.answerHint': 'Donne ton avis ci-dessus, puis suis les réponses de la communauté.',
  'supporter.fil.weeklyBadge': 'Question de la semaine',
  'supporter.fil.weeklyBy': 'Posée par Korvel · tribune libre',
  'supporter.fil.rail.question': 'Question',
  'supporter.fil.rail.responses': 'Réponses',
  'supporter.fil.rail.news': 'Actus',
};
