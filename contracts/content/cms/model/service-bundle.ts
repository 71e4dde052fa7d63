/*
 * Describes a bundle that leads either to e-services or to one web page. In complete content two
 * checks enforce the choice: `Exists` fails if both the list and the URL are absent,
 * `IncompatibleWith` if they occur together. The fields refer to each other by name, so a change
 * to the rules of one has to be matched on the other.
 */
import {
  Exists,
  extending,
  IncompatibleWith,
  IsArray,
  IsBoolean,
  IsNumber,
  IsString,
  IsUrl,
  type RuleOptions,
  when,
} from '../../../core';
import { isNilOrEmpty } from '../../authoring-rules';
import { ContentType } from '../../content-enumerations';
import { inDraft, whenComplete } from '../validation-groups';
import { Content } from './content';

/**
 * The spread keeps the groups of `whenComplete` and adds a message, which is the same whichever of
 * the two fields fails.
 */
const oneOfBoth: RuleOptions = {
  ...whenComplete,
  message: 'servicesIds and serviceBundleUrl cannot both be empty, please provide either one',
};
const notTogether: RuleOptions = {
  ...whenComplete,
  message: 'Either serviceBundleUrl, or servicesIds and featuredServicesIds allowed',
};
/**
 * Each condition is used on the opposite field. With a URL and no services, `hasNoUrl` is false,
 * so `servicesIds` isn't required, and `hasNoServices` is true, so the URL is.
 */
const hasNoUrl = when<ServiceBundle>(({ serviceBundleUrl }) => isNilOrEmpty(serviceBundleUrl));
const hasNoServices = when<ServiceBundle>(({ servicesIds }) => isNilOrEmpty(servicesIds));

/** Contains either a list of e-services or the URL of a web page. */
export class ServiceBundle extends extending(Content)<ServiceBundle> {
  // A draft can still have any type.
  @IsString({ isIn: ContentType.fn.values() }, inDraft)
  @IsString({ isIn: [ContentType.SERVICE_BUNDLE] }, whenComplete)
  override type!: typeof ContentType.SERVICE_BUNDLE;
  /** Position among the bundles. */
  @IsNumber({ isInt: true, min: 0 }, whenComplete) order!: number;
  /**
   * Featured ids can't replace `servicesIds`: a complete bundle with featured ids alone still
   * fails the `Exists` rule below.
   */
  @IsArray({ isOptional: true, maxLength: 100 }, whenComplete)
  @IncompatibleWith({ isOptional: true, siblings: ['serviceBundleUrl'] }, notTogether)
  featuredServicesIds?: string[];
  @Exists({ if: hasNoUrl }, oneOfBoth)
  @IsArray({ isOptional: true, if: hasNoUrl, minLength: 1, maxLength: 100 }, whenComplete)
  @IncompatibleWith({ isOptional: true, siblings: ['serviceBundleUrl'] }, notTogether)
  servicesIds?: string[];
  @Exists({ if: hasNoServices }, oneOfBoth)
  @IsUrl({ isOptional: true }, whenComplete)
  @IncompatibleWith({ isOptional: true, siblings: ['featuredServicesIds', 'servicesIds'] }, notTogether)
  serviceBundleUrl?: string;
  @IsBoolean({}, whenComplete) show!: boolean;
}
