import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { PolePanes, type PolePurposes } from '@/features/panes/PolePanes';
import type { ShellTabProps } from '@/features/panes/ShellFrame';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';

const PURPOSES: PolePurposes = {
  home: 'Vous trouverez ici la journée de votre club : équipes, licenciés et demandes à traiter.',
  recrutement: 'Vous publierez ici vos annonces et suivrez les candidatures.',
  matchs: 'Vous trouverez ici les matchs et les entraînements de toutes vos équipes.',
  feed: 'Vous suivrez ici les résultats et les statistiques du club.',
  messages: 'Vous trouverez ici les conversations du club et ses annonces aux licenciés.',
  covoiturage: 'Vous suivrez ici les déplacements de vos équipes.',
  shop: 'Vous trouverez ici les tenues et le matériel du club.',
  profil: 'Vous soignerez ici la vitrine du club : écusson, couleurs et présentation.',
};

export function ClubAppShell(tabs: ShellTabProps) {
  const bridge = usePresidentShellBridge();
  const president: ShellAccountLink = {
    key: 'president',
    icon: 'briefcase',
    label: 'Pôle Président',
    hint: 'Réservé à la présidence du club',
    onPress: () => bridge?.openPresident(),
  };
  return <PolePanes {...tabs} purposes={PURPOSES} links={[president]} />;
}
