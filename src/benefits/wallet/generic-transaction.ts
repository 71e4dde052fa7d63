import type { ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface TransactionEntry {
  label: string;
  value: string | number;
  subValue?: readonly string[];
  /** Shown below the texts. */
  childElement?: ReactElement;
}

/** The contents of a `TransactionCard`. */
export interface GenericTransaction {
  provider?: TransactionEntry;
  /** A logo replaces the texts. */
  providerSecondary?: TransactionEntry & { logo?: ImageSourcePropType };
  reference?: TransactionEntry & { type: 'success' | 'history' };
  amount?: TransactionEntry;
  secondAmount?: TransactionEntry;
  /** The date of the transaction. */
  redeemed: TransactionEntry;
  refID?: TransactionEntry;
  testID?: string;
}
