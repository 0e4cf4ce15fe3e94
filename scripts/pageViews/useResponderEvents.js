/** What the library does for views that take part in gestures, at no cost for the many that don't. */
import { useEffect, useRef } from 'react';
import { addNode, attachListeners, removeNode } from 'react-native-web/dist/modules/useResponderEvents/ResponderSystem';

const asksForGestures = config => {
  for (const name in config) if (config[name] && name.includes('ShouldSet')) return true;
  return false;
};

let lastId = 0;

export default function useResponderEvents(ref, config) {
  const id = useRef(0);
  useEffect(() => {
    if (config && asksForGestures(config)) {
      if (!id.current) {
        attachListeners();
        lastId += 1;
        id.current = lastId;
      }
      addNode(id.current, ref.current, config);
    } else if (id.current) {
      removeNode(id.current);
      id.current = 0;
    }
  });
  useEffect(() => () => void (id.current && removeNode(id.current)), []);
}
