import type { TrainingPhase } from '@/services/training/trainingTables';
import { GeneratorForm, type GeneratorFormProps } from './GeneratorForm';
import { ProgrammeView } from './ProgrammeView';

interface Props extends GeneratorFormProps {
  result: readonly TrainingPhase[] | undefined;
  onReset: () => void;
  /** The session was done: this closes the result too. */
  onFinish: () => void;
}

/** A player's own session: the choices, then the programme that the server has written. It holds no state. */
export const AiTrainingGeneratorView = ({ result, onReset, onFinish, ...form }: Props) =>
  result && result.length > 0 ? (
    <ProgrammeView
      phases={result}
      objective={form.objective}
      level={form.level}
      duration={form.duration}
      onReset={onReset}
      onFinish={onFinish}
    />
  ) : (
    <GeneratorForm {...form} />
  );
