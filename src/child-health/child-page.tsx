import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Theme, ThemeSelector } from '@/design-system';
import type { UserChild } from '@/profile/person-data/recordia-person';
import { ChildInfoHeader } from './child-info-header';
import { NoChildrenFound } from './no-records-found';
import type { ChildHealth } from './use-child-health';

type Props = Pick<ChildHealth<unknown>, 'childrenList' | 'selectedChild' | 'isLoadingChildren'> & {
  updateSelectedChild: (child: UserChild) => void;
  theme?: Theme;
  /** The records of the selected child. */
  children: ReactNode;
};

/** The layout that both child-health pages share. */
export function ChildPage(props: Props) {
  const { childrenList, selectedChild, isLoadingChildren, updateSelectedChild, theme, children } = props;
  if (!isLoadingChildren && !selectedChild) {
    return childrenList.length === 0 ? <NoChildrenFound theme={theme} /> : null;
  }
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <ChildInfoHeader
        // The key resets the header for reloaded children. Otherwise an open modal or an old selection would remain.
        key={String(isLoadingChildren)}
        isLoading={isLoadingChildren}
        selectedChildBirthCert={selectedChild?.birthCertNo}
        {...{ childrenList, updateSelectedChild, theme }}
      />
      {!isLoadingChildren && children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
