// All tables, in two collections. Code that runs at start-up should import the module of a single table instead.

export * as PersonDataCodeTables from '@contracts/codes';
export * as ProfileEnumTables from './profile-enum-tables';
