/*
 * Checks what `sanitizeHostChildren` makes of text, empty content and lists.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BareText, sanitizeHostChildren } from './sanitizeHostChildren';

const view = <View />;
const text = (words: string) => <BareText>{words}</BareText>;

// Generated keys count places before the empty ones are dropped, so a view after two blanks gets
// `host-2`. A nested list counts from 0 again.
it.each<[string, ReactNode, ReactNode]>([
  ['spaces', '  ', undefined],
  ['what conditions leave', [false, null, [undefined, true]], undefined],
  ['a word', ' but ', text('but')],
  ['zero', 0, text('0')],
  ['one element among nothing', [false, undefined, view], <View key="host-2" />],
  [
    'a list',
    [view, <View key="own" />, [view, view]],
    [<View key="host-0" />, <View key="own" />, [<View key="host-0" />, <View key="host-1" />]],
  ],
])('%s', (_, content, sanitized) => {
  expect(sanitizeHostChildren(content)).toEqual(sanitized);
});
