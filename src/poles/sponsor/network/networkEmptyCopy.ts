/** What the network page says without prospects or without conversations. */
export const sponsorNetworkEmptyCopy = (segment: 'messages' | 'prospects') =>
  segment === 'prospects'
    ? {
        title: 'Aucun prospect pour l’instant',
        body: 'Dès qu’un club de votre zone match vos offres, il apparaîtra ici.',
        primaryCta: 'Voir mes offres',
        secondaryCta: 'Financement clubs',
      }
    : {
        title: 'Aucune conversation',
        body: 'Contactez un prospect ou publiez une offre pour démarrer un échange club.',
        primaryCta: 'Voir les prospects',
        secondaryCta: 'Créer une offre',
      };
