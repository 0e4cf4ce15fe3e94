/*
 * Shows the searches between clubs in two groups: first the club's own published needs, with the
 * commands to edit or close them, then the needs list, which is read-only and names a contact.
 * Edits go up to the panel that owns the form, and closing goes through the shared board commands.
 */
import { StyleSheet } from 'react-native';
import { ROSTER_POSITION_LABELS, type RosterNeed } from '@/core/records/rosterBoard';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { NeedCommands } from './NeedCommands';
import type { RosterBoard } from './useRosterBoard';

/**
 * Both groups title a card with category and position. A position without a label is shown as
 * stored, and an empty part is dropped before joining, so no lone separator remains.
 */
interface Props {
  /** The club's own. */
  published: readonly RosterNeed[];
  /**
   * Cards without commands: team, contact and any notes. The empty message depends on this list
   * alone, so it can stand below the club's own published cards.
   */
  needs: readonly RosterNeed[];
  commands: RosterBoard;
  onEdit: (need: RosterNeed) => void;
  /**
   * Without it the button to the Mercato follow-up is left out.
   */
  onOpenMercato?: () => void;
}

/** Whom the clubs look for, the own one first. */
export const ExternalNeeds = ({ published, needs, commands, onEdit, onOpenMercato }: Props) => (
  <>
    <KorvelText muted>
      Après le vivier interne : recherches entre clubs Korvel. Ensuite, suivi Mercato Observé puis Intégré.
    </KorvelText>
    {onOpenMercato && <KorvelButton variant="ghost" label="Ouvrir le suivi Mercato" onPress={onOpenMercato} />}
    {published.map(need => (
      <KorvelSurface key={need.id} variant="accent" style={styles.card}>
        <KorvelText variant="section">
          {[need.category, ROSTER_POSITION_LABELS[need.position] ?? need.position].filter(Boolean).join(' · ')}
        </KorvelText>
        <KorvelText variant="caption">{`${need.team_label} · votre recherche, visible par les autres clubs`}</KorvelText>
        <NeedCommands need={need} commands={commands} onEdit={onEdit} />
      </KorvelSurface>
    ))}
    {needs.length === 0 && (
      <KorvelText muted>
        Aucune recherche externe pour le moment. Publiez hors club seulement si le vivier ne suffit pas.
      </KorvelText>
    )}
    {needs.map(({ id, category, position, team_label, created_by_name, profile_notes }) => (
      <KorvelSurface key={id} variant="module" style={styles.card}>
        <KorvelText variant="section">
          {[category, ROSTER_POSITION_LABELS[position] ?? position].filter(Boolean).join(' · ')}
        </KorvelText>
        <KorvelText variant="caption">{`${team_label} · Contact : ${created_by_name}`}</KorvelText>
        {profile_notes ? <KorvelText>{profile_notes}</KorvelText> : null}
      </KorvelSurface>
    ))}
  </>
);

const styles = StyleSheet.create({ card: { gap: spacing.xs, padding: spacing.lg } });
