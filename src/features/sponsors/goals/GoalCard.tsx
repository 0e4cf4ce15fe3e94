/*
 * Draws a funding goal with its progress, and the row in which somebody promises an amount to it.
 * The card reads the club's name by itself, through readings shared by all cards, and places
 * whatever it gets as children at its foot. The row holds no state: the amount, the sending flag
 * and the handlers all belong to the `Contribution` passed in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clubRecords } from '@/core/clubs/clubDirectory';
import { createReadings } from '@/core/readings';
import type { FundingGoal } from '@/core/records/sponsoring';
import { useReading } from '@/core/useReading';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';
import { goalRatio } from './goalFigures';
import { type Contribution, PLEDGE_NOTE } from './useContribution';

interface Props {
  goal: FundingGoal;
  /** What has been raised, in words. */
  progress: string;
  /** The support button, or the row that replaces it. */
  children?: ReactNode;
}

/**
 * Lives at module level so that all cards share it and it outlasts each of them. Created inside
 * the card, it would start afresh with every card and the same club would be read again.
 */
const names = createReadings<string | undefined>();

/** Each club is read once for all its goals. */
const nameOfClub = (clubId: string) => names([clubId], async () => (await clubRecords.get(clubId))?.name);

/** What a club raises money for, and how far it has come. */
export function GoalCard({ goal, progress, children }: Props) {
  // Undefined while the name isn't there yet and when the club has no record. The caption is then
  // simply left out, and the rest of the goal doesn't wait for it.
  const clubName = useReading(nameOfClub(goal.club_id)).value;
  // The bar takes its share from `goal`, while the words come from the caller as `progress`, so
  // both must describe the same goal. `useAccentInk` is a hook called within the markup: the bar
  // can't be made conditional without moving that call above the return.
  return (
    <KorvelSurface variant="module" style={styles.card}>
      {clubName ? <KorvelText variant="caption">{clubName}</KorvelText> : null}
      <KorvelText variant="section">{goal.title}</KorvelText>
      {goal.description ? <KorvelText>{goal.description}</KorvelText> : null}
      <ProgressBar share={goalRatio(goal)} label={goal.title} colour={useAccentInk()} />
      <KorvelText variant="caption">{progress}</KorvelText>
      {children}
    </KorvelSurface>
  );
}

interface GivingProps {
  /**
   * Submitting from the keyboard and pressing the button run the same handler. While sending, the
   * button is disabled and shows "…", but its spoken label remains `label`.
   */
  contribution: Contribution;
  /** Of the button that sends. */
  label: string;
  /** Adds a button that gives up. */
  onClose?: () => void;
}

/** The amount that somebody promises to the goal that is open. */
export const GivingRow = ({ contribution, label, onClose }: GivingProps) => (
  <View style={styles.giving}>
    <Field
      label="Montant €"
      kind="amount"
      value={contribution.amount}
      onChangeText={contribution.setAmount}
      onSubmitEditing={contribution.handleContribute}
      beside={
        <>
          <KorvelButton
            size="sm"
            label={contribution.isSending ? '…' : label}
            accessibilityLabel={label}
            disabled={contribution.isSending}
            onPress={contribution.handleContribute}
          />
          {onClose && (
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel="Fermer"
              onPress={onClose}
              style={styles.close}
            >
              <Icon name="close" size={20} />
            </PressableSpring>
          )}
        </>
      }
    />
    <KorvelText variant="caption">{PLEDGE_NOTE}</KorvelText>
    <KorvelButton
      size="sm"
      variant="ghost"
      icon="chat"
      label="Écrire au club"
      onPress={contribution.writeToClub}
      style={styles.message}
    />
  </View>
);

/**
 * `close` is a full touch target on each side, because the 20-point icon alone would be hard to
 * hit.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  close: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  message: { alignSelf: 'flex-start' },
  giving: { gap: spacing.sm, marginTop: spacing.xs },
});
