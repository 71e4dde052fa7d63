import { Category } from '@contracts/content/classification';
import { ContentEventType, type EventAreaZone } from '@contracts/content/content-enumerations';
import { FamiliesAgeGroupFilterOptions as EventFor } from '@/content/age-group-filter';
import type { FilterOption } from '@/content/filter-section';
import { EventsKeys } from '@/i18n/translation-keys';
import { DateSection, type EventTemporalZone } from '../../events-slice';

export const dates = [
  { key: DateSection.ANY_DAY, label: EventsKeys.labelAnyDay },
  { key: DateSection.TODAY, label: EventsKeys.labelToday },
  { key: DateSection.TOMORROW, label: EventsKeys.labelTomorrow },
  { key: DateSection.THIS_WEEKEND, label: EventsKeys.labelThisWeekend },
] as const satisfies readonly FilterOption<DateSection>[];

/** Translation keys of the regions. */
export const labelMapping: Readonly<Record<EventTemporalZone | EventAreaZone, string>> = {
  'Near Me': EventsKeys.labelNearMe,
  'All Regions': EventsKeys.labelAllRegions,
  Central: EventsKeys.labelCentral,
  West: EventsKeys.labelWest,
  East: EventsKeys.labelEast,
  North: EventsKeys.labelNorth,
  'North-East': EventsKeys.labelNorthEast,
};

const groups: readonly FilterOption<EventFor>[] = [
  { key: EventFor.Families, text: 'Families' },
  { key: EventFor.ParentsToBe, text: 'Parents-to-be' },
  { key: EventFor.ParentAndChild, text: 'Parent and child' },
];

/** From the youngest to the oldest. */
const ages: readonly FilterOption<EventFor>[] = [
  {
    key: EventFor.NewbornsToToddlers,
    label: EventsKeys.labelToddlers,
    subLabel: EventsKeys.labelAgeGroupToddlers,
  },
  { key: EventFor.Children, label: EventsKeys.labelChildren, subLabel: EventsKeys.labelAgeGroupChildren },
  { key: EventFor.Youth, label: EventsKeys.labelYouth, subLabel: EventsKeys.labelAgeGroupYouth },
  { key: EventFor.Adults, label: EventsKeys.labelAdults, subLabel: EventsKeys.labelAgeGroupAdults },
  { key: EventFor.Seniors, label: EventsKeys.labelSeniors, subLabel: EventsKeys.labelAgeGroupSeniors },
];

export const eventForOptions = (forSenior: boolean): readonly FilterOption<EventFor>[] =>
  forSenior ? [...ages].reverse() : [...groups, ...ages];

export const eventTypes: readonly FilterOption<ContentEventType>[] = [
  { key: ContentEventType.ACTIVITY, label: EventsKeys.labelActivity, subLabel: EventsKeys.labelActivityEg },
  { key: ContentEventType.COMPETITION, label: EventsKeys.labelCompetition },
  { key: ContentEventType.COURSE, label: EventsKeys.labelCourses, subLabel: EventsKeys.labelCoursesEg },
  { key: ContentEventType.EXHIBITION, label: EventsKeys.labelExhibition },
  { key: ContentEventType.PERFORMANCE, label: EventsKeys.labelPerformance },
  { key: ContentEventType.HEALTH_SCREENING, label: EventsKeys.labelHealthScreening },
];

const benefits = { key: Category.BENEFITS, label: EventsKeys.labelBenefits };
const education = { key: Category.EDUCATION, label: EventsKeys.labelEducation };
const environment = { key: Category.ENVIRONMENT, label: EventsKeys.labelEnvironment };
const community = { key: Category.FAMILY_AND_COMMUNITY, label: EventsKeys.labelFamilyCommunity };
const finances = { key: Category.FINANCES, label: EventsKeys.labelFinances };
const health = { key: Category.HEALTH, label: EventsKeys.labelHealth };
const heritage = { key: Category.HERITAGE_AND_CULTURE, label: EventsKeys.labelHeritageCulture };
const safety = { key: Category.PUBLIC_SAFETY_AND_SECURITY, label: EventsKeys.labelPublicSafetySecurity };
const sports = { key: Category.SPORTS_AND_RECREATION, label: EventsKeys.labelSportsRecreation };
const technology = { key: Category.TECHNOLOGY, label: EventsKeys.labelTechnology };
const transport = { key: Category.TRANSPORT_AND_TRAVEL, label: EventsKeys.labelTransportTravel };

export const categoryOptions = (forSenior: boolean): readonly FilterOption<Category>[] =>
  forSenior
    ? [education, environment, community, finances, health, safety, technology, transport, sports]
    : [benefits, education, environment, community, finances, health, heritage, technology, sports];
