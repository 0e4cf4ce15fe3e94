import { AccessibilityInfo } from 'react-native';

/**
 * Reports whether the user prefers reduced motion: once soon, then at each change, until the
 * returned function is called.
 */
export function watchReducedMotion(tell: (reduced: boolean) => void): () => void {
  let told = false; // a change that overtakes the first answer is the newer one
  const changes = AccessibilityInfo.addEventListener('reduceMotionChanged', reduced => {
    told = true;
    tell(reduced);
  });
  AccessibilityInfo.isReduceMotionEnabled().then(
    reduced => told || tell(reduced),
    () => undefined,
  );
  return () => {
    told = true;
    changes.remove();
  };
}
