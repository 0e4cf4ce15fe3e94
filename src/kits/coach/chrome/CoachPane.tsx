import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachScreenHeader, type CoachScreenHeaderProps } from './CoachScreenHeader';

type Props = PropsWithChildren<Pick<CoachScreenHeaderProps, 'title' | 'actions' | 'onBack'>>;

export const CoachPane = ({ children, ...header }: Props) => (
  <View style={[styles.fill, { backgroundColor: useCoachTokens().bg }]}>
    <CoachScreenHeader {...header} />
    <View style={styles.fill}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
