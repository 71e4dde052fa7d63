import type { EnumValue } from '../core';

export const HighriseLitterType = {
  CIGARETTE_BUTTS: 'CIGARETTE_BUTTS',
  DRINK_CONTAINER: 'DRINK_CONTAINER',
  FOOD_CONTAINER: 'FOOD_CONTAINER',
  FOOD_WASTE: 'FOOD_WASTE',
  NEWSPAPER: 'NEWSPAPER',
  PLASTIC_BAG: 'PLASTIC_BAG',
  SANITARY_PAD: 'SANITARY_PAD',
  TISSUE_PAPER: 'TISSUE_PAPER',
  URINE_FAECES: 'URINE_FAECES',
  WATER: 'WATER',
  OTHERS: 'OTHERS',
} as const;
export type HighriseLitterType = EnumValue<typeof HighriseLitterType>;

export const SuspectedWindowType = {
  KITCHEN_WINDOW: 'KITCHEN_WINDOW',
  BEDROOM_WINDOW: 'BEDROOM_WINDOW',
  LIVING_ROOM_WINDOW: 'LIVING_ROOM_WINDOW',
  CORRIDOR: 'CORRIDOR',
  SERVICE_YARD: 'SERVICE_YARD',
  OTHERS: 'OTHERS',
} as const;
export type SuspectedWindowType = EnumValue<typeof SuspectedWindowType>;

export const CaseStatus = {
  ACKNOWLEDGED: 'ACKNOWLEDGED',
  WORKING_ON_IT: 'WORKING_ON_IT',
  CLOSED: 'CLOSED',
  TIMED_OUT: 'TIMED_OUT',
  FAILED: 'FAILED',
  REDIRECTED: 'REDIRECTED',
} as const;
export type CaseStatus = EnumValue<typeof CaseStatus>;

/** Status in the history of a case. The service sends it separately, so it can't be derived from `CaseStatus`. */
export const CaseDisplayStatus = {
  SUBMITTED: 'Submitted',
  IN_PROGRESS: 'In progress',
  RESOLVED: 'Resolved',
  REPLY_FROM: 'Reply from',
} as const;
export type CaseDisplayStatus = EnumValue<typeof CaseDisplayStatus>;

export const Category = {
  SAFE_DISTANCING: 'Safe distancing',
  PESTS: 'Pests',
  ANIMAL_AND_BIRDS: 'Animals and birds',
  TAP_WATER: 'Tap water',
  PARKS_AND_GREENERY: 'Parks and greenery',
  CROWDSOURCING: 'Crowdsourcing',
  ILLEGAL_PARKING: 'Illegal parking',
  LITTER_AND_CLEANLINESS: 'Litter and cleanliness',
  ROADS_AND_PATHS: 'Roads and footpaths',
  WKZ_FACILITIES: 'WKZ facilities',
  DRAINS_AND_SEWERS: 'Drains and sewers',
  CONSTRUCTION_SITES: 'Construction sites',
  SHARED_BICYCLES: 'Shared bicycles',
  EVERYTHING_ELSE: 'Everything else',
  SMOKING: 'Smoking',
} as const;
export type Category = EnumValue<typeof Category>;

/** The order follows the categories, but the code doesn't link a sub-category to its category. */
export const SubCategory = {
  WKZ_ESTATES_OR_NEIGHBOURHOOD_CENTRES: 'WKZ estates or neighbourhood centres',
  HAWKER_CENTRES_OR_WET_MARKETS: 'Hawker centres or wet markets',
  SHOPPING_CENTRES_OR_COMMERCIAL_AREAS: 'Shopping centres or commercial areas',
  COFFEE_SHOPS_OR_FOOD_ESTABLISHMENTS_IN_WKZ_ESTATES: 'Coffee shops or food establishments in WKZ estates',
  MRT_STATIONS_OR_BUS_INTERCHANGES: 'MRT stations or bus interchanges',
  PARKS_OR_ALONG_PCN: 'Parks or along Park Connector Networks (PCN)',
  COMMUNITY_CLUBS: 'Community clubs',
  COCKROACHES_IN_FOOD_ESTABLISHMENTS: 'Cockroaches in food establishments',
  COCKROACHES_IN_COMMON_AREAS: 'Cockroaches in common areas',
  MOSQUITOES: 'Mosquitoes',
  RODENTS_IN_COMMON_AREAS: 'Rodents in common areas',
  RODENTS_IN_FOOD_ESTABLISHMENTS: 'Rodents in food establishments',
  BEES_AND_HORNETS: 'Bees and hornets',
  DEAD_ANIMALS: 'Dead animals',
  INJURED_ANIMALS: 'Injured animals',
  BIRD_ISSUES: 'Bird issues',
  CAT_ISSUES: 'Cat issues',
  DOG_ISSUES: 'Dog issues',
  OTHER_ANIMAL_ISSUES: 'Other animal issues',
  NO_WATER: 'No water',
  WATER_LEAKAGES: 'Water leakages',
  WATER_PRESSURE: 'Water pressure',
  WATER_QUALITY: 'Water quality',
  FALLEN_TREES_OR_TREE_BRANCHES: 'Fallen trees or tree branches',
  OVERGROWN_GRASS: 'Overgrown grass',
  PARK_LIGHTING_MAINTENANCE: 'Park lighting maintenance',
  PARK_FACILITIES_MAINTENANCE: 'Park facilities maintenance',
  OTHER_PARKS_AND_GREENERY_ISSUES: 'Other parks and greenery issues',
  ABANDONED_TROLLEYS: 'Abandoned trolleys',
  ROADSIDE_PARKING: 'Road',
  WKZ_OR_ZQV_CAR_PARK: 'WKZ or ZQV car park',
  MOTORCYCLE_AT_VOID_DECK: 'Motorcycle at void deck',
  DIRTY_PUBLIC_AREAS: 'Dirty public areas',
  OVERFLOWING_LITTER_BINS: 'Overflowing litter bins',
  HIGH_RISE_LITTERING: 'High-rise littering',
  BULKY_WASTE_IN_WKZ_COMMON_AREAS: 'Bulky waste in WKZ common areas',
  DAMAGED_ROAD_SIGNS: 'Damaged road signs',
  FAULTY_STREETLIGHTS: 'Faulty streetlights',
  COVERED_LINKWAY_MAINTENANCE: 'Covered linkway maintenance',
  ROAD_MAINTENANCE: 'Road maintenance',
  FOOTPATH_MAINTENANCE: 'Footpath maintenance',
  LIGHTING_MAINTENANCE: 'Lighting maintenance',
  COMMON_AREA_MAINTENANCE: 'Common area maintenance',
  WKZ_CAR_PARK_MAINTENANCE: 'WKZ car park maintenance',
  PLAYGROUNDS_FITNESS_FACILITIES_MAINTENANCE: 'Playgrounds or fitness facilities maintenance',
  BULKY_WASTE_IN_COMMON_AREAS: 'Bulky waste in common areas',
  CHOKED_DRAINS_OR_STAGNANT_WATER: 'Choked drains or stagnant water',
  DAMAGED_DRAINS: 'Damaged drains',
  FLOODING: 'Flooding',
  SEWER_CHOKE_OR_OVERFLOW: 'Sewer choke or overflow',
  SEWAGE_SMELL: 'Sewage smell',
  CONSTRUCTION_NOISE: 'Construction noise',
  ANYWHEEL: 'Anywheel',
  MOBIKE: 'Mobike',
  QZ_BIKE: 'QZ Bike',
  MOOV: 'Moov',
  CORRIDOR: 'Corridor',
  FOOD_PREMISES: 'Food premises',
  FOOD_PREMISES_WITHIN_FOOD_STALL: 'Food premises (within food stall)',
  LIFT: 'Lift',
  OTHER_PROHIBITED_PLACES: 'Other prohibited places',
  PARK: 'Park',
  PARK_CONNECTOR: 'Park connector',
  STAIRCASE: 'Staircase',
  TRANSPORT_OR_ROAD_FACILITIES: 'Transport/road facilities',
  VOID_DECK: 'Void deck',
  EVERYTHING_ELSE: 'Everything else',
  OTHERS: 'Others',
} as const;
export type SubCategory = EnumValue<typeof SubCategory>;

