import { type HttpMethod, ServiceApi } from '../core';

/** A route of the notification service. The product backend has it below "/notification". */
export class NotificationServiceApi extends ServiceApi {
  readonly path: string;
  override readonly requestContentType?: string;

  constructor(
    readonly method: Extract<HttpMethod, 'GET' | 'POST'>,
    readonly internalPath: string,
  ) {
    super();
    this.path = `/notification${internalPath}`;
    if (method === 'POST') this.requestContentType = 'application/json';
    this.assertValidations();
  }
}

/** For the class of a single route. */
export const routeOf = (...route: ConstructorParameters<typeof NotificationServiceApi>) =>
  class extends NotificationServiceApi {
    constructor() {
      super(...route);
    }
  };
