/*
 * Shows a guardian what a child did over the last seven days. The screen loads a summary by the
 * child's uid and renders one of three states: a skeleton, a banner that offers a retry, or the
 * summary. Summary turns the counts into a headline notice and three figures, then lists the
 * recent items and ends with a fixed note on contacts. Nothing here changes the child's data.
 */
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/useLatest';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { type ParentalActivitySummary, parentalActivityService } from '@/services/guardians/parentalActivityService';
import { ActivityItems } from './ActivityItems';
import { FigureCards } from './FigureCards';

const PERIOD_DAYS = 7;
/**
 * Kept outside the component so that useLatest gets the same function on each render, and only
 * childUid varies.
 */
const loadWeek = (childUid: string) => parentalActivityService.getSummary(childUid, PERIOD_DAYS);

interface Names {
  childName: string;
  periodLabel: string;
}

/**
 * Without a title, only the caption stands beside the icon, as in the note that closes the report.
 */
function Notice({ icon, colour, title, text }: { icon: IconName; colour: string; title?: string; text: string }) {
  return (
    <KorvelSurface variant="module" style={styles.notice}>
      <Icon name={icon} size={22} color={colour} />
      <View style={styles.texts}>
        {title && <KorvelText variant="section">{title}</KorvelText>}
        <KorvelText variant="caption" muted>
          {text}
        </KorvelText>
      </View>
    </KorvelSurface>
  );
}

function Summary({ summary, childName, periodLabel }: Names & { summary: ParentalActivitySummary }) {
  const colors = useThemeColors();
  const { messagesCount, applicationsCount, eventsCount, recent } = summary;
  // The message count can be absent, which counts as 0 here but shows as a dash below, so that an
  // unknown count isn't read as none. With no message count, 1 application and 0 events the sum is
  // 1 and the child is active. The parentheses matter: without them ?? would take the rest of the
  // line as its fallback, and a known count would be returned as a number.
  const isActive = (messagesCount ?? 0) + applicationsCount + eventsCount > 0;
  return (
    <>
      <Notice
        icon="shield"
        colour={accentInk(colors.success, colors)}
        title={isActive ? 'Activité suivie' : 'Peu d’activité récente'}
        text={
          isActive
            ? `Résumé pour ${childName}. ${periodLabel}.`
            : `Aucune interaction récente pour ${childName} sur ${periodLabel}.`
        }
      />
      <View style={styles.section}>
        <KorvelText variant="section" accessibilityRole="header">
          Résumé
        </KorvelText>
        <FigureCards
          figures={[
            { icon: 'chat', value: messagesCount ?? '—', label: 'Conversations' },
            { icon: 'briefcase', value: applicationsCount, label: 'Candidatures Mercato' },
            { icon: 'calendar', value: eventsCount, label: 'Événements équipe' },
          ]}
        />
      </View>
      <View style={styles.section}>
        <KorvelText variant="section" accessibilityRole="header">
          Dernières activités
        </KorvelText>
        {recent.length === 0 && (
          <KorvelText muted>Les messages, candidatures et convocations apparaîtront ici.</KorvelText>
        )}
        <ActivityItems items={recent} />
      </View>
      <Notice
        icon="warning"
        colour={colors.warningText}
        text="Les contacts non approuvés sont bloqués automatiquement lorsque le filtre contacts est activé."
      />
    </>
  );
}

/**
 * The names are optional and only worded into the notice; childUid alone decides whose week is
 * loaded.
 */
interface Props extends Partial<Names> {
  onBack: () => void;
  childUid: string;
}

/** A child's last seven days, read only. */
export function ParentalActivityReportScreen(props: Props) {
  // The defaults apply when a name is undefined. A caller's periodLabel changes the wording only:
  // the load still covers PERIOD_DAYS, so a label that speaks of a month would head seven days of
  // data.
  const { onBack, childUid, childName = 'Compte enfant', periodLabel = `${PERIOD_DAYS} derniers jours` } = props;
  const week = useLatest(loadWeek, childUid);
  return (
    <Page title="Rapport d'activité" onBack={onBack}>
      {week.status === 'loading' && <SkeletonList count={3} />}
      {week.status === 'failed' && <ReadFailedBanner error={week.error} onRetry={week.reload} />}
      {week.status === 'ready' && <Summary summary={week.value} childName={childName} periodLabel={periodLabel} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg, borderRadius: radius.lg },
  texts: { flex: 1 },
  section: { gap: spacing.md },
});
