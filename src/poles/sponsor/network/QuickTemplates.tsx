import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { SponsorChip, SponsorChipGroup } from '@/features/sponsors/offer/SponsorChips';
import { SPONSOR_MESSAGE_TEMPLATES } from '@/services/sponsors/sponsorVocabulary';

interface Props {
  /** The text of a template that waits for a club to be sent to. */
  waiting: string | undefined;
  onChoose: (text: string) => void;
}

/** Messages to a club, ready to complete and send. */
export const QuickTemplates = ({ waiting, onChoose }: Props) => (
  <>
    <SponsorChipGroup title="Modèles rapides">
      {SPONSOR_MESSAGE_TEMPLATES.map(({ id, label, text }) => (
        <SponsorChip key={id} kind="checkbox" label={label} chosen={text === waiting} onPress={() => onChoose(text)} />
      ))}
    </SponsorChipGroup>
    {waiting && (
      <KorvelText variant="caption" role="status" style={{ color: SPONSOR_THEME.goldLight }}>
        Modèle prêt. Choisissez un prospect pour l’insérer dans le message.
      </KorvelText>
    )}
  </>
);
