import { createContext } from 'react';
import type { ViewabilityHelper } from './viewability-helper';

/** The helper that tracks the page's impressions. Undefined outside of a tracked page. */
export const TrackerContext = createContext<{ viewabilityHelper?: ViewabilityHelper }>({});

/** The nearest scroll container around an element. Undefined at page level. */
export const TrackerParentContext = createContext<{ trackerUuid?: string }>({});
