// Builds the browser app when a source has changed. While somebody's file is unfinished, the last good build stays.
import { buildWeb } from './project.mjs';

buildWeb({ orLast: true });
