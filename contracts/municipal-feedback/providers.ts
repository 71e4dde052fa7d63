/*
 * Holds the codes and names of organisations and builds two lookup tables from them. The name
 * tables are grouped by provider type and hasK540, so the table in which a code stands decides
 * what ProviderCodeInfo says about it. All of them are also merged into providerNames, which
 * supplies the codes for the ProviderCode type and constant. Both exported lookups are filled
 * once, when the module loads, then frozen, and they have no prototype.
 */
import type { EnumValue } from '../core';

// These organisations are invented. The real table comes from the case service.

const townCouncils = {
  AHTC: 'Alder Hill Town Council',
  BPTC: 'Beech Park Town Council',
  DVTC: 'Dorvane Town Council',
  FBTC: 'Ferry Bank Town Council',
  HWTC: 'Harrowin Town Council',
  KBNTC: 'Kestral Bay Town Council',
  KBSTC: 'Kestral Bay Town Council',
  LGTC: 'Lantern Green Town Council',
  LBTC: 'Lumbray Town Council',
  MVTC: 'Miravon Town Council',
  MLTC: 'Mill Lane Town Council',
  OPTC: 'Orchard Park Town Council',
  PQTC: 'Pilot Quay Town Council',
  QPTC: 'Quarry Park Town Council',
  RETC: 'Reed End Town Council',
  SMTC: 'Salt Market Town Council',
  TRTC: 'Tarn Road Town Council',
  UHTC: 'Upper Harrowin Town Council',
  WSTC: 'Weir Side Town Council',
} as const;

/** `hasK540` is true for these agencies, as for the town councils. */
const connectedAgencies = {
  WKZ: 'Public Housing Board',
  JQX: 'Land Transport Authority of Estavia',
  ZQV: 'Town Planning Authority',
  BFB: 'Bridges and Ferries Board',
  PPPB: 'Parks, Ponds and Promenades Board',
  PBB: 'Public Baths Board',
  BHA: 'Building Heights Authority',
  CTA: 'Canal Traffic Authority',
  CSA: 'Clear Skies Authority',
  DWA: 'Drinking Water Authority',
  NMA: 'Night Market Authority',
  RDA: 'River Dredging Agency',
  WBC: 'Wild Birds Council',
} as const;

/**
 * Separate from the agencies because the provider type differs. hasK540 is true here as well.
 */
const operators = { IFO: 'Integrated Facilities Operator' } as const;

/**
 * hasK540 is false for these codes. connectedAgencies has the same provider type, so moving a code
 * between the two tables changes just this flag. Spelling matters: JXQ here and JQX above are
 * different providers, and SkyWx has lower-case letters, so converting input to upper case would
 * miss it. PPB shares its name with PPPB above, but the flags differ.
 */
