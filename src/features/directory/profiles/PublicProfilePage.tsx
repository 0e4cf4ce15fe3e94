/*
 * Shows a member's public details as a plain page: name, role and verified mark, then a table of
 * facts, then the bio. The facts are built first as pairs of name and value, and the pairs without
 * a value are skipped when drawn. Nothing is loaded or kept in state here; the page depends on its
 * props alone.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { entryOfRole, ROLE_LABELS } from '@/core/roles';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';

interface Props {
  title: string;
  user: PublicUser;
  onBack: () => void;
  /**
   * Its presence is what puts the message button in the footer. It is called with the same user
   * that the page shows.
   */
  onContact?: (user: PublicUser) => void;
}

/** What a member's public card says of them. */
export function PublicProfilePage({ title, user, onBack, onContact }: Props) {
  const { display_name, role, city, is_verified, profile } = user;
  // The order here is the order on the page. "Poste" takes job_title when position is null or
  // undefined, so one row serves members who have either. The names double as React keys and must
  // stay distinct.
  const facts: [name: string, value: string | undefined][] = [
    ['Ville', city],
    ['Poste', profile.position ?? profile.job_title],
    ['Catégorie', profile.category],
    ['Niveau', profile.level],
    ['Diplôme', profile.diploma],
  ];
  // The line under the name joins whatever exists: a verified member whose role has no label reads
  // just "Profil vérifié", without a leading dot.
  return (
    <Page
      title={title}
      onBack={onBack}
      footer={onContact && <KorvelButton icon="chat" label="Écrire un message" onPress={() => onContact(user)} />}
    >
      <View>
        <KorvelText variant="title" accessibilityRole="header">
          {display_name}
        </KorvelText>
        <KorvelText muted>
          {[entryOfRole(ROLE_LABELS, role), is_verified && 'Profil vérifié'].filter(Boolean).join(' · ')}
        </KorvelText>
      </View>
      <KorvelSurface style={styles.facts}>
        {facts.map(
          ([name, value]) =>
            value && (
              <View key={name} style={styles.fact}>
                <KorvelText muted>{name}</KorvelText>
                <KorvelText style={styles.value}>{value}</KorvelText>
              </View>
            ),
        )}
      </KorvelSurface>
      {profile.bio ? <KorvelText>{profile.bio}</KorvelText> : null}
    </Page>
  );
}

/**
 * `flexShrink` lets a long value wrap inside its row and not push past the edge.
 */
const styles = StyleSheet.create({
  facts: { gap: spacing.sm, padding: spacing.lg },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  value: { flexShrink: 1, fontWeight: '600', textAlign: 'right' },
});
