/*
 * Lists the notes taken on one video and offers a form for another. The notes belong to the page:
 * the sheet filters them for display, and `add` hands back the full list with one more at the end.
 * Only the form's fields are state of this sheet, and the time is checked before a note is built.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { parseAmount } from '@/core/parse';
import {
  annotationsForMedia,
  buildHighlightAnnotation,
  formatAnnotationTimestamp,
  HIGHLIGHT_ANNOTATION_KIND_LABELS,
  type HighlightAnnotation,
  type HighlightAnnotationKind,
} from '@/core/scoring/highlightAnnotations';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { ChoicePill } from './ChoicePill';
import { ToolSheet } from './ToolSheet';

interface Props {
  visible: boolean;
  onClose: () => void;
  mediaUrl: string;
  authorUid: string;
  /** Of any video. The page that holds them keeps them. */
  annotations: readonly HighlightAnnotation[];
  onChange: (annotations: readonly HighlightAnnotation[]) => void;
}

/**
 * `Object.entries` types its keys as plain strings; the cast restores the kinds, so a pressed pill
 * can go straight into `setKind`.
 */
const KINDS = Object.entries(HIGHLIGHT_ANNOTATION_KIND_LABELS) as [HighlightAnnotationKind, string][];

/** Notes on moments of a video. */
export function HighlightAnnotationSheet(props: Props) {
  const { visible, onClose, mediaUrl, authorUid, annotations, onChange } = props;
  const { text } = useThemeColors();
  // Kept as the typed text, so that a half-finished or invalid entry stays in the field and can be
  // corrected.
  const [time, setTime] = useState('0');
  const [kind, setKind] = useState<HighlightAnnotationKind>('strength');
  const [label, setLabel] = useState('');
  const [note, setNote] = useState('');
  // A blank field counts as 0, the start of the video, without being parsed. Undefined means that
  // the text isn't an amount, and this is what raises the error below.
  const seconds = time.trim() ? parseAmount(time) : 0;
  const errors = useFieldErrors({ time: seconds === undefined ? 'Indiquez un temps en secondes.' : undefined });

  function add(): void {
    // The second test also narrows `seconds` to a number for the call that follows.
    if (!errors.check() || seconds === undefined) return;
    const annotation = buildHighlightAnnotation({ mediaUrl, timestampSec: seconds, kind, label, note, authorUid });
    // Appends to the unfiltered list. Starting from the filtered one would drop the notes on other
    // videos, since the parent replaces its list with this one. A new array is needed for React to
    // see the change.
    onChange([...annotations, annotation]);
    // Only the texts are emptied. Time and kind stay, so a second note on the same moment needs no
    // new entry: after one at 42, the field still holds 42.
    setLabel('');
    setNote('');
  }

  return (
    <ToolSheet
      visible={visible}
      onClose={onClose}
      variant="compact"
      title="Annotations highlight"
      subtitle="Vos repères sur la vidéo du joueur"
      footer={<KorvelButton label="Ajouter l’annotation" onPress={add} />}
    >
      {annotationsForMedia(annotations, mediaUrl).map(annotation => (
        <View key={annotation.id} accessible style={styles.row}>
          <KorvelText variant="caption" accent style={styles.time}>
            {formatAnnotationTimestamp(annotation.timestamp_sec)}
          </KorvelText>
          <View style={styles.fill}>
            <KorvelText numberOfLines={1} style={[styles.bold, { color: text }]}>
              {`${HIGHLIGHT_ANNOTATION_KIND_LABELS[annotation.kind]} · ${annotation.label}`}
            </KorvelText>
            {annotation.note && (
              <KorvelText variant="caption" numberOfLines={2}>
                {annotation.note}
              </KorvelText>
            )}
          </View>
        </View>
      ))}
      <Field
        label="Temps (sec)"
        kind="amount"
        placeholder="ex. 42"
        value={time}
        onChangeText={setTime}
        {...errors.at('time')}
      />
      <View accessibilityRole="radiogroup" style={styles.pills}>
        {KINDS.map(([id, name]) => (
          <ChoicePill key={id} label={name} chosen={id === kind} onPress={() => setKind(id)} />
        ))}
      </View>
      <Field label="Libellé" value={label} onChangeText={setLabel} />
      <Field label="Note (optionnel)" multiline value={note} onChangeText={setNote} />
    </ToolSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  time: { minWidth: 40, fontWeight: '800' },
  fill: { flex: 1 },
  bold: { fontWeight: '700' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
});
