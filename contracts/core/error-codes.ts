export interface ErrorCodeMembers {
  readonly code: string;
  readonly httpStatusCode: number;
  readonly message: string;
}

/** An error code of the backend. The constructor registers it, so that `fromCode` finds it. */
export class ErrorCodeV2 implements ErrorCodeMembers {
  static readonly errorCodeMap = new Map<string, ErrorCodeV2>();

  static readonly SYS_GENERIC = ErrorCodeV2.system('SYS_GENERIC', 500, 'An unexpected error has occurred.');
  static readonly SYS_BAD_REQUEST = ErrorCodeV2.system('SYS_BAD_REQUEST', 400, 'Bad request.');
  static readonly SYS_INVALID_PARAM = ErrorCodeV2.system('SYS_INVALID_PARAM', 400, 'Invalid request parameters.');
  static readonly SYS_INVALID_AUTHENTICATION = ErrorCodeV2.system(
    'SYS_INVALID_AUTHENTICATION',
    401,
    'Invalid authentication.',
  );
  static readonly SYS_INVALID_AUTHORIZATION = ErrorCodeV2.system(
    'SYS_INVALID_AUTHORIZATION',
    403,
    'Invalid authorization.',
  );
  static readonly SYS_NOT_FOUND = ErrorCodeV2.system('SYS_NOT_FOUND', 404, 'Failed to find resource.');
  static readonly SYS_NETWORK_ERROR = ErrorCodeV2.system('SYS_NETWORK_ERROR', 500, 'An unexpected error has occurred.');

  readonly code: string;
  readonly httpStatusCode: number;
  readonly message: string;

  constructor({ code, httpStatusCode, message }: ErrorCodeMembers) {
    this.code = code;
    this.httpStatusCode = httpStatusCode;
    this.message = message;
    ErrorCodeV2.registerErrorCode(this);
  }

  static registerErrorCode(record: ErrorCodeV2): void {
    ErrorCodeV2.errorCodeMap.set(record.code, record);
  }

  static fromCode(code: string): ErrorCodeV2 | undefined {
    return ErrorCodeV2.errorCodeMap.get(code);
  }

  private static system(code: string, httpStatusCode: number, message: string): Readonly<ErrorCodeV2> {
    return Object.freeze(new ErrorCodeV2({ code, httpStatusCode, message }));
  }
}

export const ErrorCodeV2Name = {
  SYS_GENERIC: 'SYS_GENERIC',
  SYS_BAD_REQUEST: 'SYS_BAD_REQUEST',
  SYS_INVALID_PARAM: 'SYS_INVALID_PARAM',
  SYS_INVALID_AUTHENTICATION: 'SYS_INVALID_AUTHENTICATION',
  SYS_INVALID_AUTHORIZATION: 'SYS_INVALID_AUTHORIZATION',
  SYS_NOT_FOUND: 'SYS_NOT_FOUND',
  SYS_NETWORK_ERROR: 'SYS_NETWORK_ERROR',
} as const;
export type ErrorCodeV2Name = (typeof ErrorCodeV2Name)[keyof typeof ErrorCodeV2Name];

export class QELErrorV2 extends Error {
  contextData?: string;

  constructor(readonly errorCode: ErrorCodeV2) {
    super(errorCode.message);
    this.name = 'QELErrorV2';
  }

  setContextData(text: string): this {
    this.contextData = text;
    return this;
  }
}
