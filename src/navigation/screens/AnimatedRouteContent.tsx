import { View } from 'react-native';
import { areaStyle } from '@/motion/areaStyle';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { RouteSwitch, type RouteSwitchProps } from './RouteSwitch';

/**
 * The routes of a screen. They slide by default; with reduced motion each is then simply remounted. Those of the context
 * "tab" keep what somebody has typed.
 */
export function AnimatedRouteContent({ context = 'nav', fill = true, ...route }: RouteSwitchProps) {
  return useReducedMotion() && context !== 'tab' ? (
    <View key={route.routeKey} style={areaStyle(fill)}>
      {route.children}
    </View>
  ) : (
    <RouteSwitch {...route} context={context} fill={fill} />
  );
}
