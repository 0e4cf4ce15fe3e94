import { StyleSheet, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { type Action, ActionBtn } from '../page/ActionBtn';
import { PageCard, pageStyles } from '../page/PageCard';

const inOneLine = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' · ');

function Terms({ date, time_label, city, message }: Pick<FriendlyMatch, 'date' | 'time_label' | 'city' | 'message'>) {
  const { text } = useThemeColors();
  return (
    <>
      <KorvelText style={[styles.terms, { color: text }]}>
        {inOneLine(formatDate(date, 'numeric'), time_label, city)}
      </KorvelText>
      {message ? <KorvelText variant="caption">{message}</KorvelText> : null}
    </>
  );
}

interface Props {
  title: string;
  match: FriendlyMatch;
  /** In words. */
  status: string;
  actions: readonly Action[];
}

export function OrganizeCard({ title, match, status, actions }: Props) {
  const { brand, surfaceMuted } = useThemeColors();
  const counter = match.counter_proposal;
  return (
    <PageCard name={title}>
      <View style={styles.texts}>
        <KorvelText variant="section">{title}</KorvelText>
        <KorvelText variant="caption">{inOneLine(status, match.category, match.level)}</KorvelText>
        <Terms {...match} />
      </View>
      {counter && (
        <View style={[styles.texts, styles.counter, { backgroundColor: surfaceMuted, borderColor: brand }]}>
          <KorvelText variant="caption">{`Contre-proposition de ${counter.proposed_by_club_name}`}</KorvelText>
          <Terms {...counter} />
        </View>
      )}
      {actions.length > 0 && (
        <View style={pageStyles.buttons}>
          {actions.map(action => (
            <ActionBtn key={action.label} {...action} />
          ))}
        </View>
      )}
    </PageCard>
  );
}

const styles = StyleSheet.create({
  texts: { gap: spacing.xs },
  terms: { fontWeight: '600' },
  counter: { padding: spacing.md, borderLeftWidth: 2, borderRadius: radius.sm },
});
