/*
 * Shows the gallery's sections in a look that is set with switches. The choice is a single state:
 * it is read from the URL at the start, changed by the switches and written back after each
 * change. GalleryLook wraps the whole page, so the line and the segment also restyle the switches,
 * while the section only narrows the list. It uses `location` and `history` directly and so needs
 * a browser.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isJoueurPoleProductLine, normalizeStoredProductLine } from '@/core/lines/productLines';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { KorvelSelect } from '@/design/KorvelSelect';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { GalleryLook } from './GalleryLook';
import { GALLERY_LINES, GALLERY_SEGMENTS, isSegment, queryOf, readGalleryChoice } from './galleryChoice';
import { GALLERY_SECTIONS } from './sections';

/**
 * Turns { amateur: 'Amateur' } into [{ id: 'amateur', label: 'Amateur' }], in the order of the
 * keys.
 */
const optionsOf = (labels: Record<string, string>) => Object.entries(labels).map(([id, label]) => ({ id, label }));

const LINES = optionsOf(GALLERY_LINES);
/**
 * The first entry is the guest. Its id is no key of GALLERY_SEGMENTS, so choosing it sets the
 * segment to undefined.
 */
const SEGMENTS = optionsOf({ '': 'Visiteur', ...GALLERY_SEGMENTS });
const SECTIONS = [{ id: '', label: 'Toutes' }, ...GALLERY_SECTIONS.map(({ id, title }) => ({ id, label: title }))];

interface SwitchProps {
  label: string;
  options: typeof LINES;
  value: string | undefined;
  onChange: (id: string) => void;
}

/**
 * The default replaces an undefined choice, so KorvelSelect is given a string in either case.
 */
const Switch = ({ value = '', ...select }: SwitchProps) => (
  <View style={styles.switch}>
    <KorvelSelect {...select} value={value} placeholder={select.label} inset={false} />
  </View>
);

/** Every component in every variant and state, for those who build screens: `/gallery` in a development build. */
export function GalleryScreen() {
  // Passed as a function, so the query is parsed for the first render only. A later change of the
  // URL from elsewhere is not followed.
  const [choice, choose] = useState(() => readGalleryChoice(location.search));
  // Replaces the current history entry, so trying out looks does not pile up steps for the Back
  // button. The existing history.state is passed on because replaceState would otherwise overwrite
  // it.
  useEffect(() => history.replaceState(history.state, '', queryOf(choice)), [choice]);
  // Undefined for an id that no section has, and then all sections are shown.
  const only = GALLERY_SECTIONS.find(({ id }) => id === choice.section);

  return (
    <GalleryLook {...choice}>
      <KorvelScreenCanvas flat>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          <KorvelText variant="hero" accessibilityRole="header">
            Galerie Korvel
          </KorvelText>
          <View style={styles.switches}>
            <Switch
              label="Ligne"
              options={LINES}
              value={choice.line}
              onChange={id => choose({ ...choice, line: normalizeStoredProductLine(id) ?? choice.line })}
            />
            {isJoueurPoleProductLine(choice.line) && (
              <Switch
                label="Segment"
                options={SEGMENTS}
                value={choice.segment}
                onChange={id => choose({ ...choice, segment: isSegment(id) ? id : undefined })}
              />
            )}
            <Switch
              label="Section"
              options={SECTIONS}
              value={only?.id}
              onChange={section => choose({ ...choice, section })}
            />
          </View>
          {(only ? [only] : GALLERY_SECTIONS).map(({ id, title, Section }) => (
            <View key={id} role="region" aria-label={title} testID={`gallery-${id}`} style={styles.section}>
              <KorvelText variant="title" accessibilityRole="header">
                {title}
              </KorvelText>
              <Section />
            </View>
          ))}
        </ScrollView>
      </KorvelScreenCanvas>
    </GalleryLook>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: 'center', gap: spacing.xl, width: '100%', maxWidth: 860, padding: spacing.lg, paddingBottom: 96 },
  switches: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  switch: { flexGrow: 1, flexBasis: 160 },
  section: { gap: spacing.lg, marginTop: spacing.lg },
});
