/**
 * The scrolling body of a page, a chapter, a sheet or a list.
 *
 * - `PageScroll` has the page's column, and ends clear of the tab bar.
 * - `FieldScroll` has no layout of its own, for sheets and for pages with a prescribed one.
 *
 * Both keep a focused or refused `Field` in sight, and let a tap reach a button while the keyboard is up.
 * A `FlatList` gets the same with `renderScrollComponent={props => <PageScroll {...props} />}`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { spacing } from '../tokens';
import { createFieldScroller, FieldScrollerContext } from './fieldScroller';
import { TAB_BAR_CONTENT_INSET } from './layoutInsets';
import { PAGE_COLUMN } from './pageLayout';

export interface PageScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView | null>;
}

export function FieldScroll({ ref, onLayout, ...scroll }: PageScrollProps) {
  const scroller = useRef<ScrollView>(null);
  const [fields] = useState(() => createFieldScroller(scroller));
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroller.current);
  return (
    <FieldScrollerContext value={fields}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...scroll}
        ref={scroller}
        onLayout={event => {
          onLayout?.(event);
          fields.showFocused(); // the keyboard has just taken part of the height
        }}
      />
    </FieldScrollerContext>
  );
}

export const PageScroll = ({ contentContainerStyle, ...scroll }: PageScrollProps) => (
  <FieldScroll {...scroll} contentContainerStyle={[styles.content, contentContainerStyle]} />
);

const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, gap: spacing.md, paddingTop: spacing.sm, paddingBottom: TAB_BAR_CONTENT_INSET },
});
