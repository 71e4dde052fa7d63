import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Theme, ThemeSelector } from '@/design-system';
import type { UserChild } from '@/profile/person-data/recordia-person';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import { ChildInfoHeader } from './child-info-header';
import { NoChildrenFound } from './no-records-found';
import type { ChildHealth } from './use-child-health';

type Props = Pick<ChildHealth<unknown>, 'childrenList' | 'selectedChild' | 'isLoadingChildren'> & {
  updateSelectedChild: (child: UserChild) => void;
  theme?: Theme;
  /** The records of the selected child. */
  children: ReactNode;
};

/** What both child-health pages have in common. */
export function ChildPage(props: Props) {
  const { childrenList, selectedChild, isLoadingChildren, updateSelectedChild, theme, children } = props;
  if (isLoadingChildren) {
    const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
    return <LoadingIndicator testID="loading-view" backgroundColor={backgroundColor} />;
  }
  if (childrenList.length === 0) return <NoChildrenFound theme={theme} />;
  if (!selectedChild) return null;
  return (
    <View style={styles.page}>
      <ChildInfoHeader
        isLoading={isLoadingChildren}
        selectedChildBirthCert={selectedChild.birthCertNo}
        {...{ childrenList, updateSelectedChild, theme }}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
