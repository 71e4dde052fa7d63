import { BarRow, type BarRowProps } from './bar-row';

type ContentBarSelectorProps = BarRowProps & {
  /** The row dims while pressed. */
  feedback?: boolean;
};

/** A row of a menu with free content in place of a title. */
export function ContentBarSelector({ feedback = true, ...rowProps }: ContentBarSelectorProps) {
  return <BarRow {...rowProps} activeOpacity={feedback ? 0.2 : 1} hasTopBorder={false} />;
}
