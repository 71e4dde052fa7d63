import { readFileSync } from 'node:fs';

/** What the native part of the app is built with. */
export const { expo: appConfig } = JSON.parse(readFileSync('app.json', 'utf8'));
