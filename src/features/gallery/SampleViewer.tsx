/*
 * Replaces the signed-in profile and the player session for its children by overriding two
 * contexts. The gallery can so render components that expect a certain role or age group without
 * an account of that kind.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { userFromFirestore } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { AuthContext, useAuth } from '@/core/session/useAuth';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { type JoueurSession, JoueurSessionContext } from '@/design/joueurSession';
import { JOUEUR_UNIVERSE_LABELS } from '@/kits/player/identity/joueurBirthAge';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';

/**
 * Describes a player for whom the age gate is settled: ready, with no gate left to pass. The birth
 * date and age stay undefined, so the age group alone decides the identity and the label.
 */
export function samplePlayerSession(ageGroup: JoueurAgeGroup): JoueurSession {
  return {
    ready: true,
    isAmateurPlayer: true,
    isJoueurPlayer: true,
    needsGate: false,
    gate: undefined,
    birthDate: undefined,
    ageYears: undefined,
    ageGroup,
    gender: 'neutral',
    identity: resolveJoueurPageIdentity({ ageGroup, gender: 'neutral' }),
    universeLabel: JOUEUR_UNIVERSE_LABELS[ageGroup],
    nextTransitionAt: undefined,
    refreshGate: async () => {},
    completeGate: () => {},
  };
}

interface Props {
  /** The role to simulate; a guest without one. */
  as?: UserRole;
  /** The age group of a player who has passed the age gate. */
  ageGroup?: JoueurAgeGroup;
}

/** Renders its children as an invented user, whoever is really signed in. */
export function SampleViewer({ as: role, ageGroup, children }: PropsWithChildren<Props>) {
  const auth = useAuth();
  // Only `profile` is replaced; the rest of `auth` is still the real one.
  const viewer = useMemo(() => ({ ...auth, profile: role && userFromFirestore('sample', { role }) }), [auth, role]);
  // Without an age group the value is undefined, which also hides a session provided further up.
  const session = useMemo(() => ageGroup && samplePlayerSession(ageGroup), [ageGroup]);
  return (
    <AuthContext value={viewer}>
      <JoueurSessionContext value={session}>{children}</JoueurSessionContext>
    </AuthContext>
  );
}
