import { useContext, useLayoutEffect, useRef, useState } from 'react';
import { uuid } from '@/platform/secure-random';
import type { ComponentType } from './component-registries';
import type { MeasuredView } from './measure-frame';
import { TrackerContext, TrackerParentContext } from './tracker-contexts';

/** Registers an element with its page's `ViewabilityHelper` as long as it is mounted. */
export function useTrackerRegistration(componentType: ComponentType, isEnabled = true) {
  const { viewabilityHelper } = useContext(TrackerContext);
  const { trackerUuid: parentId } = useContext(TrackerParentContext);
  const [trackerUuid] = useState(uuid);
  const view = useRef<MeasuredView>(null);
  const engine = isEnabled ? viewabilityHelper : undefined;

  useLayoutEffect(() => {
    if (!engine) return;
    engine.setParent(componentType, trackerUuid, parentId);
    engine.addRef(componentType, trackerUuid, view.current);
    engine.triggerMeasure();
    return () => engine.removeComponent(componentType, trackerUuid);
  }, [engine, componentType, trackerUuid, parentId]);

  return { engine, trackerUuid, view };
}
