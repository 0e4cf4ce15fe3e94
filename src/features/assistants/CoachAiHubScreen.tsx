/*
 * Switches between a dashboard and three tools through local state, without touching the
 * navigation. The dashboard sets the page and `back` clears it, which brings the dashboard back.
 */
import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { CoachAiDashboard, type CoachAiPage } from './coachHub/CoachAiDashboard';
import { CoachAiFreeChat } from './coachHub/CoachAiFreeChat';
import { CoachAiOpponentAnalysis } from './coachHub/CoachAiOpponentAnalysis';
import { CoachAiTrainingGen } from './coachHub/CoachAiTrainingGen';

/** The coach's assistant: sessions, the last matches, and questions. */
export function CoachAiHubScreen() {
  const profile = useSessionProfile();
  const [page, setPage] = useState<CoachAiPage>();
  const back = () => setPage(undefined);
  // Stands below the hooks, since React needs them to run in the same order on each render, with
  // or without a profile.
  if (!profile) return null;
  if (page === 'training') return <CoachAiTrainingGen profile={profile} onBack={back} />;
  if (page === 'opponent') return <CoachAiOpponentAnalysis clubId={profile.profile.club_id?.trim()} onBack={back} />;
  return page === 'chat' ? <CoachAiFreeChat onBack={back} /> : <CoachAiDashboard onSelectPage={setPage} />;
}
