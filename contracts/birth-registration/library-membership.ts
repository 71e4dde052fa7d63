/*
 * Saves whether the applicant wants a library card; the choice has to be an explicit true or
 * false, sent in one PUT.
 */
import { IsBoolean } from '../core';
import { basePath, ofApplication } from './application-routes';
import { SectionSave } from './section-save';

export class SaveQWZDetailsRequestDataApiDomain extends SectionSave<SaveQWZDetailsRequestDataApiDomain> {
  @IsBoolean() applyForLibraryCard!: boolean;
}

export const SaveQWZDetails = {
  method: 'PUT',
  basePath,
  route: ofApplication('qwz'),
  Domain: { SaveQWZDetailsRequestDataApiDomain },
} as const;
