/** The envelope of every answer of the backend: `data` of a success, the other two of a failure. */
export interface QELResponseBody<D = unknown> {
  data: D;
  errorCode?: string;
  errorMessage?: string;
}

/** `B` is what the contract promises for the whole body; whoever needs to be sure converts it. */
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
