/** Texts that many screens share, including a guest's first screen. */
export const MODULES_ENTRANCE_FR = {
  'common.all': 'Tout',
  'common.login': 'Se connecter',
  'common.loading': 'Chargement…',
  'common.resetFilters': 'Réinitialiser les filtres',
  'common.refresh': 'Actualiser',
  'common.loadMore': 'Voir plus',
  'common.noResults': 'Aucun résultat',
  'common.seeAll': 'Voir tout',
  'common.publish': 'Publier',
  'common.search': 'Rechercher…',
  'common.close': 'Fermer',
  'common.guest.login': 'Se connecter',
  'common.guest.signup': 'Créer un compte',
  'common.guest.loginTitle': 'Connectez-vous',
  'common.guest.loginSubtitle': 'Accédez à votre espace Korvel.',

  'discover.stats.community': 'Communauté Korvel',
  'discover.stats.players': '{{players}} · {{posts}} annonce(s)',
};
