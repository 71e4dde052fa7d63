/** The body of every answer of the backend: `data` after a success, the other fields after a failure. */
export interface QELResponseBody<D = unknown> {
  data: D;
  errorCode?: string;
  errorMessage?: string;
}

/** `B` is the expected type of the body. Nothing checks it, so convert the body where that matters. */
export class QELApiResponse<B = QELResponseBody> {
  private constructor(
    readonly httpCode: number,
    readonly body: B,
    readonly headers: Readonly<Record<string, string>>,
  ) {}

  static createSuccessResponse<B>(httpCode: number, body: B, headers: Readonly<Record<string, string>>) {
    return new QELApiResponse<B>(httpCode, body, headers);
  }

  /** Undefined when the body has no `data`, or when there is no body. */
  getData<D>(this: QELApiResponse<QELResponseBody<D>>): D {
    return this.body?.data;
  }
}