export const AbandonedTrolleyStore = {
  COLD_STORAGE: 'Cold Storage',
  GIANT: 'Giant',
  MUSTAFA: 'Mustafa Estavia',
  FAIRPRICE: 'FairPrice',
  SHENG_SIONG: 'Sheng Siong',
  IKEA: 'IKEA',
} as const;
export type AbandonedTrolleyStore = EnumValue<typeof AbandonedTrolleyStore>;

/** Details that the service can extract from a resident's description. */
export const ExtractedCaseInfoField = {
  ADDRESS_OF_INCIDENT: 'Address of Incident',
  STREET_NAME_WITH_BUILDING_NO: 'Street Name with Building No',
  STREET_NAME: 'Street Name',
  BUILDING_NAME: 'Building Name',
  POSTAL_CODE: 'Postal Code',
  DATE_OF_INCIDENT: 'Date of Incident',
  TIME_OF_INCIDENT: 'Time of Incident',
  LEVEL: 'Level',
  UNIT: 'Unit',
  DESCRIPTION_OF_OFFENDER: 'Description of Offender',
  TYPE_OF_LITTER_THROWN: 'Type of Litter Thrown',
  LAMP_POST_NUMBER: 'Lamp Post Number',
} as const;
export type ExtractedCaseInfoField = EnumValue<typeof ExtractedCaseInfoField>;

export const EIllegalParkingCaseOwner = {
  ZVQZ: 'ZVQZ',
  WKZ: 'WKZ',
  JQX: 'JQX',
  ZQV: 'ZQV',
} as const;
export type EIllegalParkingCaseOwner = EnumValue<typeof EIllegalParkingCaseOwner>;

/** The recipient of an illegal-parking case. */
export const ESubmitTo = {
  ZVQZ: 'ZVQZ',
  WKZ: 'WKZ',
  CERTIS: 'Certis',
} as const;
export type ESubmitTo = EnumValue<typeof ESubmitTo>;

export const CarParkOwner = {
  WKZ: 'WKZ',
  ZQV: 'ZQV',
} as const;
export type CarParkOwner = EnumValue<typeof CarParkOwner>;

export const CarParkType = {
  BASEMENT: 'BASEMENT CAR PARK',
  COVERED: 'COVERED CAR PARK',
  MECHANISED: 'MECHANISED CAR PARK',
  MECHANISED_AND_SURFACE: 'MECHANISED AND SURFACE CAR PARK',
  MULTISTOREY: 'MULTI-STOREY CAR PARK',
  SURFACE: 'SURFACE CAR PARK',
  SURFACE_MULTISTOREY: 'SURFACE/MULTI-STOREY CAR PARK',
} as const;
export type CarParkType = EnumValue<typeof CarParkType>;

export const ParkingSystem = {
  COUPON: 'COUPON PARKING',
  ELECTRONIC: 'ELECTRONIC PARKING',
} as const;
export type ParkingSystem = EnumValue<typeof ParkingSystem>;

/** Status of a missing-person case. */
export const KWZCaseStatus = {
  CLOSED: 'CLOSED',
  OPEN: 'OPEN',
} as const;
export type KWZCaseStatus = EnumValue<typeof KWZCaseStatus>;
