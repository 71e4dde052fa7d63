import type { QELLanguage } from '@contracts/core';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { toggleArrayValue } from '@/base/choices';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { CheckboxSection, FilterForm, type FilterOption, FilterSection } from '@/content/filter-section';
import { CheckboxItem, RadioButtonGroup } from '@/design-system';
import { AvailableLanguages, translateContext, useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import type { Coordinates } from '@/shared/device/position';
import { newestOnly } from '@/shared/loads/newest-only';
import { getCurrentLocation } from '../../current-position';
import { logApplyFilterEvent } from '../../events-analytics';
import {
  buildDefaultFilter,
  defaultShowCountCategorySelector,
  defaultShowCountEventForSelector,
  type EventFilter,
  EventTemporalZone,
  Filters,
  filterSelector,
  isSeniorSelector,
} from '../../events-slice';
import { languagesOf } from '../listing/filter-for-now';
import { categoryOptions, dates, eventForOptions, eventTypes } from './filter-options';
import { LocationSection } from './location-section';

/** Adds the user's language to the default filter. A filter that the user has applied stays as it is. */
const withOwnLanguage = (filter: EventFilter, language: QELLanguage): EventFilter => ({
  ...filter,
  sessionLanguages: languagesOf(...filter.sessionLanguages, filter.useDefaultFilter ? language : null),
});

/** Chooses "Near Me", or "All Regions" if the user's position is unknown. */
const aroundPosition = (filter: EventFilter, position: Coordinates | null): EventFilter => ({
  ...filter,
  location: {
    ...filter.location,
    ...(position
      ? { region: EventTemporalZone.NEAR_ME, lat: position.lat, lng: position.lng }
      : { region: EventTemporalZone.ALL_REGIONS }),
  },
});

const languages: readonly FilterOption<QELLanguage>[] = AvailableLanguages.map(({ code: key, text }) => ({
  key,
  text,
}));

interface EventFilterModalProps {
  /** Passed in by the modal route. */
  navigation?: ScreenNavigation;
  /** Called when the new filter is in the store. */
  onFilterUpdated: () => void;
}

export function EventFilterModal({ navigation, onFilterUpdated }: EventFilterModalProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const language = useAppSelector(getLanguage);
  const isSenior = useAppSelector(isSeniorSelector);
  const storedFilter = useAppSelector(filterSelector);
  const eventForCount = useAppSelector(defaultShowCountEventForSelector);
  const categoryCount = useAppSelector(defaultShowCountCategorySelector);
  const [filter, setFilter] = useState(() => withOwnLanguage(storedFilter, language));
  const [newestPosition] = useState(newestOnly);
  const updateTmpFilter = <Field extends keyof EventFilter>(field: Field, value: EventFilter[Field]) =>
    setFilter((it) => ({ ...it, [field]: value }));

  async function chooseNearMe() {
    const answer = await newestPosition(getCurrentLocation);
    if (answer) setFilter((it) => aroundPosition(it, answer.value));
  }
  function chooseRegion(region: EventFilter['location']['region']) {
    // The app may still be looking for the user's position. Drop that search.
    newestPosition.drop();
    if (region === EventTemporalZone.NEAR_ME) void chooseNearMe();
    else setFilter((it) => ({ ...it, location: { ...it.location, region } }));
  }

  const reset = useEffectEvent(async () => {
    const answer = await newestPosition(getCurrentLocation);
    if (answer) setFilter(aroundPosition(withOwnLanguage(buildDefaultFilter(isSenior), language), answer.value));
  });
  useLayoutEffect(() => {
    navigation?.setOptions({ headerRight: () => resetTextButton(() => void reset(), { marginRight: 15 }) });
  }, [navigation]);
  useEffect(() => newestPosition.drop, [newestPosition]);

  async function apply() {
    let applied = filter;
    if (filter.location.region === EventTemporalZone.NEAR_ME) {
      const alerts = { permissionErrorAlert: false, unableToGetLocationErrorAlert: true };
      const answer = await newestPosition(() => getCurrentLocation(alerts));
      if (!answer) return;
      applied = aroundPosition(filter, answer.value);
      setFilter(applied);
      // The filter has changed to "All Regions". Let the user see that before it is applied.
      if (!answer.value) return;
    }
    navigation?.goBack();
    logApplyFilterEvent(applied);
    dispatch(Filters.update(isSenior, { ...applied, useDefaultFilter: false }));
    onFilterUpdated();
  }

  return (
    <FilterForm theme={theme} applyLabel={EventsKeys.labelApply} apply={() => void apply()}>
      <FilterSection theme={theme}>
        <CheckboxItem
          theme={theme}
          identifier="free_event"
          label={useTranslation(EventsKeys.labelFreeEventsOnly)}
          labelWeight="semi-bold"
          selected={filter.isFreeEventsOnly}
          onSelect={() => updateTmpFilter('isFreeEventsOnly', !filter.isFreeEventsOnly)}
          testID="free_event"
        />
      </FilterSection>
      <FilterSection theme={theme} heading={EventsKeys.labelDates}>
        <RadioButtonGroup
          theme={theme}
          testID="date"
          options={dates.map(({ key, label }) => ({ key, label: translateContext(label, language) }))}
          selectedKey={filter.date}
          onSelect={(key) => {
            const option = dates.find((it) => it.key === key);
            if (option) updateTmpFilter('date', option.key);
          }}
        />
      </FilterSection>
      <LocationSection
        theme={theme}
        currentState={filter.location.region}
        onPress={chooseRegion}
        distance={filter.location.distance}
        onDrag={(distance) => setFilter((it) => ({ ...it, location: { ...it.location, distance } }))}
      />
      <CheckboxSection
        theme={theme}
        heading={EventsKeys.labelEventFor}
        options={eventForOptions(isSenior)}
        numberOfAlwaysShownItem={eventForCount}
        viewMore={EventsKeys.buttonViewMoreAgeGroups}
        viewLess={EventsKeys.labelViewLess}
        currentState={filter.eventFor}
        onPress={(key) => updateTmpFilter('eventFor', toggleArrayValue(filter.eventFor, key))}
      />
      <CheckboxSection
        theme={theme}
        heading={EventsKeys.labelEventType}
        options={eventTypes}
        currentState={filter.eventTypes}
        onPress={(key) => updateTmpFilter('eventTypes', toggleArrayValue(filter.eventTypes, key))}
      />
      <CheckboxSection
        theme={theme}
        heading={EventsKeys.labelEventCategory}
        options={categoryOptions(isSenior)}
        numberOfAlwaysShownItem={categoryCount}
        viewMore={EventsKeys.buttonViewMoreCategories}
        viewLess={EventsKeys.labelViewLess}
        currentState={filter.eventCategories}
        onPress={(key) => updateTmpFilter('eventCategories', toggleArrayValue(filter.eventCategories, key))}
      />
      {isSenior && (
        <CheckboxSection
          theme={theme}
          heading={EventsKeys.labelEventsLanguage}
          options={languages}
          currentState={filter.sessionLanguages}
          onPress={(key) => updateTmpFilter('sessionLanguages', toggleArrayValue(filter.sessionLanguages, key))}
        />
      )}
    </FilterForm>
  );
}

export default EventFilterModal;
