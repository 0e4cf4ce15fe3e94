import { usePendingTargetOf } from '@/features/panes/usePendingTargetOf';
import { ClubPurposePane } from '@/poles/club/ClubPurposePane';

export function ClubRecruitmentScreen() {
  usePendingTargetOf('recrutement');
  return (
    <ClubPurposePane
      id="recruitment"
      text="Vous suivrez ici les besoins de votre effectif et les candidatures à vos annonces."
    />
  );
}
