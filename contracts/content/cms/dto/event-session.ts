import { ApiRecord, Type } from '../../../core';
import { SessionModel } from '../model/session';

/** `contentId` and `source` identify the event. Validation of the request doesn't cover the session. */
export class SaveEventSessionApiRequest extends ApiRecord<SaveEventSessionApiRequest> {
  contentId!: string;
  source!: string;
  @Type(() => SessionModel) session!: SessionModel;

  constructor(contentId?: string, source?: string, session?: SessionModel) {
    super({ contentId, source, session });
  }
}
