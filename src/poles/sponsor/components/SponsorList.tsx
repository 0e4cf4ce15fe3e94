import { StyleSheet } from 'react-native';
import { List, type ListProps } from '@/design/list/List';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { SPONSOR_NAV_INSET } from '../shell/sponsorRoutes';

/** The list of a sponsor's page. Only outside their shell is there a tab bar to stay clear of. */
export const SponsorList = <Row,>({ shellMode, ...list }: ListProps<Row> & { shellMode: boolean }) => (
  <List tint={SPONSOR_THEME.goldLight} contentStyle={shellMode ? styles.inShell : styles.alone} {...list} />
);

const styles = StyleSheet.create({
  inShell: { paddingTop: spacing.lg, paddingBottom: SPONSOR_NAV_INSET + spacing.xl },
  alone: { paddingTop: spacing.lg, paddingBottom: TAB_BAR_CONTENT_INSET + spacing.xl },
});