const otherAgencies = {
  MAM: 'Ministry of Arts and Memory',
  MFN: 'Ministry of Families and Neighbours',
  MFF: 'Ministry of Foreign Friendship',
  MFW: 'Ministry of Forests and Waters',
  MHT: 'Ministry of Harbours and Trade',
  MHC: 'Ministry of Healing and Care',
  MHS: 'Ministry of Homes and Streets',
  MIC: 'Ministry of Islands and Coasts',
  MJP: 'Ministry of Justice and Peace',
  MLP: 'Ministry of Learning and Play',
  MLS: 'Ministry of Letters and Signals',
  MRR: 'Ministry of Roads and Railways',
  MSR: 'Ministry of Safety and Rescue',
  MTT: 'Ministry of Treasury and Tolls',
  MWC: 'Ministry of Work and Crafts',
  BCBPT: 'Board of Clocks, Bells and Public Time',
  BDPQ: 'Board of Docks, Piers and Quays',
  COMB: 'Co-operative Mills Board',
  HIB: 'Harvest Insurance Board',
  LFB: 'Lantern Festival Board',
  MSB: 'Market Stalls Board',
  OGB: "Orchard Growers' Board",
  SSB: 'Salt and Spice Board',
  TPB: 'Tidal Power Board',
  TSB: 'Toy Safety Board',
  TLRB: 'Travelling Library & Reading Board',
  VHB: 'Village Halls Board',
  ALA: 'Airship Landing Authority',
  AIGH: 'Authority for Inns and Guest Houses',
  ASBTL: 'Authority for Safe Bridges, Tunnels and Lifts',
  FPA: 'Fair Prices Authority',
  RLA: 'Reef and Lagoon Authority',
  COSS: 'Council for Old Songs and Stories',
  CTYSS: 'Council for Teachers of Young Sea Scouts',
  EAC: "Elders' Advice Council",
  FMC: 'Folk Music Council',
  HRC: 'Herbal Remedies Council',
  LWGC: "Long Wall Guardians' Council",
  PLC: 'Plain Language Council',
  PTC: 'Puppet Theatre Council',
  SFNC: 'Sea Fisheries and Nets Council',
  YIC: "Young Inventors' Council",
  ALTS: 'Agency for Lifelong Trade Skills',
  DPA: 'Digital Post Agency',
  LPA: 'Lost Property Agency',
  MSA: 'Maps and Soundings Agency',
  MRWA: 'Mountain Rescue and Weather Agency',
  SSA: 'Seed Storage Agency',
  SWA: 'Small Workshops Agency',
  WSA: 'Wind and Sun Agency',
  CCAOV: 'Commission for the Care of Ancient Orchard Villages',
  CFRL: 'Commission on Fair Rents and Leases',
  ERC: 'Election Rolls Commission',
  HSC: 'Honest Scales Commission',
  PBC: 'Public Benches Commission',
  SLC: 'Sealed Letters Commission',
  SNC: 'Street Names Commission',
  CFM: 'Court of Family Matters',
  CSTC: 'Court of Small Trade Claims',
  CTW: 'Court of Tides and Wrecks',
  LC: 'Land Court',
  LTC: 'Lower Town Court',
  UTC: 'Upper Town Court',
  DP: 'Dorvane Polytechnic',
  HP: 'Harrowin Polytechnic',
  KBP: 'Kestral Bay Polytechnic',
  LP: 'Lumbray Polytechnic',
  MP: 'Miravon Polytechnic',
  OSHM: 'Office of State Honours and Medals',
  OCS: "Office of the Chancellor's Seal",
  SAAO: 'State Actuaries and Assessors Office',
  SPO: "State Printers' Office",
  FKA: 'Forest Keepers Agency',
  HPA: 'Harbour Pilots Authority',
  LRE: 'Land Registry of Estavia',
  LALB: 'Lanterns and Lighthouses Board',
  LUMENA: 'Lumena',
  MTC: 'Museum Trustees Council',
  NVA: 'National Venture Agency',
  SKB: 'Seedbank Keepers Board',
  SkyWx: 'Sky and Weather Office',
  TOC: 'Tide Operations Centre',
  WGC: "Weavers' Guild Council",
  PPB: 'Parks, Ponds and Promenades Board',
  AGB: 'Allotment Gardens Board',
  BKB: "Beekeepers' Board",
  FSO: 'Footpaths and Stairs Office',
  JXQ: 'Health Board',
  NQHO: 'Noise and Quiet Hours Office',
  RVZ: 'Retirement Fund',
  SLB: 'Street Lamps Board',
} as const;

/** Supermarkets whose abandoned trolleys are reported. */
const supermarkets = {
  CS: 'Cold Storage',
  GNT: 'Giant',
  MST: 'Mustafa Estavia',
  FP: 'FairPrice',
  SS: 'Sheng Siong',
} as const;

/**
 * A code must be unique across the tables: with a duplicate, the later spread replaces the earlier
 * name, and ProviderCodeInfo, merged in the same order, would also keep the later entry. Add a new
 * table in both places. The compiler wouldn't notice its absence from ProviderCodeInfo, because
 * the merged value there has the type any.
 */
const providerNames = {
  ...townCouncils,
  ...connectedAgencies,
  ...operators,
  ...otherAgencies,
  ...supermarkets,
} as const;
/**
 * Derived from the merged keys, so a new code extends the type by itself. The constant below has
 * the same name, and one import brings in both.
 */
export type ProviderCode = keyof typeof providerNames;

/** Maps each code to itself. */
export const ProviderCode: { readonly [C in ProviderCode]: C } = Object.freeze(
  Object.assign(Object.create(null), Object.fromEntries(Object.keys(providerNames).map((code) => [code, code]))),
);

export const ProviderValue = { TOWN_COUNCIL: 'town council', AGENCY: 'agency', OPERATOR: 'operator' } as const;
export type ProviderValue = EnumValue<typeof ProviderValue>;

interface Provider {
  /** Different providers can have the same name. */
  readonly providerName: string;
  /**
   * Supermarkets count as agency too, so this value alone doesn't set them apart from ministries.
   */
  readonly providerType: ProviderValue;
  readonly hasK540: boolean;
}

/**
 * Gives all codes of one table the same type and flag. WKZ, for example, gets the name Public
 * Housing Board, the type agency and hasK540 true. Entries are frozen one by one because the
 * Object.freeze around the finished table doesn't reach the objects inside it.
 */
const providers = (names: Readonly<Record<string, string>>, providerType: ProviderValue, hasK540: boolean) =>
  Object.fromEntries(
    Object.entries(names).map(([code, providerName]): [string, Provider] => [
      code,
      Object.freeze({ providerName, providerType, hasK540 }),
    ]),
  );

/** Also safe for lookups with received strings: an unknown code returns undefined. */
export const ProviderCodeInfo: Readonly<Record<ProviderCode, Provider>> & {
  readonly [text: string]: Provider | undefined;
} = Object.freeze(
  Object.assign(
    Object.create(null),
    providers(townCouncils, 'town council', true),
    providers(connectedAgencies, 'agency', true),
    providers(operators, 'operator', true),
    providers({ ...otherAgencies, ...supermarkets }, 'agency', false),
  ),
);
