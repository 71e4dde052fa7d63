/*
 * Describes how newborn children travel between client and service: their notifications are
 * fetched, the race choices are fetched, and the parents' names and races are saved. The same
 * child has a different record at each stage, with enlb as the field common to them. Some rules
 * span several fields: the script of an ethnic name sets its permitted characters and length, and
 * also decides whether a Hanyu Pinyin name may be present.
 */
import { RecordiaRaceCode, RecordiaSexCode } from '../codes';
import {
  ApiRecord,
  ArrayNotEmpty,
  Is,
  IsArray,
  IsDateOnly,
  IsEnum,
  IsNumber,
  IsOptional,
  IsPlainText,
  IsString,
  IsTimeOnly,
  isString,
  ListOf,
  Regex,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
  when,
} from '../core';
import { basePath, ofApplication } from './application-routes';
import { BRConstants } from './br-constants';
import { PersonName } from './field-rules';
import { EBREthnicLanguage } from './record-enumerations';
import { SectionSave } from './section-save';

/**
 * The key type unknown lets the lookup take a language that hasn't been validated yet. A language
 * without an entry makes its name invalid, so a new member of EBREthnicLanguage also needs a row
 * here.
 */
const ethnicNameRules = new Map<unknown, { regExp: RegExp; maxLength: number }>([
  [
    EBREthnicLanguage.CHINESE,
    { regExp: Regex.CHINESE_CHARS, maxLength: BRConstants.CHILD_ETHNIC_NAME_CHINESE_MAX_LENGTH },
  ],
  [EBREthnicLanguage.JAWI, { regExp: Regex.JAWI_CHARS, maxLength: BRConstants.CHILD_ETHNIC_NAME_JAWI_MAX_LENGTH }],
  [EBREthnicLanguage.TAMIL, { regExp: Regex.TAMIL_CHARS, maxLength: BRConstants.CHILD_ETHNIC_NAME_TAMIL_MAX_LENGTH }],
]);

/** A child's name in Chinese, Jawi or Tamil script. */
export class BREthnicName extends ApiRecord<BREthnicName> {
  @Is({
    condition: async (name, args) => {
      // The name is judged by its sibling language: with JAWI, Regex.JAWI_CHARS and the Jawi
      // length limit apply. If the language is missing or unknown, rules is undefined and the name
      // fails along with the language.
      const rules = ethnicNameRules.get(args.object.language);
      return rules !== undefined && (await isString(name, args, rules)).pass;
    },
    message: 'should be a string with valid characters not exceeding max length',
  })
  name!: string;
  @IsEnum(EBREthnicLanguage) language!: EBREthnicLanguage;
}

/** Position of the surname within the child's name. */
export class BRSurname extends ApiRecord<BRSurname> {
  /**
   * Both numbers refer to the child's name as it stands, so a changed name needs them worked out
   * again.
   */
  @IsNumber() startIndex!: number;
  @IsNumber() length!: number;
}

/** A newborn child: data from the live-birth notification (ENLB) and from the parents. */
export class BRChildDetails extends ApiRecord<BRChildDetails> {
  @IsDateOnly() dateOfBirth!: string;
  @IsTimeOnly() timeOfBirth!: string;
  @IsString() enlb!: string;
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
  /**
   * Name and races are optional here, so a child can be described before the parents have entered
   * them; the save request requires name and primaryRace.
   */
  @IsOptional() @IsString() name?: string;
  @ValidateNested() @Type(() => BRSurname) surname?: BRSurname;
  @ValidateNested() @Type(() => BREthnicName) ethnicName?: BREthnicName;
  /** Image of the ethnic name; see `GetBase64Image`. */
  @IsOptional() @IsString() ethnicNameImage?: string;
  /** A Chinese name in Latin letters. */
  @IsOptional() @IsString() hanyuPinyinName?: string;
  @IsOptional() @IsEnum(RecordiaRaceCode) primaryRace?: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
}

/** A valid combination of races for a child. */
export class RaceCombination extends ApiRecord<RaceCombination> {
  @IsEnum(RecordiaRaceCode) primaryRace!: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
}

/** The live-birth notification of one child. Despite its name, this isn't a query. */
export class GetChildEnlbDetailsResponseQueryApiDomain extends ApiRecord<GetChildEnlbDetailsResponseQueryApiDomain> {
  /**
   * Date and time are checked as plain strings here, whereas BRChildDetails demands date-only and
   * time-only values. Passing this check doesn't mean that a value fits there.
   */
  @IsString() dateOfBirth!: string;
  @IsString() timeOfBirth!: string;
  @IsString() enlb!: string;
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
}

export class GetChildEnlbDetailsResponseDataApiDomain extends ApiRecord<GetChildEnlbDetailsResponseDataApiDomain> {
  @ValidateNested()
  @ListOf(() => GetChildEnlbDetailsResponseQueryApiDomain)
  children!: GetChildEnlbDetailsResponseQueryApiDomain[];
}

