/** The names of the messages that a page in the app's web view may post to the app. */
export * as PostMessage from './post-message';
