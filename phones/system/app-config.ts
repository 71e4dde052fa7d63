import { readFileSync } from 'node:fs';

/** The configuration of the app's native projects. */
export const { expo: appConfig } = JSON.parse(readFileSync('app.json', 'utf8'));
