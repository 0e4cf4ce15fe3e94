/*
 * Lays out a section from its props: a header, an error banner, a synthesis of short lines, the
 * cards passed as children, then links to the club's shell. The parts without content are left
 * out, and an empty state can take the place of lines and cards. The frame reads the workspace
 * itself, and a section may add a reading of its own; a pull and the banner's retry both run the
 * same `refresh` over the two.
 */
import { Children, type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import type { ClubNavId } from '@/kits/club/clubNav';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentBrandMark } from '@/kits/president/components/PresidentBrandMark';
import { PresidentChapterScroll } from '@/kits/president/components/PresidentChapterScroll';
import { PresidentColumns } from '@/kits/president/components/PresidentColumns';
import { PresidentEmptyState } from '@/kits/president/components/PresidentEmptyState';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { presidentSpace } from '@/kits/president/look/presidentTokens';
import { usePresidentShellNav } from '../PresidentShellNavProvider';

/** Leads to a pane of the club's shell, where things are edited. */
export interface PresidentSectionLink {
  /**
   * Also the key of its row, so two links of one section need different labels.
   */
  label: string;
  hint?: string;
  icon: IconName;
  clubNav: ClubNavId;
}

/** What a section reads beside the workspace. */
interface OwnReading {
  /**
   * Shown when the workspace has no error of its own, which comes first in the banner.
   */
  error?: unknown;
  refresh: () => Promise<unknown>;
}

/**
 * Live lines are keyed by their text, so a repeated one is drawn once.
 */
interface Props {
  eyebrow: string;
  title: string;
  subtitle: string;
  /** What there is to know, in a few lines. */
  liveLines?: readonly string[];
  /** Shown when there is neither a line nor a card. */
  emptyTitle?: string;
  /**
   * Needs `emptyTitle` beside it: one without the other shows nothing.
   */
  emptyBody?: string;
  links?: readonly PresidentSectionLink[];
  reading?: OwnReading;
}

/** The frame of every section but the cockpit: a synthesis, the section's cards, and the ways into the club's shell. */
export function PresidentSectionScreen({
  eyebrow,
  title,
  subtitle,
  liveLines = [],
  emptyTitle,
  emptyBody,
  links = [],
  reading,
  children,
}: PropsWithChildren<Props>) {
  // May be missing, in which case a press on a link does nothing.
  const nav = usePresidentShellNav();
  const workspace = useClubWorkspace();
  const [isRefreshing, setRefreshing] = useState(false);
  async function refresh(): Promise<void> {
    setRefreshing(true);
    // The two start together, and the spinner stops once both have resolved. A section without a
    // reading puts `undefined` in the list, which `Promise.all` takes as already done.
    await Promise.all([workspace.refresh(), reading?.refresh()]);
    setRefreshing(false);
  }
  // `Children.toArray` drops null, undefined and booleans, so a card left out by a condition
  // doesn't count, and a section whose cards are all left out can show its empty state. A
  // component that is there but renders nothing still counts as a card.
  const cards = Children.toArray(children);
  return (
    <PresidentChapterScroll refreshing={isRefreshing} onRefresh={refresh} button="corner">
      <View style={styles.header}>
        <View style={styles.brand}>
          <PresidentBrandMark compact />
        </View>
        <PresidentText variant="label" champagne style={styles.bold}>
          {eyebrow}
        </PresidentText>
        <PresidentText variant="h1" accessibilityRole="header" style={styles.bold}>
          {title}
        </PresidentText>
        <PresidentText muted>{subtitle}</PresidentText>
      </View>
      <ReadFailedBanner error={workspace.error ?? reading?.error} onRetry={refresh} />
      {liveLines.length > 0 && (
        <PresidentSectionCard eyebrow="Synthèse" title="L’essentiel">
          {[...new Set(liveLines)].map(line => (
            <PresidentText key={line} muted>
              {line}
            </PresidentText>
          ))}
        </PresidentSectionCard>
      )}
      {cards.length > 0 && <PresidentColumns>{cards}</PresidentColumns>}
      {emptyTitle && emptyBody && liveLines.length === 0 && cards.length === 0 && (
        <PresidentEmptyState title={emptyTitle} body={emptyBody} />
      )}
      {links.length > 0 && (
        <PresidentSectionCard eyebrow="Optionnel" title="Ouvrir dans le Club" index={2}>
          <PresidentText variant="caption" muted>
            Pour modifier ces éléments, ouvrez le Pôle Club.
          </PresidentText>
          {links.map(({ clubNav, ...row }) => (
            <PresidentActionRow key={row.label} {...row} onPress={() => nav?.openClubDeepLink(clubNav)} />
          ))}
        </PresidentSectionCard>
      )}
    </PresidentChapterScroll>
  );
}

const styles = StyleSheet.create({
  header: { gap: presidentSpace.xs },
  brand: { marginBottom: presidentSpace.sm },
  bold: { fontWeight: '800' },
});
