import { ApiRecord, Type } from '../../../core';
import { EventModel } from '../model/event';

/** Validation of the request doesn't cover the event. */
export class CreateEventApiRequest extends ApiRecord<CreateEventApiRequest> {
  email!: string;
  @Type(() => EventModel) event!: EventModel;

  constructor(email?: string, event?: EventModel) {
    super({ email, event });
  }
}
