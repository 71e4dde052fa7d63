import { ApiRecord, Type } from '../../../core';
import { SessionModel } from '../model/session';

/** `contentId` and `source` name the event. Nothing checks the session with the request. */
export class SaveEventSessionApiRequest extends ApiRecord<SaveEventSessionApiRequest> {
  contentId!: string;
  source!: string;
  @Type(() => SessionModel) session!: SessionModel;

  constructor(contentId?: string, source?: string, session?: SessionModel) {
    super({ contentId, source, session });
  }
}
