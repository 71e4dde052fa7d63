/** Ends a subscription. Further calls are no-ops. */
export type Unsubscribe = () => void;
