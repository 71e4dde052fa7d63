import { type HttpMethod, ServiceApi } from '../core';

/** A route of the notification service. In the product's backend, its path starts with "/notification". */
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

/** Creates the base class for the descriptor of a single route. */
export const routeOf = (...route: ConstructorParameters<typeof NotificationServiceApi>) =>
  class extends NotificationServiceApi {
    constructor() {
      super(...route);
    }
  };
