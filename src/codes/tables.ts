// Both collections under their names. A module that needs a single table at start-up imports that table alone.

export * as PersonDataCodeTables from '@contracts/codes';
export * as ProfileEnumTables from './profile-enum-tables';
