import { BarRow, type BarRowProps } from './bar-row';

type ContentBarSelectorProps = BarRowProps & {
  /** Whether the row dims while it is pressed. */
  feedback?: boolean;
};

/** A row of a menu, with any content in place of a title. */
export function ContentBarSelector({ feedback = true, ...rowProps }: ContentBarSelectorProps) {
  return <BarRow {...rowProps} activeOpacity={feedback ? 0.2 : 1} hasTopBorder={false} />;
}
