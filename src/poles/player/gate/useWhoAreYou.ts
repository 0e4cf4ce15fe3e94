/*
 * Collects a gender and a date of birth over two steps and turns them into one stored gate record.
 * The date is rebuilt and checked on each render from the three typed parts, so the error, the age
 * group and the final save all rest on the same result. Saving runs the checks first, then the
 * write, and hands the written record to onComplete.
 */
import { useState } from 'react';
import { assertMinorAgeChangeAllowed, isMinorAge } from '@/core/accounts/minors';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import type { JoueurGate } from '@/design/joueurSession';
import { birthPartsToIso, isValidPlayerBirthDate } from '@/kits/player/identity/joueurBirthAge';
import { writeJoueurGate } from '@/kits/player/identity/joueurGateStorage';
import { joueurGameConfirm } from '@/motion/joueurGameHaptics';
import { confirm } from '@/platform/dialog';
import type { GateGender, GateStep } from './gateTexts';

/** Only an operator can make an adult of a minor again, so a slip of the finger must not make one. */
const confirmMinor = (age: number) =>
  confirm({
    title: `Tu as ${age} ans ?`,
    message:
      'Vérifie bien ta date de naissance : ensuite, seule l’équipe Korvel pourra la corriger. Avant 18 ans, ton compte est protégé et un parent peut le suivre.',
    cancel: 'Corriger',
    confirm: `Oui, j’ai ${age} ans`,
  });

/** A player's answers at the gate, and the command that stores them. */
export function useWhoAreYou(uid: string, onComplete: (gate: JoueurGate) => void) {
  const user = useSessionProfile();
  const { run, isBusy } = useCommand();
  const [step, setStep] = useState<GateStep>('gender');
  const [gender, setGender] = useState<GateGender>();
  const [parts, setParts] = useState({ day: '', month: '', year: '' });
  // Failed attempts to enter since the last edit. The error stays hidden at 0, so a half-typed
  // date is not reported while the player is still typing.
  const [refusals, setRefusals] = useState(0);

  const birthDate = birthPartsToIso(parts.day, parts.month, parts.year);
  const check = isValidPlayerBirthDate(birthDate);

  const enter = () =>
    run('Impossible d’enregistrer.', async () => {
      if (!gender) return;
      if (!check.ok || !birthDate) {
        setRefusals(refusals + 1);
        return;
      }
      const { age, ageGroup } = check;
      // Both the check against the stored profile and the question to a minor come before the
      // write. Answering "Corriger" returns with nothing stored and the typed parts kept.
      if (user) assertMinorAgeChangeAllowed(user, age);
      if (isMinorAge(age) && !(await confirmMinor(age))) return;
      // The session copies the answer into the profile, now or when the network is back.
      onComplete(await writeJoueurGate(uid, { gender, ageGroup, age, birthDate }));
      joueurGameConfirm();
    });

  return {
    step,
    setStep,
    gender,
    choose(chosen: GateGender) {
      setGender(chosen);
      setStep('birth');
    },
    parts,
    // Editing any part hides the error until the next attempt. The updater spreads the latest
    // parts, so two changes before a render both survive.
    change: (part: keyof typeof parts) => (digits: string) => {
      setRefusals(0);
      setParts(before => ({ ...before, [part]: digits }));
    },
    error: refusals > 0 && !check.ok ? check.reason : undefined,
    refusals,
    ageGroup: check.ok ? check.ageGroup : undefined,
    isSaving: isBusy,
    enter,
  };
}
