import type { ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface TransactionField {
  label: string;
  value: string | number;
  subValue?: readonly string[];
  /** Shown below the texts. */
  childElement?: ReactElement;
}

/** The contents of a `TransactionCard`. */
export interface GenericTransaction {
  provider?: TransactionField;
  /** Either texts or a logo. */
  providerSecondary?: TransactionField | { logo: ImageSourcePropType };
  reference?: TransactionField & { type: 'success' | 'history' };
  amount?: TransactionField;
  secondAmount?: TransactionField;
  /** The date of the transaction. */
  redeemed: TransactionField;
  refID?: TransactionField;
  testID?: string;
}
