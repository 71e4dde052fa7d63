import artworkEmpty from '@/assets/shared/artwork-empty.png';
import type { Theme } from '@/design-system';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';

interface Props {
  type: 'actionItem' | 'message';
  title: string;
  description: string;
  theme: Theme;
}

export const EmptyTab = ({ type, ...texts }: Props) => (
  <ErrorPageDisplay {...texts} testID={`no-records-${type}`} imageSource={artworkEmpty} imageResizeMode="center" />
);
