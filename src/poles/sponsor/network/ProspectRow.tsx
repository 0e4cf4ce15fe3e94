import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SponsorCard } from '../components/SponsorCard';

interface Props {
  prospect: SponsorProspect;
  isBusy: boolean;
  onContact: () => void;
}

/** A club to approach, with how well it fits the sponsor's offers. */
export const ProspectRow = ({ prospect, isBusy, onContact }: Props) => (
  <SponsorCard>
    <View style={styles.head}>
      <View accessible aria-label={`Compatibilité ${prospect.match_score} %`} style={styles.score}>
        <KorvelText variant="caption" style={styles.figure}>
          {prospect.match_score}
        </KorvelText>
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section">{prospect.name}</KorvelText>
        <KorvelText variant="caption" style={styles.line}>
          {`${prospect.city} · ${prospect.category}`}
        </KorvelText>
      </View>
      <KorvelButton
        size="sm"
        label="Contacter"
        accessibilityLabel={`Contacter ${prospect.name}`}
        loading={isBusy}
        onPress={onContact}
      />
    </View>
    <KorvelText variant="caption" style={styles.line}>
      {prospect.reason}
    </KorvelText>
  </SponsorCard>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  score: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  figure: { fontWeight: '800', color: SPONSOR_THEME.goldLight },
  texts: { flex: 1, gap: 2 },
  line: { color: SPONSOR_THEME.textSecondary },
});