export class GetChildEnlbDetailsResponseApiDomain extends ServiceResponseBodyApiDomain<GetChildEnlbDetailsResponseApiDomain> {
  @Type(() => GetChildEnlbDetailsResponseDataApiDomain) data!: GetChildEnlbDetailsResponseDataApiDomain;
}

export const GetChildrenDetails = {
  method: 'GET',
  basePath,
  route: ofApplication('children'),
  Domain: {
    GetChildEnlbDetailsResponseQueryApiDomain,
    GetChildEnlbDetailsResponseDataApiDomain,
    GetChildEnlbDetailsResponseApiDomain,
  },
} as const;

export class GetRaceListsResponseDataApiDomain extends ApiRecord<GetRaceListsResponseDataApiDomain> {
  @IsArray() @IsEnum(RecordiaRaceCode, { each: true }) primaryRaceList!: RecordiaRaceCode[];
  @IsArray() @IsEnum(RecordiaRaceCode, { each: true }) secondaryRaceList!: RecordiaRaceCode[];
  /**
   * Pairs that go together, which the two separate lists can't show; an entry without
   * secondaryRace stands for a single race.
   */
  @IsArray() @Type(() => RaceCombination) validRacePermutations!: RaceCombination[];
}

export class GetRaceListsResponseApiDomain extends ServiceResponseBodyApiDomain<GetRaceListsResponseApiDomain> {
  @ValidateNested() @Type(() => GetRaceListsResponseDataApiDomain) data!: GetRaceListsResponseDataApiDomain;
}

/** Returns the races that parents can choose for their children. */
export const GetRaceLists = {
  method: 'GET',
  basePath,
  route: ofApplication('children/race'),
  Domain: { GetRaceListsResponseDataApiDomain, GetRaceListsResponseApiDomain },
} as const;

/** Only a Chinese name has a Hanyu Pinyin form. For a name in another script, not even an empty string is valid. */
export function isValidHanyuPinyinName(hanyuPinyinName?: string | null, ethnicName?: BREthnicName | null): boolean {
  // Covers null and undefined alike: without an ethnic name, '' passes and 'Mei Ling' fails.
  if (!ethnicName) return !hanyuPinyinName;
  // A Chinese name passes with or without pinyin, so the pinyin is never demanded. For TAMIL, null
  // fails just like '', because the comparison is strictly with undefined.
  return ethnicName.language === EBREthnicLanguage.CHINESE || hanyuPinyinName === undefined;
}

export class SaveChildrenDetailsRequestDataApiDomain extends ApiRecord<SaveChildrenDetailsRequestDataApiDomain> {
  /**
   * The only field shared with the notification record; birth date, time and sex aren't sent back.
   */
  @IsPlainText() enlb!: string;
  @IsEnum(RecordiaRaceCode) primaryRace!: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
  @PersonName() name!: string;
  @ValidateNested() @Type(() => BRSurname) surname?: BRSurname;
  @ValidateNested() @Type(() => BREthnicName) ethnicName?: BREthnicName;
  /**
   * The condition needs the whole child, since the outcome depends on ethnicName; PersonName
   * separately restricts the letters and the length.
   */
  @IsOptional()
  @Is({
    condition: when<SaveChildrenDetailsRequestDataApiDomain>((child) =>
      isValidHanyuPinyinName(child.hanyuPinyinName, child.ethnicName),
    ),
    message: 'should not have hanyupinyin name',
  })
  @PersonName()
  hanyuPinyinName?: string;
}

export class SaveChildrenDetailsRequestApiDomain extends SectionSave<SaveChildrenDetailsRequestApiDomain> {
  /**
   * An empty list is rejected, so a save has to contain at least one child.
   */
  @ArrayNotEmpty()
  @ValidateNested()
  @Type(() => SaveChildrenDetailsRequestDataApiDomain)
  children!: SaveChildrenDetailsRequestDataApiDomain[];
}

export class SaveChildrenDetailsResponseDataApiDomain extends ApiRecord<SaveChildrenDetailsResponseDataApiDomain> {
  @ValidateNested() @ListOf(() => BRChildDetails) children!: BRChildDetails[];
}

export class SaveChildrenDetailsResponseApiDomain extends ServiceResponseBodyApiDomain<SaveChildrenDetailsResponseApiDomain> {
  @Type(() => SaveChildrenDetailsResponseDataApiDomain) data!: SaveChildrenDetailsResponseDataApiDomain;
}

export const SaveChildrenDetails = {
  method: 'PUT',
  basePath,
  route: ofApplication('children'),
  Domain: {
    SaveChildrenDetailsRequestDataApiDomain,
    SaveChildrenDetailsRequestApiDomain,
    SaveChildrenDetailsResponseDataApiDomain,
    SaveChildrenDetailsResponseApiDomain,
  },
} as const;
