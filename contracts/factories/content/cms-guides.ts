import { LocalDate } from '@js-joda/core';
import { OriginType } from '../../content/authoring-enumerations';
import { Guide } from '../../content/cms/model/guide';
import { ServiceBundle } from '../../content/cms/model/service-bundle';
import { ContentType } from '../../content/content-enumerations';
import { Builder, type FluentBuilder } from '../builder';
import { buzzPhrase, imageAddress, sentence, truthValue, uuid, webAddress, wholeNumber } from '../random-values';
import { randomArray } from '../utils';
import { audiences, inEnglish, topics } from './cms-samples';

/** The product's own editors write the guides and bundles. */
const SOURCE = 'QEL';

export const draftGuideBuilder = (): FluentBuilder<Guide> =>
  Builder(Guide).contentId(uuid()).source(SOURCE).type(ContentType.GUIDE);

export const completeGuideBuilder = (): FluentBuilder<Guide> =>
  draftGuideBuilder()
    .originType(OriginType.EXCEL)
    .title(inEnglish(buzzPhrase()))
    .summary(inEnglish(sentence(10)))
    .imageUrl(imageAddress())
    .topics(topics())
    .audiences(audiences())
    .show(truthValue())
    .guideUrl(webAddress())
    .guideMobileUrl(webAddress())
    .thumbnailUrl(imageAddress())
    .publishStartDate(LocalDate.of(2021, 1, 1));

const serviceIds = () => randomArray({ min: 1, max: 5, elements: ['a', 'b', 'c'] });

export const fullServiceBundleBuilder = (): FluentBuilder<ServiceBundle> =>
  Builder(ServiceBundle)
    .id(uuid())
    .contentId(uuid())
    .title(inEnglish(buzzPhrase()))
    .summary(inEnglish(sentence(10)))
    .order(wholeNumber())
    .imageUrl(imageAddress())
    .show(truthValue())
    .topics(topics())
    .audiences(audiences())
    .featuredServicesIds(serviceIds())
    .servicesIds(serviceIds())
    .type(ContentType.SERVICE_BUNDLE)
    .source(SOURCE);
