/*
 * Holds the fixed lists of categories, topics and audiences, and answers which topics a category
 * has and which categories a topic has. When the module loads, a loop walks the categories with
 * their nested topics and fills two maps, one for each direction. The lookup functions of the
 * exported `Category` and `Topic` just read these maps. The maps are keyed by display text such as
 * 'Public health', not by member name such as `PUBLIC_HEALTH`.
 */
import { EnumUtils, type EnumValue, enumOf } from '../core/enumerations';

// Content is classified by audience and by topic. Each topic belongs to one or more categories.

const CATEGORIES = {
  BENEFITS: 'Benefits',
  EDUCATION: 'Education',
  ENVIRONMENT: 'Environment',
  FAMILY_AND_COMMUNITY: 'Family and Community',
  FINANCES: 'Finances',
  HEALTH: 'Health',
  HERITAGE_AND_CULTURE: 'Heritage and Culture',
  HOUSING: 'Housing',
  JOBS_BUSINESS_AND_ECONOMY: 'Jobs, Business and Economy',
  PUBLIC_SAFETY_AND_SECURITY: 'Public safety and Security',
  TECHNOLOGY: 'Technology',
  TRANSPORT_AND_TRAVEL: 'Transport and Travel',
  SPORTS_AND_RECREATION: 'Sports and Recreation',
} as const;
/**
 * A union of display texts such as 'Finances', not of keys. The constant `Category` below can
 * share the name because types and values live in separate namespaces.
 */
export type Category = EnumValue<typeof CATEGORIES>;

/** All topics in order, each under its first category. */
const TOPICS = {
  BENEFITS: {
    FINANCIAL_ASSISTANCE: 'Financial assistance',
    SUBSIDIES: 'Subsidies',
    SCHEMES: 'Schemes',
    POLICIES: 'Policies',
  },
  EDUCATION: {
    SCHOOL: 'School',
    FURTHER_EDUCATION: 'Further education',
    SKILLS_TRAINING: 'Skills training',
    LIFELONG_LEARNING: 'Lifelong learning',
  },
  ENVIRONMENT: {
    POLLUTION: 'Pollution',
    FLOODING: 'Flooding',
    PUBLIC_HEALTH: 'Public health',
    RECYCLING: 'Recycling',
    ENERGY: 'Energy',
    NATURE: 'Nature',
  },
  FAMILY_AND_COMMUNITY: {
    PARENTING: 'Parenting',
    CAREGIVING: 'Caregiving',
    FOREIGN_DOMESTIC_WORKERS: 'Foreign domestic workers',
    DAY_CARE: 'Day care',
    RELATIONSHIPS: 'Relationships',
    MARRIAGE: 'Marriage',
    DEATH_AND_BEREAVEMENT: 'Death and bereavement',
    VOLUNTEERING: 'Volunteering',
    CITIZENSHIP: 'Citizenship',
    ADVANCE_DIRECTIVES: 'Advance directives',
  },
  FINANCES: {
    TAX: 'Tax',
    RVZ: 'RVZ',
    SAVINGS: 'Savings',
    FINANCIAL_PLANNING: 'Financial planning',
    INSURANCE: 'Insurance',
    INVESTMENT: 'Investment',
    LOANS: 'Loans',
    DEBT: 'Debt',
    DONATING_TO_CHARITIES: 'Donating to charities',
    CONSUMER_PROTECTION: 'Consumer protection',
    ANNUITIES: 'Annuities',
    ESTATE_PLANNING: 'Estate planning',
  },
  HEALTH: {
    HEALTH_CONDITIONS: 'Health conditions',
    WELLNESS: 'Wellness',
    IMMUNISATION: 'Immunisation',
    FITNESS: 'Fitness',
    FOOD_AND_NUTRITION: 'Food and nutrition',
    MENTAL_HEALTH: 'Mental health',
    AGEING: 'Ageing',
    QUELLARY: 'Quellary',
    PREGNANCY: 'Pregnancy',
    PRE_PREGNANCY: 'Pre-pregnancy',
    POST_PREGNANCY: 'Post pregnancy',
  },
  HERITAGE_AND_CULTURE: {
    ARTS: 'Arts',
    CULTURE: 'Culture',
    HISTORY: 'History',
  },
  HOUSING: {
    BUYING_A_HOME: 'Buying a home',
    RENTING_A_HOME: 'Renting a home',
    SELLING_YOUR_HOME: 'Selling your home',
    UTILITIES: 'Utilities',
    MUNICIPAL_ISSUES: 'Municipal issues',
    PETS: 'Pets',
  },
  JOBS_BUSINESS_AND_ECONOMY: {
    FINDING_A_JOB: 'Finding a job',
    CAREER: 'Career',
    WORKPLACE_SAFETY_AND_HEALTH: 'Workplace safety and health',
    LEAVE: 'Leave',
    RETIREMENT: 'Retirement',
    SELF_EMPLOYED: 'Self employed',
    EMPLOYING_PEOPLE: 'Employing people',
    FOREIGN_WORKERS: 'Foreign workers',
    SMALL_BUSINESS: 'Small business',
    BUSINESS_LICENSES: 'Business licences',
  },
  PUBLIC_SAFETY_AND_SECURITY: {
    EMERGENCY_SERVICES: 'Emergency services',
    POLICE_ESERVICES: 'Police e-services',
    SCAMS_AND_FRAUD: 'Scams and fraud',
    NATIONAL_SERVICE: 'National Service',
    NATIONAL_SECURITY: 'National security',
    CYBER_SECURITY: 'Cyber security',
    SENTRAVO: 'Sentravo',
  },
  TECHNOLOGY: {
    BRIGHTFOLD: 'Brightfold',
    ONLINE_SAFETY: 'Online safety',
    PERSONAL_DATA_PROTECTION: 'Personal data protection',
    DIGITAL_LITERACY: 'Digital literacy',
    ROBOTICS: 'Robotics',
  },
  TRANSPORT_AND_TRAVEL: {
    PUBLIC_TRANSPORT: 'Public transport',
    OWNING_A_VEHICLE: 'Owning a vehicle',
    PARKING: 'Parking',
    DRIVING_LICENSE: 'Driving licence',
    TRAFFIC: 'Traffic',
    PERSONAL_MOBILITY_DEVICES: 'Personal mobility devices',
    PASSPORT_AND_VISAS: 'Passport and visas',
    TRAVEL: 'Travel',
  },
  SPORTS_AND_RECREATION: {
    ADVENTURE_SPORTS: 'Adventure sports',
    BALL_SPORTS: 'Ball sports',
    ENDURANCE_SPORTS: 'Endurance sports',
    MARTIAL_ARTS: 'Martial arts',
    RACKET_SPORTS: 'Racket sports',
    TARGET_SPORTS: 'Target sports',
    WATER_SPORTS: 'Water sports',
    GAMES: 'Games',
    CRAFTS_AND_HOBBIES: 'Crafts and hobbies',
    OUTDOOR_RECREATION: 'Outdoor recreation',
  },
} as const;

