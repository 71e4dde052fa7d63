import type { ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface TransactionField {
  label: string;
  value: string | number;
  subValue?: readonly string[];
  /** Drawn below the texts. */
  childElement?: ReactElement;
}

/** What the card of one wallet transaction shows. */
export interface GenericTransaction {
  provider?: TransactionField;
  /** A logo is shown in place of the texts. */
  providerSecondary?: TransactionField | { logo: ImageSourcePropType };
  reference?: TransactionField & { type: 'success' | 'history' };
  amount?: TransactionField;
  secondAmount?: TransactionField;
  /** The date. */
  redeemed: TransactionField;
  refID?: TransactionField;
  testID?: string;
}
