import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';

export function ClubRecruitmentScreen() {
  usePendingTargetOf('recrutement');
  return (
    <ClubPurposePane
      id="recruitment"
      text="Vous suivrez ici les besoins de votre effectif et les candidatures à vos annonces."
    />
  );
}
