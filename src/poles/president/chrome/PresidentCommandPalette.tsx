/*
 * Shows a search field in a window over the shell, with the matching sections listed beneath it.
 * Each keystroke updates `query`, the matches are worked out again during the render, and a row or
 * the Enter key sends one of them through `choose`. The parent owns `visible` and does the
 * navigation; only the typed text is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { FieldScroll } from '@/design/page/PageScroll';
import { TOUCH_TARGET } from '@/design/tokens';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentPanelWindow } from '@/kits/president/components/PresidentPanelWindow';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PRESIDENT_TOKENS, presidentSpace } from '@/kits/president/look/presidentTokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { type PresidentNavId, searchPresidentNav } from '../presidentNav';

interface Props {
  visible: boolean;
  onClose: () => void;
  onSelect: (id: PresidentNavId) => void;
}

/** Finds a section by name. What was typed stays until a section is chosen. */
export function PresidentCommandPalette({ visible, onClose, onSelect }: Props) {
  const [query, setQuery] = useState('');
  // Worked out on each render instead of being stored, so the rows and the Enter key use the same
  // list. Enter takes `found[0]`, the top row, and does nothing when there's no match.
  const found = searchPresidentNav(query);
  // The one path for a chosen section, by row or by Enter. It clears the text, so the next opening
  // starts afresh, then closes the window and asks for the section. The close button calls
  // `onClose` alone and so leaves the text in place.
  function choose(id: PresidentNavId): void {
    setQuery('');
    onClose();
    onSelect(id);
  }
  return (
    <PresidentPanelWindow visible={visible} label="Aller à une section" onClose={onClose} style={styles.panel}>
      <Field
        autoFocus
        hideLabel
        kind="search"
        icon="search"
        label="Aller à…"
        placeholder="Aller à…"
        value={query}
        onChangeText={setQuery}
        onSubmitEditing={() => found[0] && choose(found[0].id)}
        beside={
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Fermer"
            haptic
            onPress={() => onClose()}
            style={styles.close}
          >
            <Icon name="close" size={20} color={PRESIDENT_TOKENS.muted} />
          </PressableSpring>
        }
      />
      <FieldScroll style={styles.list}>
        {found.map(({ id, label, hint, icon }) => (
          <PresidentActionRow key={id} label={label} hint={hint} icon={icon} onPress={() => choose(id)} />
        ))}
        {found.length === 0 && (
          <View style={styles.none}>
            <PresidentText muted role="status">
              Aucune section ne correspond.
            </PresidentText>
          </View>
        )}
      </FieldScroll>
    </PresidentPanelWindow>
  );
}

/**
 * The list is as tall as its rows up to 360 and scrolls beyond that; `flexShrink` lets it give way
 * further when the window is short.
 */
const styles = StyleSheet.create({
  // Near the top, where the keyboard leaves room for the list.
  panel: { gap: presidentSpace.sm, maxWidth: 560, marginTop: 80, padding: presidentSpace.lg },
  close: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  list: { flexGrow: 0, flexShrink: 1, maxHeight: 360 },
  none: { paddingVertical: presidentSpace.xl },
});
