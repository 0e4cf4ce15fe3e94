/** Whoever can sign in to the demonstration community. README, tests and journeys read this one list. */
export interface DemoAccount {
  /** The French name of the role, or of the case that the account shows. */
  role: string;
  email: string;
  /** Who it is in the community. */
  name: string;
  /** The address still has to be confirmed, with the mail that waits in the outbox. */
  unverified?: true;
  operator?: true;
}

export const demoPassword = 'football';

export const demoAccounts: DemoAccount[] = [
  { role: 'Joueur', email: 'joueur@korvel.test', name: 'Karim Benali' },
  { role: 'Joueur sans club', email: 'libre@korvel.test', name: 'Hugo Delmas' },
  { role: 'Joueuse', email: 'joueuse@korvel.test', name: 'Inès Caron' },
  { role: 'Jeune joueur', email: 'jeune@korvel.test', name: 'Lucas Mercadier' },
  { role: 'Enfant', email: 'enfant@korvel.test', name: 'Tom Delorme' },
  { role: 'Enfant', email: 'fillette@korvel.test', name: 'Louise Mercadier' },
  { role: 'Joueuse sans âge', email: 'nouvelle@korvel.test', name: 'Lina Moreau' },
  { role: 'Joueur professionnel', email: 'pro@korvel.test', name: 'Adrien Castel' },
  { role: 'Coach', email: 'coach@korvel.test', name: 'Nicolas Ferrand' },
  { role: 'Club', email: 'club@korvel.test', name: 'Bruno Salmon' },
  { role: 'Présidente de club', email: 'president@korvel.test', name: 'Hélène Marchand' },
  { role: 'Organisateur', email: 'organisateur@korvel.test', name: 'Gérard Mollard' },
  { role: 'Parent', email: 'parent@korvel.test', name: 'Claire Mercadier' },
  { role: 'Supporter', email: 'supporter@korvel.test', name: 'Michel Dubreuil' },
  { role: 'Sponsor', email: 'sponsor@korvel.test', name: 'Sophie Morin' },
  { role: 'Administration', email: 'admin@korvel.test', name: 'Camille Roussel', operator: true },
  { role: 'E-mail non vérifié', email: 'nouveau@korvel.test', name: 'Enzo Marchetti', unverified: true },
];
