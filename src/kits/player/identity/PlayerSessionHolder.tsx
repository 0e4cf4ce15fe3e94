/*
 * Combines a user's profile with the gate answer held in a store outside React, and provides the
 * result as one session. The store is created per uid, a layout effect makes it follow the current
 * user, and its changes render this component again. Each render derives the birth date, age,
 * group and gender, from which the identity and then the session are memoised, so consumers get a
 * new session only when one of its inputs changes.
 */
import { type PropsWithChildren, useLayoutEffect, useMemo, useSyncExternalStore } from 'react';
import type { User } from '@/core/records/user';
import { type JoueurDecor, JoueurDecorContext } from '@/design/joueurDecor';
import { type JoueurSession, JoueurSessionContext } from '@/design/joueurSession';
import { JoueurHudCorners } from '../components/JoueurHudCorners';
import { JoueurIdentityProvider } from '../components/JoueurIdentityProvider';
import { JoueurWorldScene } from '../scene/JoueurWorldScene';
import { createGateHolder } from './gateHolder';
import {
  ageYearsAsOf,
  JOUEUR_UNIVERSE_LABELS,
  joueurAgeGroupFromYears,
  nextAgeGroupTransitionDate,
} from './joueurBirthAge';
import { hasJoueurGateComplete } from './joueurGateStorage';
import { resolveJoueurPageIdentity } from './pageIdentity';
import { toPlayerGender } from './playerGender';
import { resolveJoueurGenderVisual } from './themeHints';

/**
 * Defined once at module level, so its reference is stable and this context never causes a render
 * by itself.
 */
const DECOR: JoueurDecor = { JoueurIdentityProvider, JoueurHudCorners, JoueurWorldScene };

/** Provides the session of a user in the players' pole, and what the shared screens are dressed with. */
export function PlayerSessionHolder({ user, children }: PropsWithChildren<{ user: User }>) {
  // One store per user, so the previous user's state and pending responses never reach the next.
  const { state, follow, refreshGate, completeGate } = useMemo(() => createGateHolder(user.uid), [user.uid]);
  const held = useSyncExternalStore(state.subscribe, state.get);
  // A new user object ends the previous following through the returned cleanup, then starts a
  // fresh check.
  useLayoutEffect(() => follow(user), [follow, user]);

  const { profile, display_name: displayName } = user;
  const { gate } = held;
  // `||` rather than `??`, because a stored gate without a date holds an empty string, which must
  // count as missing.
  const birthDate = profile.birth_date || gate?.birthDate || undefined;
  const ownAge = birthDate ? ageYearsAsOf(birthDate) : gate?.age;
  const ageYears = birthDate ? ownAge : (ownAge ?? profile.age);
  // The profile's bare age is left out here. With only `profile.age` 12 known, `ageYears` is 12
  // but the group is worked out from undefined, which gives 'adult'.
  const ageGroup = joueurAgeGroupFromYears(ownAge);
  const gender = resolveJoueurGenderVisual(toPlayerGender(profile.gender) ?? gate?.gender);
  // Stays false until the device has been read, so a player who already answered isn't asked again
  // during loading.
  const needsGate =
    held.ready && !hasJoueurGateComplete({ gender: profile.gender, birthDate: profile.birth_date, gate });

  const identity = useMemo(
    () => resolveJoueurPageIdentity({ ageGroup, gender, displayName }),
    [ageGroup, gender, displayName],
  );
  // Depends on the whole `held`, whose `day` changes after midnight, because the next transition
  // is computed from the current date.
  const session = useMemo<JoueurSession>(
    () => ({
      ready: held.ready,
      isAmateurPlayer: true,
      isJoueurPlayer: true,
      needsGate,
      gate: held.gate,
      birthDate,
      ageYears,
      ageGroup: identity.ageGroup,
      gender: identity.gender,
      identity,
      universeLabel: JOUEUR_UNIVERSE_LABELS[identity.ageGroup],
      nextTransitionAt: nextAgeGroupTransitionDate(birthDate),
      refreshGate,
      completeGate,
    }),
    [held, needsGate, birthDate, ageYears, identity, refreshGate, completeGate],
  );
  return (
    <JoueurDecorContext value={DECOR}>
      <JoueurSessionContext value={session}>{children}</JoueurSessionContext>
    </JoueurDecorContext>
  );
}
