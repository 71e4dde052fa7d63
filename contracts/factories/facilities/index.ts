export * as Tcms from './tcms';
