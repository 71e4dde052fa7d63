/** Messages that a web page in the app's web view can post to the app. */
export * as PostMessage from './post-message';
