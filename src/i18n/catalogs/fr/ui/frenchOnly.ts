/**
 * The keys that English lacks. A separate file, so that other languages can fall back on it without
 * loading all of French.
 */
export const UI_FRENCH_ONLY = {
  'auth.loginSub.amateur': 'Connectez-vous à votre espace Korvel Joueur.',
  'auth.loginSub.supporter': 'Connectez-vous à votre tribune Korvel Supporter.',
  'auth.loginSub.pro_player': 'Connectez-vous à votre espace Korvel Joueur.',
  'auth.loginSub.pro_club': 'Connectez-vous à votre espace Pro Club.',
  'auth.loginSub.pro_staff': 'Connectez-vous à votre espace Coach.',
  'auth.signupSub.amateur': 'Créez votre compte joueur. Club, matchs et progression.',
  'auth.signupSub.supporter': 'Créez votre compte supporter. Matchs en direct, réels et fil.',
  'auth.signupSub.pro_player': 'Créez votre compte joueur pro. Portfolio, opportunités et convocations.',
  'auth.signupSub.pro_club': 'Créez le compte de votre club. Équipes, recrutement et communication.',
  'auth.signupSub.pro_staff': 'Créez votre compte coach. Effectif, convocations et Tactique IA.',
};
