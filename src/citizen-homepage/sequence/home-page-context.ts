import { createContext } from 'react';

/** When the sections that depend on what the user has chosen began anew, in milliseconds. */
export const HomePageContext = createContext({ resetContent: Date.now() });
