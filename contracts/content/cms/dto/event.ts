import { ApiRecord, Type } from '../../../core';
import { EventModel } from '../model/event';

/** Takes the event as it is: nothing checks it with the request. */
export class CreateEventApiRequest extends ApiRecord<CreateEventApiRequest> {
  email!: string;
  @Type(() => EventModel) event!: EventModel;

  constructor(email?: string, event?: EventModel) {
    super({ email, event });
  }
}
