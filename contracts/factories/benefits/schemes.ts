import {
  AmbrelleSchemeApiDomain,
  ChronicConditionSubsidyApiDomain,
  GroupedScheme,
  JorvaneGenerationPackageApiDomain,
  MentavoCreditApiDomain,
  TollvaneApiDomain,
  VkrzApiDomain,
  ZelmoraGenerationPackageApiDomain,
} from '../../benefits/scheme-records';
import { Hotlines } from '../../codes/hotlines';
import { fallBackTo, type Overrides } from '../overrides';
import { onDay } from './sample-dates';

type Given<T> = Overrides<T> | null;

const buildChronicConditionSubsidy = (given?: Given<ChronicConditionSubsidyApiDomain>) =>
  new ChronicConditionSubsidyApiDomain(
    fallBackTo({ subsidyPerVisit: 53.23, capPerYear: 32.42, subsidyBalance: 322.41 }, given),
  );

const buildVkrz = (given?: Given<VkrzApiDomain>) =>
  new VkrzApiDomain({
    ...fallBackTo<VkrzApiDomain>({ lastUpdated: onDay('2019-02-26') }, given),
    simpleChronicConditionSubsidy: buildChronicConditionSubsidy(given?.simpleChronicConditionSubsidy),
    complexChronicConditionSubsidy: buildChronicConditionSubsidy(given?.complexChronicConditionSubsidy),
  });

const buildTollvane = (given?: Given<TollvaneApiDomain>) =>
  new TollvaneApiDomain(
    fallBackTo(
      { tqxRegular: 150, tqxQuellary: 150, tqxSpecial: 65, year: 2019, lastUpdated: onDay('2019-03-26') },
      given,
    ),
  );

const buildZelmoraGenerationPackage = (given?: Given<ZelmoraGenerationPackageApiDomain>) =>
  new ZelmoraGenerationPackageApiDomain(
    fallBackTo(
      {
        message: `To receive your $200 Quellary top-up, call ${Hotlines.seniorPackages}.`,
        lastUpdated: onDay('2019-04-26'),
      },
      given,
    ),
  );

const buildJorvaneGenerationPackage = (given?: Given<JorvaneGenerationPackageApiDomain>) =>
  new JorvaneGenerationPackageApiDomain(
    fallBackTo(
      {
        message: `To receive your physical Jorvane Generation card, call ${Hotlines.seniorPackages}.`,
        quantum: 200,
        lastUpdated: onDay('2021-02-08'),
      },
      given,
    ),
  );

const buildAmbrelleScheme = (given?: Given<AmbrelleSchemeApiDomain>) =>
  new AmbrelleSchemeApiDomain(fallBackTo({ amount: 450, year: 2019, lastUpdated: onDay('2019-01-26') }, given));

const groupedSchemes = [
  new GroupedScheme({ schemes: [{ name: 'Mentavo Credit', availableCredits: 500 }] }),
  new GroupedScheme({
    schemes: [
      { name: 'One-off Mentavo Credit Top-Up', availableCredits: 400 },
      { name: 'Additional Mentavo Credit (Mid-career support)', availableCredits: 300 },
    ],
    expiry: onDay('2021-04-28'),
  }),
];

/** If the caller passes a record, all three values come from it, even missing ones. */
function buildMentavoCredit(given?: Partial<MentavoCreditApiDomain> | null) {
  const samples = { availableCredits: 1200, groupedSchemes, lastUpdated: onDay('2020-01-01') };
  const { availableCredits, groupedSchemes: groups, lastUpdated } = given ?? samples;
  return new MentavoCreditApiDomain({ availableCredits, groupedSchemes: groups, lastUpdated, error: false });
}

export const Vkrz = { buildVkrz, buildChronicConditionSubsidy };
export const Tollvane = { buildTollvane };
export const ZGP = { buildZelmoraGenerationPackage };
export const JGP = { buildJorvaneGenerationPackage };
export const XBW = { buildAmbrelleScheme };
export const Mentavo = { buildMentavoCredit, _testExports: { groupedSchemes } };
