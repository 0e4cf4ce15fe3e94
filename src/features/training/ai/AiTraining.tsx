/*
 * Connects the draft of an AI session to the view that shows it. The choices and the generated
 * programme live in one store, which the caller owns. useDraft reads and changes the choices,
 * while useProgramme works on the same store to generate, leave or finish a programme. The view
 * below holds no state, so each change goes through the store and comes back as props.
 */
import type { User } from '@/core/records/user';
import type { Store } from '@/core/store';
import { PageFrame } from '@/design/page/Page';
import { useDraft } from '../useDraft';
import { AiTrainingGeneratorView } from './AiTrainingGeneratorView';
import { type AiDraft, toggleEquipment } from './aiDraft';
import { useProgramme } from './useProgramme';

interface Props {
  profile: User | null | undefined;
  draft: Store<AiDraft>;
  onBack: () => void;
}

/** A player's session by the AI, from the choices to the last exercise. */
export function AiTraining({ profile, draft, onBack }: Props) {
  // change takes only the fields that differ, so each handler leaves the other choices alone.
  const [choices, change] = useDraft(draft);
  // Setting or clearing programme is what switches the page between form and result.
  const { programme, equipment } = choices;
  const { generate, isGenerating, leave, finish } = useProgramme(profile, draft);
  return (
    <PageFrame title={programme ? 'Programme IA' : 'Entraînement IA'} onBack={onBack}>
      <AiTrainingGeneratorView
        objective={choices.objective}
        onObjectiveChange={objective => change({ objective })}
        duration={choices.duration}
        onDurationChange={duration => change({ duration })}
        level={choices.level}
        onLevelChange={level => change({ level })}
        equipment={equipment}
        onToggleEquipment={item => change({ equipment: toggleEquipment(equipment, item) })}
        partner={choices.partner}
        onPartnerChange={partner => change({ partner })}
        generating={isGenerating}
        onGenerate={generate}
        result={programme}
        onReset={leave}
        onFinish={finish}
      />
    </PageFrame>
  );
}
