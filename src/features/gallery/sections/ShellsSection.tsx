/*
 * Compares the variants of TabScreenShell: full, flat, immersive, with an atmosphere and with a
 * hidden header. The same full set of props is rendered twice, once directly and once inside a
 * SampleViewer for an adult player, which makes the effect of the viewer visible.
 */
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { SampleViewer } from '../SampleViewer';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * One element reused by several shells; React mounts a separate instance at each place it appears.
 */
const body = <KorvelText style={{ padding: spacing.lg }}>Le contenu de l’écran.</KorvelText>;

/**
 * Spread into both full shells, so an edit here changes the two together and keeps them
 * comparable. One of the three stats sets highlight.
 */
const FULL = {
  title: 'Mes favoris',
  caption: 'Mercato',
  subtitle: 'Les annonces que vous suivez',
  left: <ScreenBackButton onPress={nothing} />,
  right: <KorvelButton variant="ghost" size="sm" label="Trier" />,
  stats: [
    { label: 'Annonces', value: '12' },
    { label: 'Nouvelles', value: '3', highlight: true },
    { label: 'Clubs', value: '5' },
  ],
};

export function ShellsSection() {
  // Each Specimen is given a height suited to its variant, from 80 for the hidden header to 340
  // for the player's full shell.
  return (
    <>
      <Specimen name="TabScreenShell" height={300}>
        <TabScreenShell {...FULL}>{body}</TabScreenShell>
      </Specimen>
      <Specimen name="TabScreenShell flat" height={220}>
        <TabScreenShell flat title={LONG_NAME} caption={LONG_NAME} subtitle={LONG_NAME} />
      </Specimen>
      <Specimen name="TabScreenShell immersive" height={120}>
        <TabScreenShell immersive title="Vidéos" />
      </Specimen>
      <Specimen name="TabScreenShell atmosphere" height={300}>
        <TabScreenShell atmosphere="club" title="Matchs">
          {body}
        </TabScreenShell>
      </Specimen>
      <Specimen name="TabScreenShell hideHeader" height={80}>
        <TabScreenShell hideHeader title="Sans en-tête">
          {body}
        </TabScreenShell>
      </Specimen>
      <SampleViewer as="player" ageGroup="adult">
        <Specimen name="TabScreenShell, joueur" height={340}>
          <TabScreenShell {...FULL}>{body}</TabScreenShell>
        </Specimen>
        <Specimen name="TabScreenShell, joueur, texte long" height={240}>
          <TabScreenShell title={LONG_NAME} />
        </Specimen>
      </SampleViewer>
    </>
  );
}
