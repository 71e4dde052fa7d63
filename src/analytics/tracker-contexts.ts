import { createContext } from 'react';
import type { ViewabilityHelper } from './viewability-helper';

/** The engine of the page; none outside a tracked page. */
export const TrackerContext = createContext<{ viewabilityHelper?: ViewabilityHelper }>({});

/** The nearest enclosing scroll container; none at page level. */
export const TrackerParentContext = createContext<{ trackerUuid?: string }>({});
