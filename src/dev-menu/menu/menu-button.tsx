import { Button, Theme } from '@/design-system';

export interface MenuEntry {
  title: string;
  onPress: () => unknown;
  testID?: string;
}

export const MenuButton = (entry: MenuEntry) => (
  <Button theme={Theme.THEME_1} size="small" design="secondary" {...entry} />
);

export const MenuButtons = ({ entries }: { entries: readonly MenuEntry[] }) =>
  entries.map((entry) => <MenuButton key={entry.title} {...entry} />);
