/** Whoever can sign in to the demonstration community. README, tests and journeys read this one list. */
export interface DemoAccount {
  /** The French name of the role, or of the case that the account shows. */
  role: string;
  email: string;
  /** The one that it signs in to. */
  universe: string;
  /** Who it is in the community. */
  name: string;
  /** The address still has to be confirmed, with the mail that waits in the outbox. */
  unverified?: true;
  operator?: true;
}

export const demoPassword = 'football';

export const demoAccounts: DemoAccount[] = [
  { role: 'Joueur', email: 'joueur@korvel.test', universe: 'Joueur', name: 'Karim Benali' },
  { role: 'Joueur sans club', email: 'libre@korvel.test', universe: 'Joueur', name: 'Hugo Delmas' },
  { role: 'Joueuse', email: 'joueuse@korvel.test', universe: 'Joueur', name: 'Inès Caron' },
  { role: 'Jeune joueur', email: 'jeune@korvel.test', universe: 'Joueur', name: 'Lucas Mercadier' },
  { role: 'Enfant', email: 'enfant@korvel.test', universe: 'Joueur', name: 'Tom Delorme' },
  { role: 'Enfant', email: 'fillette@korvel.test', universe: 'Joueur', name: 'Louise Mercadier' },
  { role: 'Joueuse sans âge', email: 'nouvelle@korvel.test', universe: 'Joueur', name: 'Lina Moreau' },
  { role: 'Joueur professionnel', email: 'pro@korvel.test', universe: 'Joueur', name: 'Adrien Castel' },
  { role: 'Coach', email: 'coach@korvel.test', universe: 'Coach', name: 'Nicolas Ferrand' },
  { role: 'Club', email: 'club@korvel.test', universe: 'Club', name: 'Bruno Salmon' },
  { role: 'Présidente de club', email: 'president@korvel.test', universe: 'Président', name: 'Hélène Marchand' },
  { role: 'Organisateur', email: 'organisateur@korvel.test', universe: 'Coach', name: 'Gérard Mollard' },
  { role: 'Parent', email: 'parent@korvel.test', universe: 'Parent', name: 'Claire Mercadier' },
  { role: 'Supporter', email: 'supporter@korvel.test', universe: 'Supporter', name: 'Michel Dubreuil' },
  { role: 'Sponsor', email: 'sponsor@korvel.test', universe: 'Sponsor', name: 'Sophie Morin' },
  { role: 'Administration', email: 'admin@korvel.test', universe: 'Joueur', name: 'Camille Roussel', operator: true },
  {
    role: 'E-mail non vérifié',
    email: 'nouveau@korvel.test',
    universe: 'Joueur',
    name: 'Enzo Marchetti',
    unverified: true,
  },
];
