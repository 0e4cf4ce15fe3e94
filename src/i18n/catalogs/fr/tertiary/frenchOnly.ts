/**
 * The keys that English lacks. A separate file, so that other languages can fall back on it without
 * loading all of French.
 */
export const TERTIARY_FRENCH_ONLY = {
  'coach.portal.planning.openTrainingHub': 'Ouvrir la séance',
  'coach.portal.planning.openDetectionHub': 'Ouvrir la détection',
  'coach.portal.planning.openMeetingHub': 'Ouvrir la réunion',
  'coach.portal.planning.sectionDetections': 'Journées détection',
  'coach.portal.planning.sectionDetectionsEmpty': 'Aucune détection à venir.',
  'coach.portal.planning.sectionMeetings': 'Réunions',
  'coach.portal.planning.hubIncompleteTitle': 'Événement incomplet',
  'coach.portal.planning.hubIncompleteBody':
    'Il manque des informations à cet événement. Recréez-le pour en ouvrir toutes les pages.',
  'coach.portal.planning.hubIncompleteHint': 'Événement incomplet',
  'coach.portal.planning.hubIncompleteCta': 'Compléter / recréer',
  'coach.portal.planning.confirmDeleteDetection': 'Cette journée détection sera définitivement supprimée.',
  'coach.portal.planning.deleteDetection': 'Supprimer la détection',
  'coach.portal.eventHub.backPlanning': 'Planning',
  'coach.portal.eventHub.notFound': 'Événement introuvable.',
  'coach.portal.eventHub.confirmed': 'Confirmés',
  'coach.portal.eventHub.pending': 'En attente',
  'coach.portal.eventHub.invited': 'Convoqués',
  'coach.portal.eventHub.places': 'Places',
  'coach.portal.eventHub.detectionCategories': 'Catégories',
  'coach.portal.eventHub.detectionRegistrations': 'Inscriptions',
  'coach.portal.eventHub.detectionEmpty': 'Aucune inscription pour l’instant.',
  'coach.portal.eventHub.description': 'Description',
  'coach.portal.matchs.emptyCta': 'Créer une convocation',
  'coach.portal.matchs.upcoming': 'Prochains matchs',

  'signup.welcome.ctaProPlayer': 'Continuer sur {{brand}}',
  'signup.form.createAmateur': 'Créer mon compte Korvel Amateur',
  'signup.form.createProPlayer': 'Créer mon compte Korvel Pro Joueur',
  'signup.launch.finish': 'Entrer dans l’application',
  'signup.launch.ready.finish': 'Entrer dans l’application',
};
