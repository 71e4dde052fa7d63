import { OriginType } from '../../content/authoring-enumerations';
import { EService } from '../../content/cms/model/eservice';
import { ContentType } from '../../content/content-enumerations';
import { EServiceStatus } from '../../content/content-records';
import { Builder, type FluentBuilder, invalidTypedBuilder } from '../builder';
import {
  buzzPhrase,
  companyName,
  imageAddress,
  lettersAndDigits,
  oneOf,
  paragraph,
  slogan,
  uuid,
} from '../random-values';
import { SampleUrls } from '../sample-values';
import { audiences, inEnglish, topics } from './cms-samples';

const NAVIGATION_ACTION = JSON.stringify({
  viewType: 'mobile',
  route: 'webViewModal',
  pageTitle: 'RVZ and Retirement',
  payload: { url: SampleUrls.eservicePage },
});

export const eserviceBuilder = (): FluentBuilder<EService> =>
  Builder(EService)
    .contentId(uuid())
    .source(companyName())
    .type(ContentType.ESERVICE)
    .title(inEnglish(buzzPhrase()))
    .imageUrl(imageAddress())
    .audiences(audiences())
    .topics(topics())
    .currentStatus(oneOf(EServiceStatus.fn.values()))
    .navigationAction(NAVIGATION_ACTION);

export const fullEServiceBuilder = (): FluentBuilder<EService> =>
  eserviceBuilder()
    .id(uuid())
    .originType(oneOf(OriginType.fn.values()))
    .summary(inEnglish(slogan()))
    .banner(inEnglish(slogan()))
    .subtitle(inEnglish(lettersAndDigits(199)));

export const invalidTypedEServiceBuilder = (): FluentBuilder<EService> =>
  invalidTypedBuilder(EService, {
    texts: ['contentId', 'source', 'type', 'imageUrl', 'currentStatus', 'navigationAction'],
    others: ['title', 'summary', 'audiences', 'topics', 'banner'],
  });

/** Creates a string of the given length, to test the limits of the models. */
export function makeString(length: number): string {
  let text = paragraph();
  while (text.length <= length) text += paragraph();
  return text.slice(0, length);
}
