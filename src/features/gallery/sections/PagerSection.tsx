/*
 * Shows the tab pager in three looks, each with its own Caller and so its own state. Caller owns
 * the active chapter: it passes it down, receives changes through `follow`, and passes the new
 * value back. The pages print the changes received, which makes the pager's calls visible on
 * screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelTabPager, type KorvelTabPagerProps } from '@/design/KorvelTabPager';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { Specimen } from '../Specimen';

/**
 * The ids link chapters, pages, badges and active state, so a changed id has to change in BADGES
 * and in the setActive calls as well.
 */
const CHAPTERS = [
  { id: 'apercu', label: 'Aperçu' },
  { id: 'presences', label: 'Présences' },
  { id: 'compo', label: 'Compo' },
  { id: 'trajets', label: 'Covoiturage et trajets' },
];
/**
 * Covers a zero, a one-digit and a two-digit count; 'compo' has no entry at all.
 */
const BADGES = { apercu: 0, presences: 3, trajets: 12 };

type Look = Pick<KorvelTabPagerProps<string>, 'variant' | 'compact' | 'showFooter'>;

/**
 * A typical caller of the pager. Its pages show the changes that it received, and can send it back
 * to the start.
 */
function Caller(look: Look) {
  const [active, setActive] = useState('presences');
  const [heard, setHeard] = useState<string[]>([]);
  // Derived from CHAPTERS, so pages and tabs have the same ids in the same order. The array is
  // rebuilt on each render because `render` closes over `heard`; a cached one would go on printing
  // an old list.
  const pages = CHAPTERS.map(({ id, label }) => ({
    id,
    render: () => (
      <View style={styles.page}>
        <KorvelText variant="section" accessibilityRole="header">
          {label}
        </KorvelText>
        <KorvelText variant="caption">{`Reçu : ${heard.join(', ') || 'rien'}`}</KorvelText>
        <KorvelButton variant="secondary" size="sm" label="Au début" onPress={() => setActive('apercu')} />
      </View>
    ),
  }));
  // Records what the pager reports before moving. "Au début" calls setActive directly, so that
  // press adds nothing to the list by itself.
  const follow = (id: string) => {
    // Keeps at most six ids: the last five and the new one. With a, b, c, d, e, f held, g gives b,
    // c, d, e, f, g. The updater form reads the latest list, so two changes in quick succession
    // are both kept.
    setHeard(before => [...before.slice(-5), id]);
    setActive(id);
  };
  return (
    <KorvelTabPager
      {...look}
      chapters={CHAPTERS}
      pages={pages}
      badges={BADGES}
      activeChapter={active}
      onChapterChange={follow}
    />
  );
}

export function PagerSection() {
  return (
    <>
      <Specimen name="KorvelTabPager showFooter" height={280}>
        <Caller showFooter />
      </Specimen>
      <Specimen name="KorvelTabPager pills" height={210}>
        <Caller variant="pills" />
      </Specimen>
      <Specimen name="KorvelTabPager compact" height={200}>
        <Caller compact />
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
});