/**
 * One flat list, as the `Topic` enumeration has no nesting. The spreads are written out by hand,
 * so a new group in `TOPICS` needs its own line here. Keys must be unique across groups, because a
 * later spread overwrites an equal key of an earlier one.
 */
const ALL_TOPICS = {
  ...TOPICS.BENEFITS,
  ...TOPICS.EDUCATION,
  ...TOPICS.ENVIRONMENT,
  ...TOPICS.FAMILY_AND_COMMUNITY,
  ...TOPICS.FINANCES,
  ...TOPICS.HEALTH,
  ...TOPICS.HERITAGE_AND_CULTURE,
  ...TOPICS.HOUSING,
  ...TOPICS.JOBS_BUSINESS_AND_ECONOMY,
  ...TOPICS.PUBLIC_SAFETY_AND_SECURITY,
  ...TOPICS.TECHNOLOGY,
  ...TOPICS.TRANSPORT_AND_TRAVEL,
  ...TOPICS.SPORTS_AND_RECREATION,
} as const;
export type Topic = EnumValue<typeof ALL_TOPICS>;

/**
 * The first category follows from the topic's place in `TOPICS`, so only additional ones belong
 * here. Repeating the first would put the topic into that category's list twice.
 */
const FURTHER_CATEGORIES: { readonly [T in Topic]?: readonly Category[] } = {
  [ALL_TOPICS.FITNESS]: [CATEGORIES.SPORTS_AND_RECREATION],
};

const categoriesByTopic = new Map<string, readonly Category[]>();
/**
 * The lists must exist before the loop starts, because a topic can go to a category that the loop
 * hasn't reached: 'Fitness' is added to 'Sports and Recreation' while the loop is still at
 * `HEALTH`.
 */
const topicsByCategory = new Map<string, Topic[]>(Object.values(CATEGORIES).map((category) => [category, []]));

// Each name indexes both `CATEGORIES` and `TOPICS`, so their keys must match. A category without a
// group would make `Object.values` throw while the module loads.
for (const name of EnumUtils.keysFunc(CATEGORIES)()) {
  const topics: Topic[] = Object.values(TOPICS[name]);
  for (const topic of topics) {
    // The group's own category comes first. 'Fitness' gets ['Health', 'Sports and Recreation'],
    // 'Wellness' just ['Health'].
    const categories = [CATEGORIES[name], ...(FURTHER_CATEGORIES[topic] ?? [])];
    // Topic texts must be unique too: if two groups had the same text, the later group would
    // replace the categories stored by the earlier one.
    categoriesByTopic.set(topic, categories);
    // Topics keep the order of the loop, so 'Fitness' stands before 'Adventure sports' in 'Sports
    // and Recreation'. The `?.` is there for the return type of `get`; each category received its
    // list above.
    for (const category of categories) topicsByCategory.get(category)?.push(topic);
  }
}

export const Category = enumOf(CATEGORIES, () => ({
  // Takes any string and returns undefined if it isn't a category. Case counts, so 'benefits'
  // finds nothing. The result is the stored list itself, read-only by type alone.
  getTopicsOf: (category: string): readonly Topic[] | undefined => topicsByCategory.get(category),
}));

export const Topic = enumOf(ALL_TOPICS, () => ({
  getCategoriesOf: (topic: string): readonly Category[] | undefined => categoriesByTopic.get(topic),
}));

export const TargetAudience = enumOf({
  NEWBORNS: 'Newborns',
  BABIES: 'Babies',
  TODDLERS: 'Toddlers',
  YOUNG_CHILDREN: 'Young children',
  CHILDREN: 'Children',
  TEENAGERS: 'Teenagers',
  YOUNG_ADULTS: 'Young adults',
  ADULTS: 'Adults',
  SENIORS: 'Seniors',
  PARENTS: 'Parents',
  PARENT_AND_CHILD: 'Parent and child',
  FAMILIES: 'Families',
  PARENTS_TO_BE: 'Parents-to-be',
});
export type TargetAudience = EnumValue<typeof TargetAudience>;
