/** Texts that many screens share, including a guest's first screen. */
export const MODULES_ENTRANCE_FR = {
  'common.all': 'Tout',
  'common.login': 'Se connecter',
  'common.loading': 'Chargement…',
  'common.resetFilters': 'Réinitialiser les filtres',
  'common.refresh': 'Actualiser',
  'common.loadMore': 'Voir plus',
  'common.close': 'Fermer',
  'common.guest.login': 'Se connecter',
  'common.guest.signup': 'Créer un compte',
  'common.guest.loginTitle': 'Connectez-vous',
};
