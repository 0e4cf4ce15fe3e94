/*
 * Shows the training hub and pushes one view at a time over it: the AI programme, the exercise
 * library or the coaches. The open view, exercise and coach are state of this screen, and the
 * children change them through callbacks. Back buttons inside the pushed views share goBack, which
 * undoes the innermost step first. Drafts, the exercise timer and the player's sessions are also
 * held here, so they outlive the views that use them.
 */
import { type ReactElement, useState } from 'react';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { createStore, patchStore } from '@/core/store';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { usePageColors } from '@/kits/player/look/usePageColors';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import type { HomeExercise } from '@/services/training/homeExercises';
import { AiTraining } from './ai/AiTraining';
import { EMPTY_AI_DRAFT } from './ai/aiDraft';
import { HubEntry } from './hub/HubEntry';
import { ExerciseDetail } from './library/ExerciseDetail';
import { ExerciseLibrary } from './library/ExerciseLibrary';
import { useExerciseTimer } from './library/useExerciseTimer';
import { BookingForm } from './sessions/BookingForm';
import { EMPTY_BOOKING } from './sessions/bookingDraft';
import { CoachList } from './sessions/CoachList';
import { useOwnSessions } from './sessions/useOwnSessions';
import type { TrainHubView } from './trainHubCards';

interface Props {
  onBack: () => void;
  initialView?: TrainHubView;
}

/** A player's training away from the team: exercises at home, a programme by the AI, and sessions with a coach. */
export function TrainHubScreen({ onBack, initialView = 'hub' }: Props) {
  const profile = useSessionProfile();
  const { colors } = usePageColors();
  // Held here because HubEntry shows them and finishBooking reloads them.
  const sessions = useOwnSessions(profile?.uid);

  const [view, setView] = useState(initialView);
  const [exercise, setExercise] = useState<HomeExercise>();
  // Separate from exercise, which stays set when the detail closes, so the timer keeps the same
  // exercise.
  const [isExerciseOpen, setExerciseOpen] = useState(false);
  const [coach, setCoach] = useState<CoachHourlyProfile>();
  // The function runs on the first render only, so the same two stores serve until the hub closes.
  // Leaving a view doesn't lose what was entered.
  const [drafts] = useState(() => ({ ai: createStore(EMPTY_AI_DRAFT), booking: createStore(EMPTY_BOOKING) }));
  const { timer, complete } = useExerciseTimer(exercise);

  // Closing the view that the hub was opened on closes the hub.
  const leaveView = () => (view === initialView ? onBack() : setView('hub'));
  /** One step back, for the buttons on screen and the phone's own. */
  const goBack = () => {
    if (isExerciseOpen) return setExerciseOpen(false);
    if (coach) return setCoach(undefined);
    // Read from the store at the moment of the press, as this screen doesn't subscribe to the
    // draft.
    if (view === 'ai' && drafts.ai.get().programme) return patchStore(drafts.ai, { programme: undefined });
    leaveView();
  };
  const finishBooking = () => {
    // Cleared along with the view: a coach left set would open the booking form at once on the
    // next visit to the coaches.
    setCoach(undefined);
    setView('hub');
    void sessions.reload();
  };

  // What lies over the hub, or undefined for the hub alone. The library and the coaches are stacks
  // themselves, so an exercise or a booking form is pushed over its own list.
  function pushed(): ReactElement | undefined {
    switch (view) {
      case 'hub':
        return undefined;
      case 'ai':
        return <AiTraining key="ai" profile={profile} draft={drafts.ai} onBack={goBack} />;
      case 'home':
      case 'family':
        // The key is the view, so the solo and family libraries don't share state.
        return (
          <ScreenStack
            key={view}
            onBack={goBack}
            pushed={
              isExerciseOpen && exercise ? (
                <ExerciseDetail exercise={exercise} timer={timer} onValidate={complete} onBack={goBack} />
              ) : undefined
            }
          >
            <ExerciseLibrary
              mode={view === 'family' ? 'family' : 'solo'}
              profile={profile?.profile}
              onOpen={chosen => {
                // Both are needed: the detail shows only when it is open and has an exercise.
                setExercise(chosen);
                setExerciseOpen(true);
              }}
              onBack={goBack}
            />
          </ScreenStack>
        );
      case 'coach':
      case 'book':
        // 'coach' and 'book' show the same list under the same key, so they count as one view.
        return (
          <ScreenStack
            key="coach"
            keepsTexts
            onBack={goBack}
            pushed={
              coach && (
                <BookingForm
                  profile={profile}
                  coach={coach}
                  draft={drafts.booking}
                  onDone={finishBooking}
                  onBack={goBack}
                />
              )
            }
          >
            <CoachList onChoose={setCoach} onBack={goBack} />
          </ScreenStack>
        );
    }
  }

  return (
    <ShellColorsContext value={colors}>
      <ScreenStack keepsTexts={view !== initialView} pushed={pushed()} onBack={goBack}>
        <HubEntry sessions={sessions} onOpen={setView} onBack={onBack} />
      </ScreenStack>
    </ShellColorsContext>
  );
}
