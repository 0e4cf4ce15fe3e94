/*
 * Chooses the panel for one chapter of a coach's profile and connects its buttons to the home
 * object passed in. Data comes from home as profile, standing and media; presses go back through
 * open, which takes the name of a destination, or through the handlers that home carries. Nothing
 * is stored here, so a change of chapter is up to showChapter.
 */
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachActivitePanel } from '../coach/CoachActivitePanel';
import { CoachParamsPanel } from '../coach/CoachParamsPanel';
import { CoachProfileHub } from '../coach/CoachProfileHub';
import { CoachVitrinePanel } from '../coach/CoachVitrinePanel';
import { ProofNotice } from './ProofNotice';
import type { ProfileChapterProps } from './profileHome';

function CoachPage({ id, home, showChapter }: ProfileChapterProps) {
  const { profile, standing, media, commands, open, onReferral, onSignOut } = home;
  // Selects apercu before opening the editor, so pressing edit in cv changes the chapter as well.
  const edit = () => {
    showChapter('apercu');
    open('edit');
  };
  const showPublic = () => open('public');
  // There is no default, so a new chapter id needs its own case here.
  switch (id) {
    case 'apercu':
      return (
        <>
          <ProofNotice home={home} />
          <CoachProfileHub
            profile={profile}
            uploadingAvatar={media.isUploadingAvatar}
            onEdit={edit}
            onPublicProfile={showPublic}
            onAvatarPress={media.handleAvatarPick}
          />
        </>
      );
    case 'cv':
      return <CoachVitrinePanel profile={profile} onEdit={edit} onPublicProfile={showPublic} />;
    case 'activite':
      return (
        <CoachActivitePanel
          profile={profile}
          canManageClub={standing.canManageClub}
          onTeamManagement={() => open('team')}
          onAnnouncements={() => open('announcements')}
        />
      );
    case 'reglages':
      // onLegal receives open itself, so the panel names the destination; the other buttons have
      // theirs fixed here.
      return (
        <CoachParamsPanel
          profile={profile}
          onVerificationFlow={() => open('verification')}
          onVerificationSuccess={() => open('certificate')}
          onPickDocument={commands.handlePickDocument}
          onCreateClub={() => open('createClub')}
          onJoinClub={() => open('joinClub')}
          onLegal={open}
          onReferral={onReferral}
          onSignOut={onSignOut}
        />
      );
  }
}

/** A chapter of a coach's profile, in the colours of the coach's shell. */
export const CoachChapter = (props: ProfileChapterProps) => (
  <CoachChapterScroll>
    <CoachPage {...props} />
  </CoachChapterScroll>
);
