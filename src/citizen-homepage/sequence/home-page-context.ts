import { createContext } from 'react';

/** `resetContent`: when the sections that depend on the user's preferences were last reset, in milliseconds. */
export const HomePageContext = createContext({ resetContent: Date.now() });
