export type MainTabKey =
  | 'home'
  | 'recrutement'
  | 'matchs'
  | 'covoiturage'
  | 'sante'
  | 'feed'
  | 'progression'
  | 'reels'
  | 'famille'
  | 'messages'
  | 'profil'
  | 'shop'
  | 'plus';
