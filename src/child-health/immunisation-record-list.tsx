import { FlatList, StyleSheet, View } from 'react-native';
import icNoRecords from '@/assets/child-health/no-records.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Icons, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import type { ImmunisationRecord } from './child-health-client';
import { immunisationDateText, immunisationTitle } from './child-health-texts';
import { IconLine } from './icon-line';
import { IncompleteRecord } from './incomplete-record';
import { NoRecordsFound, TextWithContact } from './no-records-found';

interface ImmunisationRecordListProps {
  isLoading: boolean;
  /** Null if the records could not be loaded. */
  immunisationRecords: readonly ImmunisationRecord[] | null;
  theme?: Theme;
}

export function ImmunisationRecordList({ isLoading, immunisationRecords, theme }: ImmunisationRecordListProps) {
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  if (isLoading) {
    return (
      <View style={styles.list}>
        <LoadingIndicator testID="loading-view" backgroundColor={backgroundColor} />
      </View>
    );
  }
  if (!immunisationRecords) return null;
  if (immunisationRecords.length === 0) {
    return (
      <NoRecordsFound
        testID="no-records-found"
        image={icNoRecords}
        title="No Records Found"
        style={styles.raised}
        theme={theme}
      >
        <TextWithContact text="Your child has no immunisation records." end="." theme={theme} />
      </NoRecordsFound>
    );
  }
  return (
    <FlatList
      {...testPropsWithTestIdByOS('record-list')}
      data={immunisationRecords}
      keyExtractor={({ sortId }) => String(sortId)}
      renderItem={({ item }) => <ImmunisationRecordItem record={item} theme={theme} />}
      style={[styles.list, { backgroundColor }]}
    />
  );
}

export function ImmunisationRecordItem({ record, theme }: { record: ImmunisationRecord; theme?: Theme }) {
  const { Border: borderColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View style={[styles.item, { borderColor }]}>
      {record.date ? (
        <CompleteRecord record={record} theme={theme} />
      ) : (
        <IncompleteRecord record={record} theme={theme} />
      )}
    </View>
  );
}

function CompleteRecord({ record, theme }: { record: ImmunisationRecord; theme?: Theme }) {
  const id = `record-${record.sortId}`;
  const { DateIcon, LocationIcon } = Icons.Card.Active;
  return (
    <View {...testPropsWithTestIdByOS(id)}>
      <Text.Body {...testPropsWithTestIdByOS(`${id}-header-text`)} theme={theme} weight="semi-bold">
        {immunisationTitle(record)}
      </Text.Body>
      <IconLine
        icon={DateIcon}
        text={immunisationDateText(record)}
        testID={`${id}-date-view`}
        textTestID={`${id}-date-text`}
        theme={theme}
      />
      <IconLine
        icon={LocationIcon}
        text={record.clinicName}
        testID={`${id}-clinic-name-view`}
        textTestID={`${id}-clinic-name-text`}
        theme={theme}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  raised: { paddingBottom: 120 },
  item: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 16, borderBottomWidth: 1 },
});
